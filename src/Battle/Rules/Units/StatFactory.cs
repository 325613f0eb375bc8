using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Rules.Units;

/// <summary>Knows the names and bounds of all stats and makes those of a unit.</summary>
public sealed class StatFactory : ObjectUnderProfiler
{
    // csharpier-ignore
    private static readonly string[] names =
    [
        "none", "hp", "maxhp", "luck", "might", "regeneration", "intelligence", "dexterity", "fire", "air",
        "earth", "water", "move", "speed",
    ];

    private readonly Stat[] templates = new Stat[Stat.Max];

    public StatFactory()
    {
        for (int kind = 0; kind < Stat.Max; kind++)
            templates[kind] = new()
            {
                type = kind,
                typeString = names[kind],
                min = LowestOf(kind),
                max = kind == Stat.None ? 0 : int.MaxValue,
            };
    }

    public static string ToString(int stat) => stat is > Stat.None and < Stat.Max ? names[stat] : names[Stat.None];

    /// <summary>Finds a stat by its name; none for an unknown name.</summary>
    public static int ToStat(string name) => Math.Max(Stat.None, Array.IndexOf(names, name));

    public Stat Create(int stat, Unit unit) => unit.team.match.poolHolder.stat.GetFromPool<Stat>()!.CloneFrom(templates[stat], unit);

    private static int LowestOf(int kind) =>
        kind switch
        {
            Stat.Hp => int.MinValue, // a killing blow shows in full
            Stat.Might => 1,
            _ => 0,
        };
}
