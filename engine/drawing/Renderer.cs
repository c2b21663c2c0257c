using System.Numerics;
namespace Toybox;

/// <summary>Something that is seen. All of them are drawn in one order: group, order, depth, then the place in the tree, later ones in front.</summary>
public abstract class Renderer : Component
{
    /// <summary>Beats everything else in the order; see <see cref="Layers"/>. A whole subtree is lifted by a <see cref="SortGroup"/>.</summary>
    public int Group { get; set; } = Layers.World;

    /// <summary>The order within the group; higher lies in front.</summary>
    public int Order { get; set; }

    /// <summary>Tints what is drawn; white leaves it as it is.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>The upright rectangle around it, in the units of its node; known without a window.</summary>
    public abstract Rect Area { get; }

    /// <summary>The upright rectangle around it in the scene.</summary>
    public Rect Bounds => Area.Through(Node.World);

    /// <summary>Draws it in the units of its node, y up.</summary>
    protected internal abstract void Draw(Painter painter);

    /// <summary>Names the pictures it will need, so that they are ready before it is seen.</summary>
    protected internal virtual void Prepare(Rasters rasters) { }

    internal bool IsPrepared { get; set; }

    /// <summary>Shown only inside this mask, or only outside it.</summary>
    public Mask? Mask { get; set; }
    public bool IsOutsideMask { get; set; }
}

/// <summary>Makes this node and all below it one entry in the order of drawing: nothing from elsewhere comes between its parts.</summary>
public sealed class SortGroup : Component
{
    public int Group { get; set; } = Layers.World;
    public int Order { get; set; }
}
