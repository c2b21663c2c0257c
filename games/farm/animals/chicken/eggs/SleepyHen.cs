namespace Lumipa.Farm;

/// <summary>She waits on the floor for her nest and can hardly keep her eyes open.</summary>
public sealed class SleepyHen : Component
{
    const float Outside = 8, Way = 3;
    readonly Puppet puppet = new("cast/farm/chicken") { Skin = ChickenScene.Skins[0], Height = 1.75f };

    protected override void OnCreate()
    {
        var input = new UserInput { useClick = true };
        Node.Add(puppet, new Circle(0.75f) { Offset = new(0, 0.8f) }, input);
        input.onPress += _ => DoNow(StartUp());
        DoNow(Nod());
    }

    async Flow Nod()
    {
        while (true)
        {
            puppet.Play("sleepy", loop: true);
            await Seconds(6);
            Sounds.Play("hen_yawns");
        }
    }

    async Flow StartUp()
    {
        Sounds.Play("chicken_2_chicken_touch");
        await puppet.Play("shake");
        await Nod();
    }

    /// <summary>The nests are ready: she goes to be carried to hers.</summary>
    public void Leave()
    {
        Node.Get<UserInput>()!.Interactable = false;
        DoNow(Go());

        async Flow Go()
        {
            await puppet.WalkTo(Outside, Way, Node);
            Node.Active = false;
        }
    }
}
