/*
 * Tells which limited quests can come at a given level of the city. The loader turns the loaded
 * parameters into a Config, which goes through its records at each query and collects the matching
 * ids in a list that it reuses.
 */
using Viruzurive.Common.Content;

namespace Viruzurive.Player.Quests;

public sealed record LimitedQuestsParametersConfig(LimitedQuestRecord[] records);

/// <summary>At which levels of the city a limited quest can come, both included.</summary>
public sealed record LimitedQuestRecord(Id<Kind.Quest> questId, int minLevel, int maxLevel);

public interface ICityLevelQuestsGroupsConfig
{
    /// <returns>The same list at every call.</returns>
    IReadOnlyList<string> GetQuestsForLevel(int level);
}

public sealed class CityLevelQuestsGroupsConfigLoader(
    string configPath,
    IAssetsProvider assetsProvider,
    IRemoteConfigLoader? remoteConfigLoader
) : GameConfigLoaderBase<LimitedQuestsParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    /// <summary>
    /// The spread copies the records into a new array, so the config doesn't share the one in the
    /// parameters.
    /// </summary>
    protected override IConfig CreateConfig(LimitedQuestsParametersConfig parameters) => new Config([.. parameters.records]);

    public sealed class Config(LimitedQuestRecord[] records) : BaseConfig(remoteConfigLoader: null), ICityLevelQuestsGroupsConfig
    {
        private readonly List<string> found = [];

        public IReadOnlyList<string> GetQuestsForLevel(int level)
        {
            // Emptying the list also changes what the previous caller was given, so results must
            // be copied to be kept. With records for levels 1 to 5 and 5 to 9, level 5 finds both,
            // in the order of the records.
            found.Clear();
            foreach (LimitedQuestRecord record in records)
                if (record.minLevel <= level && level <= record.maxLevel)
                    found.Add(record.questId);
            return found;
        }
    }
}
