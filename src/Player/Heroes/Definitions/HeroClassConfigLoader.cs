/*
 * Loads the hero classes and offers them by index, with their slots. The loader wraps the records
 * in a ClassConfig, whose icon names and weights the trait builder reads, while GetSlots supplies
 * what the class builder needs besides.
 */
using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Player.Heroes.Definitions;

public sealed record HeroClassParametersConfig(IReadOnlyList<HeroClassPropertiesSrc> heroClasses);

public interface IHeroClassesConfig : IHeroTraitsConfig
{
    int classesTotal { get; }
    string GetClassIdAt(int index);

    /// <returns>A new list each time, in the order of the slots.</returns>
    IInventorySlotsConfig[] GetSlots(int index);
}

public interface IInventorySlotsConfig
{
    InventorySlotId id { get; }
    int unlockLevel { get; }
}

public sealed class HeroClassConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<HeroClassParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(HeroClassParametersConfig parameters) => new ClassConfig(parameters.heroClasses);

    /// <summary>
    /// The kind must be the one that HeroClass passes to its base, or the listed keys won't match
    /// its nameId and descriptionId.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(HeroClassParametersConfig parameters) =>
        parameters.heroClasses.SelectMany(record => HeroTrait.ListTextKeys(record.id, "CLASS"));

    public sealed class ClassConfig(IReadOnlyList<HeroClassPropertiesSrc> classes)
        : HeroTraitsConfig<HeroClassPropertiesSrc>(classes),
            IHeroClassesConfig
    {
        public int classesTotal => records.Count;

        public string GetClassIdAt(int index) => records[index].id;

        /// <summary>
        /// HeroTrait's builder asks for this name to find the picture in a sprite sheet.
        /// </summary>
        public override string GetIconNameAt(int index) => records[index].iconSpriteName;

        public IInventorySlotsConfig[] GetSlots(int index) => [.. records[index].slots.Select(slot => new InventorySlotsConfig(slot))];
    }

    /// <summary>
    /// Reads through to the record at each access and keeps no copy, so only the array from
    /// GetSlots is new, not the data.
    /// </summary>
    public sealed class InventorySlotsConfig(InventorySlotProperties slot) : ObjectUnderProfiler, IInventorySlotsConfig
    {
        public InventorySlotId id => slot.id;
        public int unlockLevel => slot.unlockLevel;
    }
}
