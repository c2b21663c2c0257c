using System.Numerics;
namespace Toybox;

/// <summary>
/// A child's hand that plays by script: it waits until a thing can be touched, presses where it is, and fails by name if
/// something lies over it or it is off the screen. The same script runs in tests and, to be watched, in the window.
/// </summary>
public sealed class Play : IDisposable
{
    const float Patience = 30, HandSpeed = 12;
    /// <summary>With the variable FILM a play leaves a picture every so many seconds.</summary>
    readonly int filmEvery = float.TryParse(Environment.GetEnvironmentVariable("FILM"), System.Globalization.CultureInfo.InvariantCulture, out float every) ? (int)(every * Clock.Rate) : 0;
    int frames;
    readonly Action frame;

    public Play(Game game, Action? frame = null)
    {
        Game = game;
        this.frame = frame ?? game.Step;
    }

    public Game Game { get; }

    /// <summary>A play that goes on for longer waits for something that never comes.</summary>
    public int MostMinutes { get; set; } = 30;

    /// <summary>Things the test itself makes missing.</summary>
    public bool AllowsMissing { get; set; }

    /// <summary>Opens one scene alone, without a window.</summary>
    public static Play Open(string scene, GameOptions? options = null)
    {
        var play = Start(options);
        play.Go(scene);
        return play;
    }

    /// <summary>A game without any scene yet.</summary>
    public static Play Start(GameOptions? options = null) => new(new Game((options ?? new()) with { IsStrict = true }));

    /// <summary>A game with only this in it.</summary>
    public static Play With(params Node[] nodes)
    {
        var play = Start();
        foreach (var node in nodes) play.Game.Root.Add(node);
        play.Wait(0);
        return play;
    }

    /// <summary>Opens a scene and waits until it stands.</summary>
    public void Go(string scene)
    {
        var before = Scenes.Current;
        Game.Scenes.Open(scene, alone: true);
        Until(() => Scenes.Current is { IsStarted: true } now && now != before && !Game.Scenes.IsOpening, $"scene \"{scene}\" opens");
    }

    // ---- looking

    /// <summary>The one thing of this type that is shown, on any node or on one of this name; waits for it.</summary>
    public T The<T>(string? name = null) where T : class
    {
        Until(() => Every<T>(name).Any(), () => name is null ? $"there is a {typeof(T).Name}" : $"there is a {typeof(T).Name} on a node \"{name}\" (there are: {string.Join(", ", Every<T>().OfType<Component>().Select(c => c.Node.Name).Distinct())})");
        return Every<T>(name).First();
    }

    /// <summary>One of several things of this type, from 0 on; waits for it.</summary>
    public T The<T>(int index) where T : class
    {
        Until(() => Every<T>().Skip(index).Any(), $"there is a {typeof(T).Name} number {index}");
        return Every<T>().ElementAt(index);
    }

    public IEnumerable<T> Every<T>(string? name = null) where T : class =>
        Game.Shown.Where(c => c is T && (name is null || c.Node.Name == name)).Cast<T>();

    // ---- waiting

    /// <summary>Lets some seconds of the game pass.</summary>
    public void Wait(float seconds)
    {
        for (int i = Math.Max(1, (int)MathF.Round(seconds * Clock.Rate)); i > 0; i--) Frame();
    }

    /// <summary>Waits for something to happen; fails with the words given.</summary>
    public void Until(Func<bool> test, string what = "it happens", float within = Patience) => Until(test, () => what, within);

    void Until(Func<bool> test, Func<string> what, float within = Patience)
    {
        for (int i = (int)(within * Clock.Rate); !test(); i--)
        {
            if (i <= 0) throw new PlayException($"Waited {within} s in \"{Scenes.Name}\" until {what()}.");
            Frame();
        }
    }

    /// <summary>Does something again and again until it has worked; fails with the words given after so many tries.</summary>
    public void Again(Action act, Func<bool> test, string what, int tries = 40)
    {
        for (; !test(); tries--)
        {
            if (tries <= 0) throw new PlayException($"Tried in vain in \"{Scenes.Name}\" until {what}.");
            act();
        }
    }

    void Frame()
    {
        if (++frames > MostMinutes * 60 * Clock.Rate) throw new PlayException($"This play has gone on for {MostMinutes} minutes, now in \"{Scenes.Name}\": it waits for something that never comes.");
        frame();
        if (filmEvery > 0 && frames % filmEvery == 0) Picture($"{frames / (float)Clock.Rate:0000.00}");
        if (!AllowsMissing && Game.MissingContent.Count > 0) throw new PlayException($"Missing in \"{Scenes.Name}\": {string.Join(", ", Game.MissingContent)}");
    }

    /// <summary>Leaves a picture on the way, if the variable SHOTS names a folder for them.</summary>
    public void Picture(string name, int? width = null, int? height = null)
    {
        var window = Game.View.Window;
        if (Environment.GetEnvironmentVariable("SHOTS") is { Length: > 0 } folder) Game.Shot(Path.Combine(folder, name + ".png"), width ?? (int)window.X, height ?? (int)window.Y);
    }

    /// <summary>The same moment in a high and in a wide window.</summary>
    public void Pictures(string name)
    {
        Picture(name + "_tall", 1024, 768);
        Picture(name + "_wide", 1560, 720);
    }

    // ---- the hand

    /// <summary>Presses a thing as soon as it can be touched.</summary>
    public void Press(Component thing)
    {
        Until(() => thing.IsOn && CanTouch(thing), () => $"{thing} can be touched ({WhatLiesThere(thing)})");
        Press(PlaceOf(thing));
    }

    /// <summary>Presses a point of the scene.</summary>
    public void Press(Vector2 point)
    {
        Game.Pointer.Move(ToView(point));
        Game.Pointer.Press(ToView(point));
        Frame();
    }

    public void Release()
    {
        Game.Pointer.Release(Game.Pointer.Position);
        Frame();
    }

    /// <summary>Moves the hand to a point of the scene, at a child's pace.</summary>
    public void Move(Vector2 to, float? seconds = null)
    {
        var from = Pointer.Position;
        int frames = Math.Max(1, (int)((seconds ?? Vector2.Distance(from, to) / HandSpeed) * Clock.Rate));
        for (int i = 1; i <= frames; i++)
        {
            Game.Pointer.Move(ToView(Vector2.Lerp(from, to, i / (float)frames)));
            Frame();
        }
    }

    /// <summary>Moves the hand over the screen, whatever the scene does below it.</summary>
    public void MoveInView(Vector2 to, float seconds)
    {
        var from = Game.Pointer.Position;
        int frames = Math.Max(1, (int)(seconds * Clock.Rate));
        for (int i = 1; i <= frames; i++)
        {
            Game.Pointer.Move(Vector2.Lerp(from, to, i / (float)frames));
            Frame();
        }
    }

    public void Tap(Component thing) { Press(thing); Release(); }
    public void Tap(Vector2 point) { Press(point); Release(); }

    /// <summary>Drags a thing somewhere and lets go.</summary>
    public void Drag(Component thing, Vector2 to, float? seconds = null) => Drag(thing, () => to, seconds);

    /// <summary>Drags a thing to another one, which may still be on its way while the hand waits.</summary>
    public void Drag(Component thing, Component to, float? seconds = null) => Drag(thing, () => PlaceOf(to), seconds);

    void Drag(Component thing, Func<Vector2> to, float? seconds)
    {
        Press(thing);
        Move(to(), seconds);
        Release();
    }

    /// <summary>Holds a thing and rubs with it to and fro, over a place or where it is.</summary>
    public void Rub(Component thing, float seconds, Component? over = null, float reach = 0.6f)
    {
        Press(thing);
        RubOn(seconds, over is null ? Pointer.Position : PlaceOf(over), reach);
        Release();
    }

    /// <summary>Rubs with what the hand holds already.</summary>
    public void RubOn(float seconds, Vector2 place, float reach = 0.6f)
    {
        if (Vector2.Distance(Pointer.Position, place) > reach) Move(place);
        for (int i = 0; i < (int)(seconds * Clock.Rate); i++)
        {
            var (sin, cos) = MathF.SinCos(i * 0.25f);
            Game.Pointer.Move(ToView(place + new Vector2(cos, sin * 0.6f) * reach));
            Frame();
        }
    }

    /// <summary>Where the hand would take hold of a thing.</summary>
    public static Vector2 PlaceOf(Component thing) => (thing as Shape ?? thing.Node.Find<Shape>()) is { } shape ? shape.Center : thing.Node.WorldPosition;

    bool CanTouch(Component thing)
    {
        var place = ToView(PlaceOf(thing));
        return Game.View.Area.Contains(place) && Game.Pointer.TargetAt(place) is { } found && (found.Node.IsWithin(thing.Node) || thing.Node.IsWithin(found.Node));
    }

    string WhatLiesThere(Component thing)
    {
        var place = ToView(PlaceOf(thing));
        return !thing.IsOn ? "it is not shown"
            : thing.Node.Find<Shape>() is null ? "it has no shape"
            : !Game.View.Area.Contains(place) ? $"it is off the screen at {place}"
            : Game.Pointer.TargetAt(place) is { } found ? $"there lies {found}" : "it takes no touches now";
    }

    Vector2 ToView(Vector2 point) => Game.Camera.ToLocal(point);

    public void Dispose() => Game.Dispose();
}

/// <summary>A scripted play could not go on.</summary>
public sealed class PlayException(string message) : Exception(message);
