namespace Purlo.Module;

/// <summary>A component that exists once in a game: the first one stays, later ones switch themselves off.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    sealed class Place { public T? Held; }
    private protected static T? Held { get => Game.Current.Service<Place>().Held; set => Game.Current.Service<Place>().Held = value; }

    /// <summary>The one that stands at this moment, or null; never makes one.</summary>
    public static T? Instance => Exist ? Held : null;

    public static bool Exist => Held is { Node.IsDestroyed: false };

    protected override void OnCreate()
    {
        if (Exist) Enabled = false;
        else Held = (T)this;
    }

    protected override void OnDestroy()
    {
        if (Held == this) Held = null;
    }
}

/// <summary>A singleton that is made when it is first asked for and outlives scenes.</summary>
public abstract class PersistentSingleton<T> : Singleton<T> where T : PersistentSingleton<T>, new()
{
    public new static T Instance
    {
        get
        {
            if (!Exist) Game.Current.Root.Add(new Node(typeof(T).Name) { new T() });
            return Held!;
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.MoveInto(Game.Current.Root);
    }
}
