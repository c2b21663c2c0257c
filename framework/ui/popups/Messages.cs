namespace Purlo.Module;

/// <summary>Words and a button.</summary>
public sealed class SimpleOneButton : PopupBase;

/// <summary>Something went wrong: a picture of it, words and a button.</summary>
public sealed class ExceptionPopup : PopupBase;

/// <summary>A friend waves and asks whether it is meant; another one is tired already.</summary>
public sealed class Home : PopupBase
{
    const float Height = 3.6f;

    protected override void OnCreate()
    {
        Puppet friend = new("nuva") { Height = Height }, tired = new("diro") { Height = Height };
        SetFigure(Height, friend, tired);
        friend.Play("wave", loop: true);
        tired.Play("yawn");
        tired.Queue("sleepy", loop: true);
    }
}

/// <summary>A picture of something else with a button below; the game behind it becomes darker than usual.</summary>
public class Advertisement : PopupBase
{
    protected internal override float Dim => Define.ADVERTISEMENT_DIM_FADE_VALUE;
}

/// <summary>The same without a title.</summary>
public sealed class Affiliate : Advertisement;
