/*
 * Turns the spell and modifier configurations into lookups from which hero commands can be built.
 * Each loader copies its records into an array and wraps it in a config object. Spells are
 * addressed by their index, modifiers by name. The two meet in GetCommandOperationsAt, which asks
 * the modifiers for the factor of each operation record and gives both to the operation's builder.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Texts;

namespace Viruzurive.Player.Heroes.Commands;

/// <summary>The spells of the battles, by their place in the list.</summary>
public interface IHeroCommandsConfig
{
    int commandsTotal { get; }
    bool IsValidCommandAt(int index);
    string GetCommandIdAt(int index);
    string GetIconResourceNameAt(int index);
    string GetCommandNameIdAt(int index);
    string GetCommandDescriptionIdAt(int index);
    SpellSrc.SpellType GetSpellTypeAt(int index);

    /// <returns>The spell's operations, as new objects at each call.</returns>
    IHeroSpellOperation[] GetCommandOperationsAt(int index, IHeroCommandsModsConfig mods);
    int GetFire(int index);
    int GetAir(int index);
    int GetEarth(int index);
    int GetWater(int index);
}

public sealed class HeroCommandsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<SpellsConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    /// <summary>
    /// The spells are taken from the result of Validate, so the indexes of the config follow the
    /// list that it returns.
    /// </summary>
    protected override IConfig CreateConfig(SpellsConfig parameters) => new HeroCommandsConfig([.. parameters.Validate().spells]);

    /// <summary>
    /// These keys must be formed like those of GetCommandNameIdAt and GetCommandDescriptionIdAt, or
    /// the listed texts differ from the requested ones. Empty ids are left out, since the prefix
    /// alone names no text.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(SpellsConfig parameters) =>
        parameters
            .spells.SelectMany(spell => new[] { spell.loc_id, spell.loc_desc_id })
            .Where(id => id.Length > 0)
            .Select(id => "skill/" + id);

    public sealed class HeroCommandsConfig(SpellSrc[] spells) : BaseConfig(remoteConfigLoader: null), IHeroCommandsConfig
    {
        /// <summary>
        /// Counts the empty places too, so a loop up to this number has to ask IsValidCommandAt at
        /// each index.
        /// </summary>
        public int commandsTotal => spells.Length;

        /// <summary>
        /// The other getters read the entry without a check and throw where it is null, so this has
        /// to be asked first.
        /// </summary>
        public bool IsValidCommandAt(int index) => spells[index] is not null;

        public string GetCommandIdAt(int index) => spells[index].id;

        public string GetIconResourceNameAt(int index) => spells[index].icon.LastPathElement();

        public string GetCommandNameIdAt(int index) => "skill/" + spells[index].loc_id;

        public string GetCommandDescriptionIdAt(int index) => "skill/" + spells[index].loc_desc_id;

        public SpellSrc.SpellType GetSpellTypeAt(int index) => spells[index].spell_type;

        public int GetFire(int index) => spells[index].fire;

        public int GetAir(int index) => spells[index].air;

        public int GetEarth(int index) => spells[index].earth;

        public int GetWater(int index) => spells[index].water;

        /// <summary>
        /// A new builder for each record keeps the operations apart. As they are new objects,
        /// upgrading one later leaves the configuration as it was.
        /// </summary>
        public IHeroSpellOperation[] GetCommandOperationsAt(int index, IHeroCommandsModsConfig mods) =>
            [
                .. spells[index]
                    .operations.Select(record =>
                        new HeroSpellOperation.Builder()
                            .WithSpellOperation(record)
                            .WithSpellOperationMod(mods.GetOperationMod(record.mod))
                            .Build()
                    ),
            ];
    }
}

public interface IHeroCommandsModsConfig
{
    /// <returns>The factor for an operation's amount; 1 for a name that isn't listed.</returns>
    float GetOperationMod(string modName);
}

public sealed class HeroCommandsModsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<SpellModsConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(SpellModsConfig parameters) => new HeroCommandsModsConfig([.. parameters.spellMods]);

    public sealed class HeroCommandsModsConfig(SpellModsConfig.SpellMod[] mods)
        : BaseConfig(remoteConfigLoader: null),
            IHeroCommandsModsConfig
    {
        /// <summary>
        /// The names are compared with case, and the first match wins if a name is listed twice. A
        /// listed factor of 0 stays 0, as only a missing entry gives 1.
        /// </summary>
        public float GetOperationMod(string modName) => Array.Find(mods, mod => mod.spellMod == modName)?.value ?? 1;
    }
}
