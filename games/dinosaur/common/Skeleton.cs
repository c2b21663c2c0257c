namespace Lumipa.Dinosaur;

/// <summary>The bones of a dinosaur: those that are dug out are put together in the laboratory.</summary>
public static class Skeleton
{
    /// <summary>Not for the hand: it is there from the beginning.</summary>
    public const string Far = "far";
    public const string Head = "head";

    /// <summary>Their names, from back to front.</summary>
    public static IEnumerable<string> Bones(this Species dinosaur) => new Picture($"cast/dinosaurs/{dinosaur}_bones").Parts.Where(p => p != Far);

    public static Picture Bone(this Species dinosaur, string bone, string skin = "clean") => new Picture($"cast/dinosaurs/{dinosaur}_bones#{bone}:{skin}").Trimmed();

    /// <summary>Lays it down by its middle, as large as there is room for. What belongs to it, as a rim, may be shown with it.</summary>
    public static Node In(this Picture bone, Vector2 room, params ReadOnlySpan<Component> shown)
    {
        float size = bone.SizeIn(room);
        var place = new Node("bone", -size * bone.Area.Center.X, -size * bone.Area.Center.Y).Sized(size);
        place.Add(shown);
        return place;
    }

    public static float SizeIn(this Picture bone, Vector2 room) => Math.Min(room.X / bone.Area.Width, room.Y / bone.Area.Height);
}
