namespace Lumipa.Dinosaur;

/// <summary>How strong a dinosaur of one level is.</summary>
public sealed class ArenaDinosaurData
{
    public int level, hp, damege, skill_damege, ciritical_damage;
    public float skill_cooltime, ciritical_percent, speed;
}

/// <summary>Of what level the opponent is, by the best one that the child has.</summary>
public sealed class ArenaEnemyBalanceData
{
    public float level1_percent, level2_percent, level3_percent;

    public int GetLevel()
    {
        float roll = Dice.Between(0f, 100f);
        return roll < level1_percent ? 1 : roll < level1_percent + level2_percent ? 2 : 3;
    }
}

/// <summary>How an opponent of one level behaves.</summary>
public sealed class ArenaEnemyAIData
{
    public float delay, attackPercent, shieldPercent, shieldTime;
}

/// <summary>The three tables of the arena, a row for each level.</summary>
public sealed class ArenaTables
{
    public static ArenaTables Instance => Game.Current.Service<ArenaTables>();

    public List<ArenaDinosaurData> Dinosaurs { get; } = Read<ArenaDinosaurData>("dinosaurs");
    public List<ArenaEnemyBalanceData> Balance { get; } = Read<ArenaEnemyBalanceData>("balance");
    public List<ArenaEnemyAIData> Enemies { get; } = Read<ArenaEnemyAIData>("enemies");

    static List<T> Read<T>(string name) => SavedJson.Read<List<T>>(Content.Text($"dinosaur/arena/fight/{name}.json")!)!;
}
