namespace Purlo.Module;

/// <summary>A picture of something else with a button below; the game behind it becomes darker than usual.</summary>
public sealed class Advertisement : PopupBase
{
    protected internal override float Dim => Define.ADVERTISEMENT_DIM_FADE_VALUE;
}
