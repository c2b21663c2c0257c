using System.Numerics;
namespace Toybox;

public sealed partial class Puppet
{
    readonly List<(string Bone, Node Node)> nodes = [];
    readonly Dictionary<string, Thing> held = [];
    sealed record Thing(Picture Picture, float Size, float Turn, bool IsLevel);

    /// <summary>A node that moves and turns with a bone: follow it, or hang things on it. They are drawn in front of the puppet; see <see cref="Hold"/>.</summary>
    public Node Bone(string bone)
    {
        foreach (var known in nodes) if (known.Bone == bone) return known.Node;
        if (Rig.BoneAt(bone) < 0) Log.Missing("bone", $"{name}/{bone}", Nearest.Hint(bone, Rig.Bones.Select(b => b.Name)));
        var node = new Node(bone);
        nodes.Add((bone, node));
        if (HasNode) Node.Add(node);
        PlaceNodes();
        return node;
    }

    /// <summary>Puts a picture into a hand ("prop_l", "prop_r") or onto a head ("hat"), between the puppet's own parts and as large as they are drawn; null takes it away.</summary>
    public void Hold(string bone, Picture? picture, float size = 1)
    {
        if (picture is null) { held.Remove(bone); return; }
        if (Rig.BoneAt(bone) < 0) Log.Missing("bone", $"{name}/{bone}", Nearest.Hint(bone, Rig.Bones.Select(b => b.Name)));
        picture.Report();
        held[bone] = new(picture, size, picture.Hold.Turn, picture.Hold.IsLevel);
    }

    /// <summary>A place that shows one of several looks, to change it for good: <c>Slot("spots").Look = "on"</c>.</summary>
    public PuppetSlot Slot(string slot)
    {
        if (slots.TryGetValue(slot, out var known)) return known;
        if (Rig.SlotAt(slot) < 0) Log.Missing("slot", $"{name}/{slot}", Nearest.Hint(slot, Rig.Slots.Select(s => s.Name)));
        return slots[slot] = new(this, slot);
    }

    internal void CheckLook(string slot, string? look)
    {
        isStale = true;
        if (look is null) return;
        int i = Rig.SlotAt(slot);
        if (i >= 0 && !Rig.Slots[i].Has(look)) Log.Missing("look", $"{name}/{slot}/{look}", Nearest.Hint(look, Rig.Slots[i].Looks));
    }

    /// <summary>From pixels of the drawing to units of the node.</summary>
    Matrix3x2 ToNode => Matrix3x2.CreateTranslation(-Rig.Ground) * Matrix3x2.CreateScale(Unit, -Unit);
    float Unit => Height is { } height ? height / Rig.Height : 1 / View.PixelsPerUnit;

    public override Rect Area => new Rect(0, 0, Rig.Size.X, Rig.Size.Y).Through(ToNode);

    /// <summary>How wide the whole of it is seen while it whirls round; all that hangs on it whirls along.</summary>
    float whirl = 1;

    void PlaceNodes()
    {
        if (nodes.Count == 0) return;
        var all = Places();
        var toNode = ToNode;
        float before = whirl;
        whirl = Rig.BoneAt("root") is >= 0 and var root && all[root] is { M22: > 0 } whole ? whole.M11 / whole.M22 : 1;
        foreach (var (bone, node) in nodes)
        {
            if (node.Parent is null && HasNode && !node.IsDestroyed) Node.Add(node);
            int i = Rig.BoneAt(bone);
            if (i < 0) continue;
            var place = all[i];
            node.Position = Vector2.Transform(Rig.Bones[i].Pivot, place * toNode);
            node.Turn = -MathF.Atan2(-place.M21, place.M22) * 180 / MathF.PI;
            if (whirl != before && whirl != 0) node.Scale.X *= whirl / before;
        }
    }
}

/// <summary>One slot of a puppet: eyes, mouth, a hat, spots, a bandage.</summary>
public sealed class PuppetSlot
{
    readonly Puppet puppet;
    internal PuppetSlot(Puppet puppet, string name) => (this.puppet, Name) = (puppet, name);

    public string Name { get; }

    /// <summary>What it shows whatever the clips say; null leaves it to them.</summary>
    public string? Look
    {
        get;
        set
        {
            field = value;
            puppet.CheckLook(Name, value);
        }
    }
}

/// <summary>Plays the sounds that clips carry; whoever knows sounds by their keys sets it.</summary>
public sealed class ClipSounds
{
    public Action<string>? Play { get; set; }
}
