using System.Collections.Concurrent;
using System.Numerics;
namespace Toybox;

/// <summary>One puppet's drawing in one skin: its bones, slots, pieces and ribbons. It never changes and is shared by all who show it.</summary>
sealed class Rig
{
    /// <param name="Leader">The bone it moves with, or -1.</param>
    /// <param name="Rest">How it is shifted, turned and sized at rest.</param>
    public sealed record Bone(string Name, Vector2 Pivot, int Leader, float Gain, Matrix3x2 Rest);

    /// <summary>A bone that hangs loosely, as an ear does: where its end is, and how far it may swing, in radians.</summary>
    public readonly record struct Loose(int Bone, Vector2 Tip, float Most);

    /// <summary>A place that shows one of several looks.</summary>
    public sealed class Slot(string name, string rest)
    {
        public string Name => name;
        /// <summary>What it shows while nobody asks for anything else.</summary>
        public string Rest => rest;
        public HashSet<string> Looks { get; } = [];
        public bool Has(string look) => look == rest || Looks.Contains(look);
    }

    /// <summary>A group that is drawn only while its slot shows one of these looks.</summary>
    public sealed record Look(int Slot, string[] Names, int Outer);

    /// <param name="When">The look it belongs to, or -1.</param>
    public abstract record Item(int Bone, int When);

    /// <summary>A drawn piece, cut from its page.</summary>
    public sealed record Piece(int Bone, int When, Page Page, int Index) : Item(Bone, When);

    /// <summary>A place where a puppet can hold something.</summary>
    public sealed record Hold(int Bone, int When) : Item(Bone, When);

    static readonly ReadOnce<(string Name, string? Skin), Rig> known = new(key => RigReader.Read(key.Name, key.Skin));
    static readonly string[] faces = ["eyes", "mouth"];

    public required string Name { get; init; }
    public required string Plan { get; init; }
    public required Vector2 Size { get; init; }
    public required Vector2 Ground { get; init; }
    public required float Height { get; init; }

    /// <summary>How much a close-up enlarges what it has borrowed.</summary>
    public float Zoom { get; private set; } = 1;
    public required string[] Skins { get; init; }
    public required Bone[] Bones { get; init; }
    public required Loose[] LooseParts { get; init; }
    public required Slot[] Slots { get; init; }
    public required Look[] Looks { get; init; }
    public required Item[] Items { get; init; }
    public required Page Page { get; init; }

    /// <summary>Why it cannot be shown as asked, or null.</summary>
    public string? Fault { get; init; }

    readonly Dictionary<string, int> bones = [], slots = [];
    readonly ConcurrentDictionary<string, int[]> chains = [];
    readonly ConcurrentDictionary<string, (int, int)> pairs = [];
    readonly ConcurrentDictionary<string, (int, int, int)> limbs = [];

    /// <summary>The drawing of this name, read once; what cannot be read becomes an empty rig with its fault.</summary>
    public static Rig Of(string name, string? skin) => known[(name, skin)];

    public int BoneAt(string name) => bones.TryGetValue(name, out int i) ? i : -1;
    public int SlotAt(string name) => slots.TryGetValue(name, out int i) ? i : -1;
    public (int Left, int Right) Pair(string bone) => pairs.TryGetValue(bone, out var pair) ? pair : pairs[bone] = (BoneAt(bone + "_l"), BoneAt(bone + "_r"));
    public int[] Chain(string name) => chains.TryGetValue(name, out var chain) ? chain : chains[name] = FindChain(name);

    /// <summary>The three bones of a limb by its first one: "arm_l" leads to elbow and hand, "leg_l" to knee and foot.</summary>
    public (int First, int Middle, int End) Limb(string first) => limbs.TryGetValue(first, out var limb) ? limb : limbs[first] = FindLimb(first);

    (int, int, int) FindLimb(string first) => first.StartsWith("arm")
        ? (BoneAt(first), BoneAt(first.Replace("arm", "elbow")), BoneAt(first.Replace("arm", "hand")))
        : (BoneAt(first), BoneAt(first.Replace("leg", "knee")), BoneAt(first.Replace("leg", "foot")));

    /// <summary>"tail" or "tail1", then "tail2" and so on.</summary>
    int[] FindChain(string name)
    {
        int first = BoneAt(name) >= 0 ? BoneAt(name) : BoneAt(name + 1);
        return first < 0 ? [] : [first, .. Enumerable.Range(2, 8).Select(i => BoneAt(name + i)).TakeWhile(i => i >= 0)];
    }

    internal Rig Indexed()
    {
        for (int i = 0; i < Bones.Length; i++) bones[Bones[i].Name] = i;
        for (int i = 0; i < Slots.Length; i++) slots[Slots[i].Name] = i;
        if (BoneAt("root") is >= 0 and var root) Zoom = Math.Max(1, Bones[root].Rest.Growth());
        return this;
    }

    /// <summary>Slots whose looks change all the time: they lie together with the body.</summary>
    public static bool IsFace(string slot) => faces.Contains(slot);
}
