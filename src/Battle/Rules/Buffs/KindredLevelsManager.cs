using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Buffs;

/// <summary>How strong each kindred, race and class is at each hero level. A level that isn't listed gives nothing.</summary>
public sealed class KindredLevelsManager
{
    private readonly Dictionary<Kindred.Name, Dictionary<int, KeyPair>> levels = [];

    public KindredLevelsManager InitWith(IEnumerable<KindredLevelsConfig.KindredLevel> levels)
    {
        foreach (KindredLevelsConfig.KindredLevel record in levels)
        {
            Set(Kindred.Name.CHAMPIONS, record.champions, 0);
            Set(Kindred.Name.WISE, record.wise, 0);
            Set(Kindred.Name.FEAT, record.feat, 0);
            Set(Kindred.Name.NOMADS, record.nomads, 0);
            Set(Kindred.Name.DAMNED, record.damned, 0);
            Set(Kindred.Name.RACE_ORC, record.raceOrc, record.raceOrcPercent);
            Set(Kindred.Name.RACE_HUMAN, record.raceHuman, record.raceHumanPercent);
            Set(Kindred.Name.RACE_ELF, record.raceElf, record.raceElfPercent);
            Set(Kindred.Name.RACE_UNDEAD, record.raceUndead, record.raceUndeadPercent);
            Set(Kindred.Name.CLASS_TANK, record.classTank, record.classTankPercent);
            Set(Kindred.Name.CLASS_DD, record.classDD, record.classDDPercent);
            Set(Kindred.Name.CLASS_SUPPORT, record.classSupport, record.classSupportPercent);
            Set(Kindred.Name.CLASS_NUKER, record.classNuker, record.classNukerPercent);
            Set(Kindred.Name.CLASS_HEALER, record.classHealer, record.classHealerPercent);

            void Set(Kindred.Name kindred, int value, int percent) => GetTable(kindred)[record.level] = new(value, percent);
        }
        return this;
    }

    public Dictionary<int, KeyPair> GetTable(Kindred.Name tab)
    {
        if (!levels.TryGetValue(tab, out Dictionary<int, KeyPair>? table))
            levels.Add(tab, table = []);
        return table;
    }

    public int GetModifierByLevel(int level, Kindred.Name kindred) => GetModifierByLevelPair(level, kindred).value;

    public KeyPair GetModifierByLevelPair(int level, Kindred.Name kindred) =>
        levels.TryGetValue(kindred, out Dictionary<int, KeyPair>? table) ? table.GetValueOrDefault(level) : KeyPair.Empty;

    /// <summary>A bonus is a number of points or a percentage.</summary>
    public readonly record struct KeyPair(int value, int percent)
    {
        public static readonly KeyPair Empty;

        public bool isPercent => percent != 0;
    }
}
