namespace Lumipa.Birthday;

/// <summary>
/// Sixteen bars of four beats, two a second. All do the same on the same beat; then each has a bar of his own, while the others clap and
/// look at him, the birthday child last and longest.
/// </summary>
sealed class Dance(People people)
{
    const float Bar = 2;
    float began;

    public async Flow Play()
    {
        began = Clock.Time;
        people.LookAt(null);
        people.Play("dance");
        await UntilBar(4);
        people.Play("dance_clap");
        await UntilBar(8);
        int bar = 8;
        foreach (var friend in people.Others) await Alone(friend, bar, ++bar);
        await Alone(people.Host, bar, 14);
        people.LookAt(null);
        people.Play("dance_up");
        await UntilBar(16);
    }

    async Flow Alone(Friend dancer, int from, int to)
    {
        foreach (var friend in people.All)
        {
            friend.LooksAt = friend == dancer ? null : () => dancer.Face;
            if (friend != dancer && (from == 8 || friend.Body.Clip != "clap_along")) friend.Body.Play("clap_along", loop: true);
        }
        if (from == 8) people.Toy?.Play("clap_along", loop: true);
        dancer.Body.Play("solo", loop: true);
        Sounds.Play($"contents_2_{dancer.Name}_joy");
        Effects.Play(Effects.FlyUp(size: 1.2f), dancer.Node.WorldPosition + new Vector2(0, 1), PartyRoom.Before + 1);
        await UntilBar(to);
    }

    /// <summary>Counted from the first beat, so that nothing adds up.</summary>
    Wait UntilBar(int bar) => Until(() => Clock.Time - began >= bar * Bar - Clock.Step / 2);
}
