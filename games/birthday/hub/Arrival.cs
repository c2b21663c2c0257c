/*
 * Puts a present into the party room in one of two ways. Place sets down at once what was made
 * earlier, while Show stages the one just finished and then lets host and giver rejoice. Show
 * takes the present and its giver from PartyData, sends clothes to Dress and the rest through
 * Bring and Hop, and ends with Thank. Clothes are worn by the host and do not go to Room.Put; the
 * rest ends up on the table there.
 */
namespace Lumipa.Birthday;

/// <summary>How a present comes to the party: it shines in the middle, hops to its place, and whoever gave it rejoices with the birthday child.</summary>
public sealed class Arrival : Component
{
    const float Tall = 3.2f, Admired = 2;
    static readonly Vector2 middle = new(0, 0.35f);
    static readonly string[] thanks = ["joy", "thank", "cheer", "marvel"], pride = ["joy", "proud", "bow", "clap"];
    /// <summary>
    /// The layers build on Shelf.Guide: dusk lowest, halo one above, the present two above, its
    /// sparkle three above. Change one and the others have to follow, or the present sinks into the
    /// dark.
    /// </summary>
    readonly Dusk dusk = new() { Order = Shelf.Guide };
    readonly Halo halo = new() { Order = Shelf.Guide + 1 };

    public required PartyRoom Room { get; init; }

    static PartyData Birthday => PartyData.Instance;

    protected override void OnCreate()
    {
        Node.Add(new Node("dusk") { dusk });
        Node.Add(new Node("halo", middle.X, middle.Y) { halo });
    }

    /// <summary>It was there already when the room opened.</summary>
    public void Place(Present present, Friend host)
    {
        var done = present.Draw();
        if (present == Presents.Clothes)
        {
            host.Wear(done);
            host.PutOn(Birthday.saveData.clothIndex);
            return;
        }
        Room.Put(present, done, new Node(present.Name) { new SortGroup { Order = PartyRoom.OnTable }, done });
    }

    /// <summary>Shows what has just been finished.</summary>
    public async Flow Show(People people)
    {
        // CLEAR_STAGE must be a valid index into Presents.All when Show is called; the -1 written
        // below would throw here. A CLEAR_POSITION of 0 or less means that there is no giver.
        var present = Presents.All[Birthday.CLEAR_STAGE];
        var giver = Birthday.CLEAR_POSITION > 0 ? people.All[Birthday.CLEAR_POSITION] : null;
        (Birthday.CLEAR_STAGE, Birthday.CLEAR_POSITION) = (-1, -1);
        if (present == Presents.Clothes) await Dress(present, people.Host);
        else await Bring(present, people);
        await Thank(people, giver);
        people.LookAt(null);
    }

    async Flow Bring(Present present, People people)
    {
        var done = present.Draw();
        // Scales the present so that its heart lies Tall / 2 above its origin. With Heart.Y = 0.8
        // the size is 3.2 / 1.6 = 2, and the heart is 1.6 up. Heart.Y must not be zero.
        float size = Tall / (2 * done.Heart.Y);
        var node = new Node(present.Name, middle.X, middle.Y) { new SortGroup { Order = Shelf.Guide + 2 }, done };
        Node.Add(node);
        people.LookAt(() => node.ToWorld(done.Heart));
        dusk.Fall(0.4f);
        Sounds.Play("contents_2_complete");
        node.Scale = new(0.1f);
        node.ScaleTo(size, 0.6f).Ease(OutBack);
        // The origin moves down by the scaled heart, so that the heart and not the foot ends in
        // the middle, where halo and sparkle appear. It takes as long as the scaling started just
        // before.
        await node.MoveTo(middle - done.Heart * size, 0.6f).Ease(OutBack);
        halo.Come(middle, 1.25f);
        Effects.Play(Effects.Sparkle(size: 3), middle, Shelf.Guide + 3);
        Sounds.Play("contents_2_nuva_praise");
        await Seconds(Admired);
        halo.Run(halo.Leave());
        dusk.Lift(0.7f);
        await Hop(node, present, done);
    }

    /// <summary>It crouches, hops in an arc, and lands with its weight: everything else on the table hops, too.</summary>
    async Flow Hop(Node node, Present present, DoneItem done)
    {
        var size = node.Scale;
        await node.ScaleTo(size * new Vector2(1.1f, 0.86f), 0.16f);
        Sounds.Play("contents_2_hop");
        // Stretching and shrinking take 0.12 + 0.6 = 0.72 seconds, less than the 0.84 of the
        // flight, so the present has its table size before it lands.
        node.Animate().ScaleTo(size * new Vector2(0.9f, 1.12f), 0.12f).ScaleTo(done.TableSize, 0.6f).Ease(InOutSine);
        // At the top of the arc it changes from the layer above the dusk to that of the table, so
        // that it comes down among the other things.
        await node.ArcTo(present.Place, 1.7f, 0.84f, atTop: () => node.Need<SortGroup>().Order = PartyRoom.OnTable);
        Room.Put(present, done, node);
        Sounds.Play("contents_2_complete_put");
        Effects.Play(Effects.Dust(Paint.White, 1.3f), present.Place, PartyRoom.OnTable + 1);
        Room.Shake(but: done);
        node.Squash(0.2f);
        await Seconds(0.35f);
    }

    /// <summary>A whirl of stars, and he wears the outfit and the hat. He looks up at it.</summary>
    async Flow Dress(Present present, Friend host)
    {
        var place = host.Face + new Vector2(0, 1);
        host.Body.Play("surprise");
        Sounds.Play("contents_2_cloth_particle");
        Effects.Play(Effects.Burst(Paint.Yellow, 1.4f), place, PartyRoom.Before + 2);
        Effects.Play(Effects.Puff(Paint.Pink, 1.4f), place, PartyRoom.Before + 1);
        await Seconds(0.15f);
        host.PutOn(Birthday.saveData.clothIndex);
        var hat = host.Wear(present.Draw());
        // Read after Wear, because the hat has to pop in to the size it has when worn.
        float size = hat.Scale.X;
        hat.PopIn(size, 0.5f);
        Effects.Play(Effects.Sparkle(size: 2.2f), place, PartyRoom.Before + 3);
        Sounds.Play("contents_2_complete");
        host.LooksAt = () => host.Face + new Vector2(0.3f, 2);
        await Seconds(1.4f);
        host.LooksAt = null;
    }

    /// <summary>Nobody is glad in the same way six times a day. Whoever gave something else claps.</summary>
    static async Flow Thank(People people, Friend? giver)
    {
        var host = people.Host;
        Sounds.Play($"contents_2_{host.Name}_joy_01");
        host.LooksAt = giver is null ? null : () => giver.Face;
        host.Do(Dice.Pick(thanks));
        await Seconds(0.25f);
        if (giver is not null)
        {
            Sounds.Play($"contents_2_{giver.Name}_joy_01");
            giver.LooksAt = null;
            giver.Do(Dice.Pick(pride));
            Effects.Play(Effects.Hearts(), giver.Face + new Vector2(0, 0.9f), PartyRoom.Before + 1);
        }
        // Without a giver the comparison holds for all the others, so they all clap.
        foreach (var friend in people.Others) if (friend != giver) friend.Do("clap");
        await Seconds(0.9f);
    }
}
