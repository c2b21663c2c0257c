namespace Lumipa.Farm;

/// <summary>A cow or a sheep: it munches what is laid before it, and slurps from a vessel.</summary>
public abstract class GrazingAnimal : FarmAnimal
{
    Node? meal;

    /// <summary>Where its mouth is when it bends down.</summary>
    protected abstract Vector2 Mouth { get; }

    /// <summary>Of what it munches.</summary>
    protected abstract Color Food { get; }

    protected override void OnCreate()
    {
        base.OnCreate();
        Puppet.On("mouth", Bite);
    }

    protected Flow Eat(string food, Vector2 from) => Feed("eat", Take(new Sprite(food), from), 0.2f);

    protected async Flow Drink(string vessel, Vector2 from)
    {
        var water = Take(new Vessel(vessel), from);
        water.ScaleTo(0.62f, 0.35f);
        await Feed("drink", water, 0.35f);
    }

    async Flow Feed(string what, Node food, float height)
    {
        meal = food;
        Sounds.Play(Voice(what));
        // Between the back of a vessel and its wall there is room for a mouth.
        meal.JumpTo(Mouth + new Vector2(0, height), 0.5f, 0.35f).OnDone(() => { if (food.Get<Vessel>() is not null) food.Index = 0; });
        await Puppet.Play("01_care/" + what);
        Vanish(meal);
    }

    void Bite()
    {
        if (meal is not { IsDestroyed: false } food) return;
        bool drinks = food.Get<Vessel>() is not null;
        Sounds.Play(Kind.Name + (drinks ? "_slurps" : "_munches"));
        Spray(drinks ? Effects.Splash(size: 0.8f) with { Duration = 0.2f, Rate = 60 } : Scatter(Food, 9), food.Position + new Vector2(0, 0.2f));
        if (!drinks) food.ScaleTo(food.Scale * 0.7f, 0.1f);
    }
}
