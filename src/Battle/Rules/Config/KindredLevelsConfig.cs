/*
 * Holds a table of bonus strengths, one row for each listed hero level. Kindreds have a single
 * number in a row, while races and classes have two, a plain one and one with the suffix Percent.
 * The records only carry data and check neither the order of the rows nor repeated levels.
 */
namespace Viruzurive.Battle.Rules.Config;

public sealed record KindredLevelsConfig
{
    public required IReadOnlyList<KindredLevel> levels { get; init; }

    /// <summary>How strong the bonuses of kindreds, races and classes are for a hero of this level.</summary>
    public sealed record KindredLevel
    {
        /// <summary>
        /// The only value that a row must give; a bonus left out stays 0.
        /// </summary>
        public required int level { get; init; }
        public int champions { get; init; }
        public int wise { get; init; }
        public int feat { get; init; }
        public int nomads { get; init; }
        public int damned { get; init; }
        public int raceOrc { get; init; }
        public int raceHuman { get; init; }
        public int raceElf { get; init; }
        public int raceUndead { get; init; }
        public int classTank { get; init; }
        public int classDD { get; init; }
        public int classSupport { get; init; }
        public int classNuker { get; init; }
        public int classHealer { get; init; }
        public int raceOrcPercent { get; init; }
        public int raceHumanPercent { get; init; }
        public int raceElfPercent { get; init; }
        public int raceUndeadPercent { get; init; }
        public int classTankPercent { get; init; }
        public int classDDPercent { get; init; }
        public int classSupportPercent { get; init; }
        public int classNukerPercent { get; init; }
        public int classHealerPercent { get; init; }
    }
}
