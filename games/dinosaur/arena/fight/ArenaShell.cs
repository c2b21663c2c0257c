namespace Lumipa.Dinosaur;

/// <summary>Half an eggshell to hide behind; its spots have the colour of whoever holds it.</summary>
public sealed class ArenaShell(Color coat) : Component
{
    readonly Node shell = new("half");
    bool isHeld;

    protected override void OnCreate()
    {
        shell.Add(new Sprite("dinosaur/arena/shell") { Order = 5 }, new Sprite("dinosaur/arena/shell#spots") { Order = 5, Color = coat });
        Node.Add(shell.Hidden());
    }

    public void Hold(bool active)
    {
        if (active == isHeld) return;
        isHeld = active;
        if (active)
        {
            shell.PopIn(1, 0.22f);
            shell.Turn = 0;
        }
        else shell.PopAway(0.15f);
    }

    /// <summary>Something has bounced off it.</summary>
    public void Ring()
    {
        shell.PunchTurn(9, 0.4f, 2);
        shell.PunchPlace(new(-0.16f, 0), 0.3f, 1);
    }
}
