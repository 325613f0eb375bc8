using Viruzurive.Common.Content;

namespace Viruzurive.Player.Heroes.Equipment.Skins;

public sealed record HeroSkinParametersConfig(HeroSkinParametersConfig.Record[] records)
{
    /// <summary>How a coat is earned.</summary>
    /// <param name="loc_id">The key of the text about the skin in its window.</param>
    /// <param name="custom_unlock_id">The key of a special text for the task; empty for the usual text.</param>
    /// <param name="task_id">The type of the task by which the skin is earned. <c>HeroSkinTaskFactory</c> has all types.</param>
    /// <param name="number">How often the player has to do the task.</param>
    /// <param name="wave_type">The mode in which the task's waves are fought: tower, survival, onevsone or draft.</param>
    /// <param name="custom">
    /// A further parameter that some types of task need: a number, a pack, or a building and its grade, such as Tavern_2.
    /// </param>
    /// <param name="gold">The price in gold for getting the skin at once; 0 if it isn't for sale.</param>
    /// <param name="same_spells">Whether the skin changes only the hero's looks, and not his spells.</param>
    public sealed record Record(
        [IdOf<Kind.Hero>] string reward,
        string loc_id,
        string task_id,
        string custom_unlock_id = "",
        int number = 1,
        [IdOf<Kind.Hero>] string param_hero = "",
        string param_race = "",
        string param_kindred = "",
        string wave_type = "",
        string custom = "",
        int gold = 0,
        bool same_spells = true
    );
}

public interface IHeroSkinConfig : IConfig
{
    IEnumerable<HeroSkinParametersConfig.Record> records { get; }
}

public sealed class HeroSkinConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<HeroSkinParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(HeroSkinParametersConfig parameters) => new HeroSkinConfig([.. parameters.records]);

    protected override IEnumerable<string> ListTextKeys(HeroSkinParametersConfig parameters) =>
        parameters
            .records.SelectMany(record =>
                new[] { record.loc_id, record.custom_unlock_id, record.task_id == "BuyShopPack" ? $"packs/{record.custom}" : "" }
            )
            .Where(key => key.Length > 0);

    public sealed class HeroSkinConfig(HeroSkinParametersConfig.Record[] records) : BaseConfig(remoteConfigLoader: null), IHeroSkinConfig
    {
        public IEnumerable<HeroSkinParametersConfig.Record> records { get; } = records;
    }
}
