namespace Lumipa.Dinosaur;

/// <summary>
/// One of the two who wrestle: where it stands on the line between them, what it does, and how much strength is left. It knows no
/// pictures, so a thousand fights take a moment; whoever shows it looks at it in each frame.
/// </summary>
public sealed class Fighter(ArenaDinosaurData row, Trick trick, float front, bool isLeft)
{
    public enum Deed { none, idle, walk, attack, critical, spirit, skill, shield, hit, dead, win }

    /// <summary>Where they wait for the bell.</summary>
    public const float Start = 3.3f;

    /// <summary>How far they can be pushed.</summary>
    const float Edge = 4.5f;

    /// <summary>Seconds of a blow and of a hard one, when in them they land, and how long strength is gathered for a trick.</summary>
    const float Blow = 0.62f, BlowLands = 0.2f, HardBlow = 0.86f, HardBlowLands = 0.38f, Spirit = 1.15f;
    const float Leap = 7, Rush = 12, RushFor = 0.3f, Reach = 0.5f, Touching = 0.05f;

    /// <summary>Whoever was driven to the edge runs back faster, so that they meet in the middle again.</summary>
    const float Homesick = 0.16f;

    /// <summary>A tap that comes a moment too early counts as soon as it can; a shield that was only tapped stays up long enough to be of use.</summary>
    const float Remembers = 0.35f, ShortestShield = 0.8f;

    /// <summary>How fast a push begins, how soon it is used up, and how long the feet have to be found again.</summary>
    const float HardPush = 8, TrickPush = 10, LastPush = 11, RunUp = 7, Slows = 5, Startled = 0.42f, Tumbled = 0.85f;

    float push, wantsBlow, wantsTrick, shieldFor, staggers;
    int landed;

    public ArenaDinosaurData Row => row;
    public Trick Trick => trick;

    /// <summary>How far its nose is ahead of its feet.</summary>
    public float Front => front;

    public Deed Status { get; private set; } = Deed.idle;

    /// <summary>Seconds since this status began, and how many there have been: the same one may begin anew.</summary>
    public float Since { get; private set; }
    public int Changes { get; private set; }

    public float X { get; private set; } = isLeft ? -Start : Start;
    public int Hp { get; private set; } = row.hp;
    public float SkillCoolTime { get; private set; }
    public bool IsSkillReady => SkillCoolTime <= 0;
    public bool IsShieldOn { get; private set; }

    /// <summary>It stays where it is, as before the bell.</summary>
    public bool StandsStill { get; set; }
    public bool IsInvincible { get; set; }

    /// <summary>A blow has come to it, and this has become of it.</summary>
    public event Action<Hit>? Took;

    /// <summary>Something has left it and will arrive <see cref="Trick.Flight"/> seconds later.</summary>
    public event Action? Threw;

    int Forward => isLeft ? 1 : -1;
    float Gap(Fighter other) => MathF.Abs(other.X - X) - front - other.Front;
    public bool Touches(Fighter other) => Gap(other) < Touching;

    // ---- what it is told

    public void Attack() => wantsBlow = Remembers;
    public void Skill() => wantsTrick = Remembers;

    public void Shield(bool active)
    {
        if (active && !IsShieldOn) shieldFor = ShortestShield;
        IsShieldOn = active;
    }

    public void Win() => Become(Deed.win);

    /// <summary>Glides to a place, whatever it does.</summary>
    public void GlideTo(float x) => push = (x - X) * Slows;
    public float Home => -Forward * Start;

    /// <summary>Where it stands nose to nose with the other one.</summary>
    public float Beside(Fighter other) => other.X - Forward * (front + other.Front);

    public void Recover() => (Hp, SkillCoolTime, wantsBlow, wantsTrick) = (row.hp, 0, 0, 0);

    // ---- sixty times a second

    public void Step(Fighter other)
    {
        Since += Clock.Step;
        SkillCoolTime -= Clock.Step;
        X = Math.Clamp(X + push * Clock.Step, -Edge, Edge);
        push -= push * Slows * Clock.Step;
        if (Status is Deed.dead or Deed.win) return;
        Obey();
        switch (Status)
        {
            case Deed.idle when CanGo(other): Become(Deed.walk); break;
            case Deed.walk when !CanGo(other): Become(Deed.idle); break;
            case Deed.walk: Approach(other, row.speed * (1 - Homesick * Forward * X)); break;
            case Deed.attack: Strike(other, BlowLands, Blow, row.damege); break;
            case Deed.critical: Strike(other, HardBlowLands, HardBlow, row.ciritical_damage); break;
            case Deed.spirit when Since >= Spirit: Become(Deed.skill); break;
            case Deed.skill: Perform(other); break;
            case Deed.shield when !IsShieldOn && shieldFor <= 0: Become(Deed.idle); break;
            case Deed.hit when Since >= staggers: Become(Deed.idle); break;
        }
        (wantsBlow, wantsTrick, shieldFor) = (wantsBlow - Clock.Step, wantsTrick - Clock.Step, shieldFor - Clock.Step);
    }

    /// <summary>Nobody runs after a friend who is still rolling on the ground, or into a trick.</summary>
    bool CanGo(Fighter other) => !StandsStill && !Touches(other) && other.Status is not (Deed.hit or Deed.dead or Deed.spirit or Deed.skill);

    void Obey()
    {
        bool isFree = Status is Deed.idle or Deed.walk;
        if (wantsTrick > 0 && IsSkillReady && (isFree || Status == Deed.shield))
        {
            (SkillCoolTime, wantsTrick, shieldFor, push) = (row.skill_cooltime, 0, 0, -Forward * RunUp);
            Become(Deed.spirit);
        }
        else if ((IsShieldOn || shieldFor > 0) && (isFree || Status == Deed.spirit)) Become(Deed.shield);
        else if (wantsBlow > 0 && isFree)
        {
            wantsBlow = 0;
            Become(Dice.Chance(row.ciritical_percent / 100) ? Deed.critical : Deed.attack);
        }
    }

    void Become(Deed status)
    {
        (Status, Since, landed) = (status, 0, 0);
        Changes++;
    }

    void Approach(Fighter other, float speed) => X += Forward * Math.Clamp(Gap(other), 0, speed * Clock.Step);

    /// <summary>Leaps at the other one, who may stand a little way off.</summary>
    void Strike(Fighter other, float lands, float lasts, int damage)
    {
        if (Since < lands) Approach(other, Leap);
        else if (landed++ == 0 && Gap(other) < Reach) other.Take(this, damage);
        if (Since >= lasts) Become(Deed.idle);
    }

    /// <summary>Whoever has to come near rushes there; what flies arrives by itself.</summary>
    void Perform(Fighter other)
    {
        if (landed < trick.Lands.Length)
        {
            float lands = trick.Lands[landed];
            if (!trick.IsFar && Since > lands - RushFor) Approach(other, Rush);
            if (trick.IsFar && Since >= lands - Trick.Flight && Since - Clock.Step < lands - Trick.Flight) Threw?.Invoke();
            if (Since >= lands)
            {
                landed++;
                if (trick.IsFar || Gap(other) < Reach) other.Take(this, row.skill_damege / trick.Lands.Length);
            }
        }
        if (Since >= trick.Lasts && Status == Deed.skill) Become(Deed.idle);
    }

    /// <summary>A blow comes to it.</summary>
    public void Take(Fighter by, int damage)
    {
        if (IsInvincible && Status != Deed.shield || Status is Deed.dead or Deed.win) return;
        bool isTrick = by.Status == Deed.skill, isBusy = Status is Deed.spirit or Deed.skill;
        if (Status == Deed.shield) { Took?.Invoke(new(by.Status, Outcome.Shielded)); return; }
        if (isBusy && !isTrick) { Took?.Invoke(new(by.Status, Outcome.Unmoved)); return; }
        Hp -= damage;
        if (Hp < 1)
        {
            push = -Forward * LastPush;
            Become(Deed.dead);
            Took?.Invoke(new(by.Status, Outcome.Down));
            return;
        }
        if (Status == Deed.attack && by.Status == Deed.attack) { Took?.Invoke(new(by.Status, Outcome.Clash)); return; }
        push = -Forward * (isTrick ? TrickPush : by.Status == Deed.critical ? HardPush : 0);
        staggers = push == 0 ? Startled : Tumbled;
        Become(Deed.hit);
        Took?.Invoke(new(by.Status, Outcome.Hit));
    }
}

/// <summary>What becomes of a blow: it rings on the shield, is not even noticed, meets another one, lands, or was the last one.</summary>
public enum Outcome { Shielded, Unmoved, Clash, Hit, Down }

/// <summary>By what somebody was hit, and what became of it.</summary>
public readonly record struct Hit(Fighter.Deed By, Outcome Outcome)
{
    /// <summary>It sends one tumbling.</summary>
    public bool IsHard => By != Fighter.Deed.attack;
}
