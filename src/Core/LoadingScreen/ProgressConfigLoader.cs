/*
 * Turns the parameters of the loading screen into a config that is read by index. CreateConfig
 * wraps them in ProgressInfoConfig and refuses an empty list, while ListTextKeys names the texts
 * that they use.
 */
namespace Viruzurive.Core.LoadingScreen;

public interface IProgressInfoConfig : IConfig
{
    int totalElements { get; }
    string GetSpritePathForIndex(int index);
    string GetHeaderIdForIndex(int index);
    string[] GetDescriptionIdsForIndex(int index);
}

public sealed class ProgressConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<ProgressInfoParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    /// <summary>
    /// Whoever gets a config can count on at least one entry, because an empty list ends in the
    /// exception.
    /// </summary>
    protected override IConfig CreateConfig(ProgressInfoParametersConfig parameters) =>
        parameters.infos.Length > 0
            ? new ProgressInfoConfig(parameters)
            : throw new ContentException("infos is empty: there is nothing to show.");

    /// <summary>
    /// Each entry gives its header first and then its descriptions: header h with descriptions a
    /// and b gives h, a, b.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(ProgressInfoParametersConfig parameters) =>
        parameters.infos.SelectMany(info => info.descriptionLocalizedId.Prepend(info.headerLocalizedId));

    /// <summary>
    /// Reads straight from the parameters without copying them, the description arrays included, so
    /// callers mustn't change what they get. An index outside the list throws.
    /// </summary>
    public sealed class ProgressInfoConfig(ProgressInfoParametersConfig source) : BaseConfig(remoteConfigLoader: null), IProgressInfoConfig
    {
        public int totalElements => source.infos.Length;

        public string GetSpritePathForIndex(int index) => source.infos[index].spritePath;

        public string GetHeaderIdForIndex(int index) => source.infos[index].headerLocalizedId;

        public string[] GetDescriptionIdsForIndex(int index) => source.infos[index].descriptionLocalizedId;
    }
}
