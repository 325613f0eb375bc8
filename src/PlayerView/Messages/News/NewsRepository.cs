/*
 * Joins each configured news entry with its translated texts, its sprite and its stored read flag,
 * and hands it out by its position in the list. NewsLoadingOperation sets this up: it registers
 * the icons, fetches the INewsConfig and registers the repository under GameData.Metagame. The
 * repository caches nothing, so counts and flags follow INewsStorage at each request. An INewInfo
 * taken before OpenNew, however, keeps its old unread flag and has to be fetched again.
 */
using Viruzurive.Core.Device;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Messages;

namespace Viruzurive.PlayerView.Messages.News;

/// <summary>The news that the town's obelisk shows.</summary>
public interface INewsRepository
{
    int newsTotal { get; }
    int unreadNewsTotal { get; }
    INewInfo GetNewInfo(int newIndex);
    void OpenNew(int newIndex);
}

public interface INewInfo
{
    string id { get; }

    /// <summary>The picture of the news; none for news without one.</summary>
    Sprite? icon { get; }
    string title { get; }
    string description { get; }
    bool unread { get; }
}

public sealed class NewsRepository(
    INewsConfig config,
    ISpritesSheet icons,
    IInterpreter interpreter,
    IUrlOpener urlOpener,
    INewsStorage newsStorage,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, INewsRepository
{
    public int newsTotal => config.news.Count;
    /// <summary>
    /// Asks the storage about each entry at every read. Entries are told apart by id alone, so two
    /// with the same id would be read or unread together.
    /// </summary>
    public int unreadNewsTotal => config.news.Count(item => !newsStorage.GetNewWatched(item.id));

    public INewInfo GetNewInfo(int newIndex)
    {
        NewParameters item = config.news[newIndex];
        // The sprite is looked up by the id in invariant lower case, so news "Fair" needs a sprite
        // "fair". The storage gets the id unchanged.
        return new NewInfo(
            item.id,
            icons.GetSpriteBy(item.id.ToLowerInvariant()),
            interpreter.Translate(item.titleId),
            interpreter.Translate(item.descriptionId),
            !newsStorage.GetNewWatched(item.id)
        );
    }

    /// <summary>Opens the web page of the news. News without one is read here, and counts as read once it has been touched.</summary>
    public void OpenNew(int newIndex)
    {
        NewParameters item = config.news[newIndex];
        // An empty url skips the opening and goes straight on to the read flag. Otherwise a
        // failure of either call shows the message and returns early, so the news stays unread and
        // can be tried again.
        if (item.url.Length > 0 && (!urlOpener.CanOpenUrl(item.url) || !urlOpener.OpenUrl(item.url)))
        {
            messageDialog.ShowMessageId("news/ID_CANNOT_OPEN_NEW", null);
            return;
        }
        newsStorage.SetNewWatched(item.id, true);
    }

    private sealed record NewInfo(string id, Sprite? icon, string title, string description, bool unread) : INewInfo;
}

public interface INewsConfig : IConfig
{
    IReadOnlyList<NewParameters> news { get; }
}

public sealed record NewsParametersConfig
{
    public NewParameters[] news { get; init; } = [];
}

public sealed record NewParameters
{
    public required string id { get; init; }
    public required string titleId { get; init; }
    public required string descriptionId { get; init; }
    public string url { get; init; } = "";
}

public sealed class NewsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<NewsParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(NewsParametersConfig parameters) => new NewsConfig(parameters.news);

    /// <summary>
    /// Gives two keys for each entry, title before description: 3 news make 6 keys.
    /// </summary>
    protected override IEnumerable<string> ListTextKeys(NewsParametersConfig parameters) =>
        parameters.news.SelectMany(item => (string[])[item.titleId, item.descriptionId]);

    private sealed class NewsConfig(IReadOnlyList<NewParameters> news) : BaseConfig(remoteConfigLoader: null), INewsConfig
    {
        public IReadOnlyList<NewParameters> news { get; } = news;
    }
}

public sealed class NewsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    private static readonly ComponentLocator iconsLocation = new("Metagame/Sprites/News");

    public override IEnumerator Perform()
    {
        SpritesSheet icons = new(servicesProvider.Require<IAssetsProvider>(iconsLocation.bundle).LoadAllAssets<Sprite>(iconsLocation.path));
        servicesProvider.Register(icons, SubsystemIdentity.RELEASABLE, GameData.Metagame);
        // The news config has to be loaded by now, since the "!" checks nothing at run time.
        servicesProvider.Register<INewsRepository>(
            new NewsRepository(
                servicesProvider.Require<IConfigsRepository>().GetConfig<INewsConfig>("")!,
                icons,
                servicesProvider.Require<IInterpreter>(),
                servicesProvider.Require<IUrlOpener>(),
                servicesProvider.Require<INewsStorage>(),
                servicesProvider.Require<IMessageDialog>()
            ),
            GameData.Metagame
        );
        // Progress grows only after both registrations, so the indicator doesn't run ahead of the
        // work.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
