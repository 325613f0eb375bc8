using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Player.SpellBook;

/// <summary>What the levels of the book's spells bring and cost.</summary>
public interface ISpellBookRepository : IConfig
{
    /// <returns>0 when there is no such level.</returns>
    int GetSpellUpgradeValue(string spellId, int level);
    string GetSpellUpgradeCost(string spellId, int level);
    int GetMaximumLevel(string spellId);
    string GetSpellRequirements(string id);
}

public sealed class SpellBookConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<SpellBookConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(SpellBookConfig parameters) => new SpellBookRepository(parameters.upgrades);

    public sealed class SpellBookRepository(IEnumerable<SpellBookConfig.Upgrade> upgrades)
        : BaseConfig(remoteConfigLoader: null),
            ISpellBookRepository
    {
        private readonly SpellBookConfig.Upgrade[] upgrades = [.. upgrades];

        /// <summary>
        /// The value of a level. The profile may hold a higher level than the configuration has; then the last one counts.
        /// </summary>
        public int GetSpellUpgradeValue(string spellId, int level) =>
            Find(spellId)?.levels.LastOrDefault(record => record.level <= level)?.value ?? 0;

        public string GetSpellUpgradeCost(string spellId, int level) => FindRecord(spellId, level)?.cost ?? "";

        public int GetMaximumLevel(string spellId) => Find(spellId)?.levels is [.., var last] ? last.level : 0;

        public string GetSpellRequirements(string id) => Find(id)?.required ?? "";

        private SpellBookConfig.Record? FindRecord(string spellId, int level) =>
            Find(spellId)?.levels.FirstOrDefault(record => record.level == level);

        private SpellBookConfig.Upgrade? Find(string spellId) =>
            Array.Find(upgrades, upgrade => upgrade.spellId == spellId.ToUpperInvariant());
    }
}
