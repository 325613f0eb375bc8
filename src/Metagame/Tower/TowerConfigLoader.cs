using Viruzurive.Common.Content;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Metagame.Tower;

/// <param name="startReward">The reward for a player who loses on the very first floor.</param>
public sealed record TowerParametersConfig([Price] string startPrice, [RewardText] string startReward, TowerLevel[] levels);

/// <summary>A floor of the tower with its defenders. An empty id means no defender.</summary>
/// <param name="reward">
/// The reward for the floor's place in a climb, not for the floor itself: a climb that begins higher up still starts with the first reward.
/// </param>
/// <param name="newStartLevelNo">
/// The floor at which later climbs may begin when this one is won, counted from 1; 0 for no other than before.
/// </param>
public sealed record TowerLevel(
    [IdOf<Kind.Map>] string map,
    [IdOf<Kind.Hero>] string defender1,
    [IdOf<Kind.Hero>] string defender2,
    [IdOf<Kind.Hero>] string defender3,
    [RewardText] string reward,
    int newStartLevelNo
);

/// <summary>Floors are counted from 0.</summary>
public interface ITowerConfig
{
    IBill startPrice { get; }
    string startReward { get; }
    int levelsTotal { get; }
    string GetMapFor(int level);
    IEnumerable<string> GetDefendersFor(int level);
    string GetRewardFor(int level);

    /// <returns>The floor at which later climbs may begin, counted from 1; 0 when this floor doesn't change it.</returns>
    int GetNewStartPointAfter(int level);
    int maxStartPoint { get; }
}

public sealed class TowerConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<TowerParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(TowerParametersConfig parameters) =>
        parameters.levels.Length > 0 ? new TowerConfig(parameters) : throw new ContentException("levels: a tower needs a floor.");

    public sealed class TowerConfig(TowerParametersConfig source) : BaseConfig(remoteConfigLoader: null), ITowerConfig
    {
        public IBill startPrice { get; } = UniversalBill.Parse(source.startPrice, "startPrice");
        public string startReward => source.startReward;
        public int levelsTotal => source.levels.Length;
        public int maxStartPoint { get; } = source.levels.Max(level => level.newStartLevelNo);

        public string GetMapFor(int level) => source.levels[level].map;

        public string GetRewardFor(int level) => source.levels[level].reward;

        public int GetNewStartPointAfter(int level) => source.levels[level].newStartLevelNo;

        public IEnumerable<string> GetDefendersFor(int level)
        {
            TowerLevel floor = source.levels[level];
            return ((string[])[floor.defender1, floor.defender2, floor.defender3]).Where(static id => id.Length > 0);
        }
    }
}
