namespace Lumipa.Dinosaur;

/// <summary>Plays the opponent: after a pause it strikes, sets off its trick or hides behind its shield, as its level says.</summary>
public sealed class ArenaOpponent(Fighter dinosaur, ArenaEnemyAIData row)
{
    const int TrickWhenNear = 21;
    float wait = row.delay, shields;

    public void Step(Fighter other)
    {
        if (shields > 0)
        {
            if ((shields -= Clock.Step) <= 0) dinosaur.Shield(false);
            return;
        }
        if ((wait -= Clock.Step) >= 0) return;
        wait = row.delay;
        if (Dice.Roll(100) >= row.attackPercent)
        {
            shields = row.shieldTime;
            dinosaur.Shield(true);
        }
        else if (dinosaur.IsSkillReady && (!dinosaur.Touches(other) || Dice.Roll(100) < TrickWhenNear)) dinosaur.Skill();
        else if (dinosaur.Touches(other)) dinosaur.Attack();
    }
}
