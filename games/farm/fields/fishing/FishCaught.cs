namespace Lumipa.Farm;

/// <summary>What was caught shows itself in a halo beside Brunk, and then jumps into his bucket. A chest opens and is full of coins.</summary>
public sealed class FishCaught : Component
{
    const float Size = 0.95f;
    const int Coins = 15, FirstRare = 4;
    static readonly Vector2 place = new(-2.5f, 1.5f);
    readonly Halo halo = new() { Order = Shelf.Scene + 17 };

    protected override void OnCreate() => Node.Add(halo);

    public async Flow Show(int kind, FishBucket bucket)
    {
        bool isChest = kind == Catches.Chest;
        Sounds.Play(isChest ? "fish_1_get_treasure" : "fish_1_get");
        var picture = new Sprite(Catches.Picture(kind, "calm")) { Order = Shelf.Menu + 1 };
        var prey = new Node("caught", place.X, -1) { picture }.Sized(0);
        Node.Add(prey);
        halo.Come(place, kind >= FirstRare ? 1.5f : 1.1f);
        prey.ScaleTo(Size, 0.5f).Ease(OutBack);
        await prey.MoveY(place.Y, 0.5f);
        Effects.Play(Effects.Burst(), place, Shelf.Menu);
        if (isChest) await Open(prey, picture);
        else await Look(prey, picture, kind, bucket);
        prey.Destroy();
    }

    async Flow Look(Node prey, Sprite picture, int kind, FishBucket bucket)
    {
        await Seconds(0.4f);
        picture.Picture = Catches.Picture(kind, "joy");
        prey.Animate().JumpTo(prey.Position, 0.3f, 0.4f).JumpTo(prey.Position, 0.3f, 0.4f);
        await Seconds(2);
        picture.Picture = Catches.Picture(kind, "wow");
        Sounds.Play("fish_1_fish_move");
        Run(halo.Leave());
        prey.ScaleTo(0.3f, 0.9f).Ease(InQuad);
        prey.TurnTo(-360, 0.9f);
        await prey.ArcTo(bucket.Rim, 1, 0.9f);
        Sounds.Play("fish_1_coin_get");
        Effects.Play(Effects.Splash(size: 0.8f), bucket.Rim);
        bucket.Node.Squash(0.2f);
        bucket.Hold(kind);
    }

    async Flow Open(Node prey, Sprite picture)
    {
        await Seconds(0.6f);
        Sounds.Play("narr_farm_27");
        await prey.Rattle(0.12f, 0.8f);
        picture.Picture = Catches.Picture(Catches.Chest, "joy");
        prey.Squash(0.15f);
        Effects.Play(Effects.FlyUp(Paint.Yellow), prey.Position + new Vector2(0, 0.5f));
        await FlyingReward.Earn(Coins, prey.Position + new Vector2(0, 0.6f));
        Run(halo.Leave());
        await prey.PopOut(0.5f);
    }
}
