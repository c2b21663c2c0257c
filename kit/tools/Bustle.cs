namespace PlayKit;

/// <summary>What is heard and seen while something works; told so each frame.</summary>
sealed class Bustle(string noise, Node? splash = null)
{
    bool isOn;

    public void Show(bool works)
    {
        if (works || isOn) Sounds.Loop(noise, works);
        splash?.Active = works;
        isOn = works;
    }
}
