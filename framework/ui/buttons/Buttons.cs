namespace Purlo.Module;

/// <summary>Buttons as they look everywhere in the app.</summary>
public static class Buttons
{
    const float RoundSize = 1.05f;

    /// <summary>A round button with a sign ("home", "back", "next" …) at an edge or corner of the view, in front of the world.</summary>
    public static Node Round(string sign, Edge edge, float x, float y, Action onComplete, bool answersBackKey = false)
    {
        var node = Make("cast/ui/button:" + sign, new Circle(RoundSize / 2), onComplete);
        node.Name = sign;
        node.Add(new Anchor(edge, x, y));
        if (answersBackKey) node.Add(new BackKey());
        return node;
    }

    /// <summary>Any picture as a button.</summary>
    public static Node Make(Picture picture, Shape area, Action onComplete, int group = Layers.Interface)
    {
        var button = new CustomUIButton();
        button.onComplete += onComplete;
        return new Node(picture.Name) { button, area, new Sprite(picture) { Group = group } };
    }
}
