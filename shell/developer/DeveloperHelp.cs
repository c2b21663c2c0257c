namespace Shell;

/// <summary>Something that helps a developer to try a game: more coins, all stickers, another patient. Each one appears on the developers' page by itself.</summary>
public abstract class DeveloperHelp
{
    public abstract string Title { get; }
    public abstract void Run();

    public static IReadOnlyList<DeveloperHelp> All() => Content.Types
        .Where(t => t.IsSubclassOf(typeof(DeveloperHelp)) && !t.IsAbstract).Select(t => (DeveloperHelp)Activator.CreateInstance(t)!).OrderBy(h => h.Title).ToArray();
}

sealed class ForgetEverything : DeveloperHelp
{
    public override string Title => "Forget all saved values";
    public override void Run() => PopupManager.Instance.Extension.CreateHomeOrNull("Really forget everything that was won? The program closes then.", "", "Forget", _ =>
    {
        Game.Current.Preferences.Wipe();
        PopupManager.Instance.DestroyPopup();
        Game.Current.WantsToClose = true;
    });
}

sealed class WinAllStickers : DeveloperHelp
{
    public override string Title => "Win all stickers";
    public override void Run()
    {
        foreach (var game in StickerGames.All)
        {
            var data = new StickerDataManager(game.Id, game.Stickers);
            foreach (var sticker in game.Stickers) data.Acquire(sticker.id);
        }
    }
}

sealed class PlayFaster : DeveloperHelp
{
    public override string Title => "Pace 1, 3 or 5";
    public override void Run() => DeveloperKeys.Instance.ChangePace();
}

/// <summary>Draws a line around all that is touched (pink) or met (blue; green while it meets something), in every scene until it is asked again.</summary>
sealed class ShowAreas : DeveloperHelp
{
    const string Lines = "lines around areas";
    const float Everywhere = 1000, Width = 0.03f;
    public override string Title => "Show or hide areas";

    public override void Run()
    {
        var root = Game.Current.Root;
        if (root.Children.FirstOrDefault(c => c.Name == Lines) is { } shown) shown.Destroy();
        else root.Add(new Node(Lines) { new Drawing(Everywhere, Everywhere, Draw) { Group = Layers.Cover } });
    }

    static void Draw(Painter painter)
    {
        Shape[] all = [.. Game.Current.Shown.OfType<Shape>()];
        foreach (var shape in all)
            shape.DrawEdge(painter, Width, shape.Node.Get<TouchTarget>() is not null ? Paint.Pink : all.Any(other => other != shape && shape.Overlaps(other)) ? Paint.Green : Paint.Blue);
    }
}
