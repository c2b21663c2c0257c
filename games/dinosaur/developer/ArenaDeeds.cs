/*
 * Writes Status and Hp of Mine, then Hp and Status of Other, into one label at each update;
 * without a bout the label is empty.
 */
namespace Lumipa.Dinosaur;

/// <summary>Tells developers what both fighters do.</summary>
sealed class ArenaDeeds(Arena arena) : Component
{
    readonly Label words = new("", 0.24f) { Group = Layers.Interface, Color = Paint.Plum };

    protected override void OnCreate() => Node.Add(words);
    protected override void OnUpdate() => words.Text = arena.Bout is { } bout ? $"{bout.Mine.Status} {bout.Mine.Hp} : {bout.Other.Hp} {bout.Other.Status}" : "";
}
