namespace Lumipa.Bakery;

/// <summary>A recipe: stage after stage, then the finished item is kept, admired and brought to the shop.</summary>
public abstract class RecipeScene : BakeryScene
{
    readonly FinishFocus focus = new();
    Steps steps = new();

    /// <summary>The last recipe was baked to its end; its item waits in the showcase.</summary>
    public static bool IsFinished { get => ShopDay.Today.IsBaked; protected set => ShopDay.Today.IsBaked = value; }

    /// <summary>What the statistics call the recipe being baked.</summary>
    public static string RecipeName => BakeryNames.NameOf((int)ShopDay.Today.Recipe);

    protected Kitchen Kitchen => field ??= new(Recipe);

    protected abstract BakeryRecipe Recipe { get; }

    /// <summary>What the child makes here.</summary>
    protected abstract ISlotObject Result { get; }

    /// <summary>Lays out the kitchen and the stages, in the order they are played.</summary>
    protected void AddSteps(params RecipeStage[] stages)
    {
        foreach (var stage in stages) stage.Done += Kitchen.Cheer;
        stages[^1].Decided += Keep;
        Add(new Node("kitchen") { Kitchen });
        Add(new Node("stages") { (steps = new(stages)) });
        steps.Changed += step => Kitchen.MakeRoom(step is RecipeStage { IsLarge: true } || step == stages[^1], step is OvenStep);
        Add(new Node("focus") { focus }.Hidden());
    }

    protected override async Flow Play()
    {
        (IsFinished, ShopDay.Today.Recipe) = (false, Recipe);
        FirebaseManager.Instance.ContentsStart(RecipeName, isCounted: true);
        await steps.Play();
        Keep();
        Kitchen.Vacate();
        await focus.Admire(Result);
        Leave();
    }

    /// <summary>Kept in the moment it is finished, and once.</summary>
    void Keep()
    {
        if (IsFinished) return;
        BakeryRecord.Shop.Keep(Recipe, Result.GetJSON());
        IsFinished = true;
    }

    protected override void Leave()
    {
        if (BakeryRoad.IsBusy) return;
        FirebaseManager.Instance.NoneTimeContentsClick(RecipeName + "_back");
        FirebaseManager.Instance.ContentsPlaytimeEnd();
        BakeryRoad.GoTo(BakeryNames.ShopScene, ScreenEffectType.LoadingAnimation);
    }
}
