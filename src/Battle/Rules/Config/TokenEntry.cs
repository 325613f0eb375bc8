using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Config;

public sealed record TokenEntry(TokenTypeEnum type, int power)
{
    /// <summary>The element that the entry feeds; none for health and move points.</summary>
    public int GetStat() =>
        type switch
        {
            TokenTypeEnum.firePoints => Stat.Fire,
            TokenTypeEnum.airPoints => Stat.Air,
            TokenTypeEnum.earthPoints => Stat.Earth,
            TokenTypeEnum.waterPoints => Stat.Water,
            _ => Stat.None,
        };
}
