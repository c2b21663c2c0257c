/*
 * Shows one bone enlarged in a popup and lets it be brushed until both its earth and its specks
 * are gone. Brush builds the bone, the specks and the tool anew for each call, waits for the work
 * to finish and clears them away, while the popup itself is made once and used again. Giggle and
 * Sneeze run beside the work as reactions to it. The popup and the bone must be in place before
 * the brush comes in.
 */
namespace Lumipa.Dinosaur;

/// <summary>A bone full of earth, with specks on it, is looked at from near by and brushed until it shines.</summary>
public sealed class BoneCloseUp : Component
{
    public static readonly Vector2 Room = new(5.4f, 3.5f);
    const int Specks = 4;
    const float FromRim = 0.3f, Bristles = 0.9f, Enough = 0.75f;
    static readonly Vector2 away = new(9, 0), waits = new(4.7f, -1.7f);
    bool hasBegun;
    CloseUp popup = null!;

    public required Excavation Dig { get; init; }
    Site Site => Dig.Site;

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = Shelf.Menu });
        Node.Add(popup = new() { Back = new Picture("dinosaur/dig/excavation/pit:" + Site.Name).Soft(0.3f), AppearSound = "volcano_4_popup_open", DisappearSound = "volcano_4_popup_close" });
    }

    /// <summary>Over when it is clean and shines; the close-up leaves by itself.</summary>
    public async Flow Brush(Picture dirty, Picture clean)
    {
        // Reported for the first bone only; hasBegun stays true for later calls on the same
        // close-up.
        if (!hasBegun) FirebaseManager.Instance.SessionStart(Journey.Instance.Dinosaur + "_Dusting");
        hasBegun = true;
        var earth = new Surface(dirty) { Order = 1 };
        var shown = new Node("shown") { clean.In(Room, new Sprite(clean), earth) };
        popup.Inside.Add(shown);
        // The specks hang on the node that carries the picture, so they wiggle and grow with the
        // bone and go when shown is destroyed.
        var specks = Scatter(clean, shown.Children[0]);
        var brush = new Tool { Sound = ToolSounds.Of("volcano_4_brush"), StaysWhereDropped = true, ShowsWay = true };
        var dust = new Node("dust", -0.9f, 0.95f) { new Particles(Effects.Crumbs(size: 1.3f) with { Colors = Site.Earth }) };
        // The sweeping tip has the same offset as the wiping tip and the dust, so all three work
        // at the bristles; move them together.
        var sweeps = new Dab { Spots = specks, Tip = new Circle(Bristles) { Offset = new(-0.9f, 0.95f) } };
        var work = new BoneBrush { Sheets = [earth], Sweeps = sweeps, Width = 1.9f, eraseCompleteProgress = Enough, Tip = new Node("tip", -0.9f, 0.95f), Brush = "cast/brushes/tufts", Noise = "volcano_4_brush", Splash = dust };
        var place = new Node("brush", waits.X, waits.Y) { brush, work, sweeps, new Circle(1), new Sprite("dinosaur/dig/excavation/brush") { Order = Shelf.Held } };
        Dig.Node.Add(place.Hidden());                       // before the two friends, too: it works where they stand
        // Dropped in front of the two friends, the brush goes back to its place by itself instead
        // of staying there.
        brush.Dropped += () => { if (Dig.IsBeforeFriends(place.WorldPosition)) brush.Run(brush.ReturnToPosition()); };
        // This comes when the earth is off, which can be before the last speck is swept, so the
        // work may go on after the sneeze.
        work.onPaintComplete += _ => Run(Sneeze(specks));
        Dig.StandUp(true);
        Dig.Crew.LookAt(Node.WorldPosition);
        await popup.Come();
        await brush.Come(away);
        Excavation.WorkOn(brush, work);
        // Giggle never ends by itself. Leaving the using block stops it as soon as the work is
        // finished, before the bone it wiggles is destroyed.
        using (Run(Giggle(shown, work))) await work.UntilFinished();
        Run(Leave(brush));
        Sounds.Play("volcano_4_particle_02");
        Effects.Play(Effects.Sparkle(size: 2.2f), Node.WorldPosition);
        await shown.Animate().ScaleTo(1.12f, 0.2f).ScaleTo(1, 0.4f).Ease(OutElastic);
        shown.Destroy();
        Dig.StandUp(false);
        // Not awaited, so the caller goes on with its own bone while the popup is still closing.
        Run(popup.Leave());
    }

    /// <summary>It tickles.</summary>
    static async Flow Giggle(Node bone, BoneBrush work)
    {
        while (true)
        {
            await Until(() => work.isDrawing);
            Sounds.Play($"volcano_4_{Journey.Instance.Dinosaur}_giggle");
            bone.Wiggle(Dice.Chance(0.5f));
            // Steady brushing gives a giggle every 1.2 seconds at most, not one per frame.
            await Seconds(1.2f);
        }
    }

    /// <summary>The last earth flies off in a cloud, right into Diro's trunk, and whatever still sticks to the bone feels it.</summary>
    async Flow Sneeze(Speck[] specks)
    {
        Effects.Play(Effects.Puff(Site.Earth[0], 1.6f), Node.WorldPosition, order: Shelf.Effects);
        await Seconds(0.3f);
        Sounds.Play("volcano_4_diro_sneeze");
        Run(Dig.Crew.Feel("surprise", "sneeze"));
        await Seconds(0.66f);
        Camera.Shake(0.08f, 0.3f);
        // Finished specks have already shrunk to nothing.
        foreach (var speck in specks) if (!speck.IsFinished) speck.Tremble();
    }

    /// <summary>All over it, a little inside its rim.</summary>
    static Speck[] Scatter(Picture clean, Node bone) => Array.ConvertAll(clean.Spots(Specks, FromRim / bone.Scale.X), place =>
    {
        var speck = new Speck();
        // The inverse scale cancels that of the bone: at a bone scale of 0.5 a speck is sized 2
        // and keeps its own size on screen. The distance from the rim is divided by the same
        // scale.
        bone.Add(new Node("speck", place.X, place.Y) { speck }.Sized(1 / bone.Scale.X));
        return speck;
    });

    static async Flow Leave(Tool brush)
    {
        await brush.Leave(away);
        brush.Node.Destroy();
    }
}
