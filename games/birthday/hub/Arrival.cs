namespace Lumipa.Birthday;

/// <summary>How a present comes to the party: it shines in the middle, hops to its place, and whoever gave it rejoices with the birthday child.</summary>
public sealed class Arrival : Component
{
    const float Tall = 3.2f, Admired = 2, Darkness = 0.5f, Made = 2.6f;
    static readonly Vector2 middle = new(0, 0.35f);
    readonly Node veil = new("veil") { new SortGroup { Order = Shelf.Guide }, new Veil() };
    readonly Halo halo = new() { Order = Shelf.Guide + 1 };
    Vector2 from = middle;

    public required PartyRoom Room { get; init; }

    static DataMNG Birthday => DataMNG.Instance;

    protected override void OnCreate()
    {
        veil.Alpha = 0;
        Node.Add(veil.Hidden());
        Node.Add(new Node("halo", middle.X, middle.Y) { halo });
    }

    /// <summary>It was there already when the room opened.</summary>
    public void Place(Present present, Friend host)
    {
        if (present.Draw?.Invoke() is not { } done) return;
        if (present == Presents.Clothes)
        {
            host.Wear(done);
            host.PutOn(Birthday.saveData.clothIndex);
            return;
        }
        Room.Put(present, done, new Node(present.Name) { new SortGroup { Order = PartyRoom.OnTable }, done });
    }

    /// <summary>The friend makes it himself, in a cloud of dust and good ideas.</summary>
    public async Flow Make(Present present, Friend friend, People people)
    {
        from = friend.Face - new Vector2(0, 1.2f);
        people.LookAt(() => from);
        friend.LooksAt = null;
        friend.Body.Play("cook", loop: true);
        Sounds.Loop("contents_2_making", true);
        var made = present.Draw!();
        Effects.Play(Effects.Puff() with { Burst = 12, Rate = 20, Duration = Made, Speed = (0.3f, 1.2f), Spread = new(1.7f, 1), Life = (0.5f, 0.9f), Size = (0.7f, 1.2f) }, from, PartyRoom.Before + 1);
        Effects.Play(Flying(made.Scraps), from, PartyRoom.Before + 2);
        await Seconds(Made);
        Sounds.Loop("contents_2_making", false);
        Sounds.Play("contents_2_made");
        Effects.Play(Effects.Puff(size: 1.5f), from, PartyRoom.Before + 3);
        friend.Do("joy");
        made.Invent();
    }

    static Emitter Flying(Picture[] scraps) => new()
    {
        Pictures = scraps, Rate = 7, Duration = Made - 0.3f, Life = (0.8f, 1.1f), Spread = new(0.8f, 0.3f), Angle = (55, 125), Speed = (3.4f, 5), Pull = new(0, -9.5f), Size = (0.55f, 0.8f), Spin = (-300, 300), Growth = (0.5f, 1, 0.9f), FadeFrom = 0.85f,
    };

    /// <summary>Shows what has just been finished.</summary>
    public async Flow Show(People people)
    {
        var present = Presents.All[Birthday.CLEAR_STAGE];
        var giver = Birthday.CLEAR_POSITION > 0 ? people.All[Birthday.CLEAR_POSITION] : null;
        (Birthday.CLEAR_STAGE, Birthday.CLEAR_POSITION) = (-1, -1);
        if (present == Presents.Clothes) await Dress(present, people.Host);
        else await Bring(present, people);
        await Thank(people.Host, giver);
        people.LookAt(null);
        from = middle;
    }

    async Flow Bring(Present present, People people)
    {
        if (present.Draw?.Invoke() is not { } done) return;
        float size = Tall / (2 * done.Heart.Y);
        var node = new Node(present.Name, from.X, from.Y) { new SortGroup { Order = Shelf.Guide + 2 }, done };
        Node.Add(node);
        people.LookAt(() => node.ToWorld(done.Heart));
        veil.Active = true;
        veil.FadeTo(Darkness, 0.4f);
        Sounds.Play("contents_2_complete");
        node.Scale = new(0.1f);
        node.ScaleTo(size, 0.6f).Ease(OutBack);
        await node.MoveTo(middle - done.Heart * size, 0.6f).Ease(OutBack);
        halo.Come(middle, 1.25f);
        Effects.Play(Effects.Sparkle(size: 3), middle, Shelf.Guide + 3);
        Sounds.Play("contents_2_nuva_praise");
        await Seconds(Admired);
        halo.Run(halo.Leave());
        veil.FadeTo(0, 0.7f).OnDone(() => veil.Active = false);
        await Hop(node, present, done);
    }

    /// <summary>It crouches, hops in an arc, and lands with its weight: everything else on the table hops, too.</summary>
    async Flow Hop(Node node, Present present, DoneItem done)
    {
        var size = node.Scale;
        await node.ScaleTo(size * new Vector2(1.1f, 0.86f), 0.16f);
        Sounds.Play("contents_2_hop");
        node.Animate().ScaleTo(size * new Vector2(0.9f, 1.12f), 0.12f).ScaleTo(done.TableSize, 0.6f).Ease(InOutSine);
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
        var hat = host.Wear(present.Draw!());
        float size = hat.Scale.X;
        hat.PopIn(size, 0.5f);
        Effects.Play(Effects.Sparkle(size: 2.2f), place, PartyRoom.Before + 3);
        Sounds.Play("contents_2_complete");
        host.LooksAt = () => host.Face + new Vector2(0.3f, 2);
        await Seconds(1.4f);
        host.LooksAt = null;
    }

    static async Flow Thank(Friend host, Friend? giver)
    {
        Sounds.Play($"contents_2_{host.Name}_joy_01");
        host.LooksAt = giver is null ? null : () => giver.Face;
        host.Do("joy");
        await Seconds(0.25f);
        if (giver is not null)
        {
            Sounds.Play($"contents_2_{giver.Name}_joy_01");
            giver.LooksAt = null;
            giver.Do("joy");
            Effects.Play(Effects.Hearts(), giver.Face + new Vector2(0, 0.9f), PartyRoom.Before + 1);
        }
        await Seconds(1.5f);
    }
}
