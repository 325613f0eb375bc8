using Viruzurive.Core.Device;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Messages;

namespace Viruzurive.PlayerView.Messages.Comics;

public sealed class ComicsComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator comicsSpritesLocation => new("Metagame/Comics/Sprites/");
    public ComponentLocator comicsViewLocation => new("Metagame/UI/Prefabs/ComicsWidget");

    /// <summary>Draws the pages of a story that will soon be told, while the game goes on.</summary>
    public static void PreparePictures(World world, ComicsStoryParameters story)
    {
        foreach (ComicsPageParameters page in story.pages)
            world.resources.Prepare<Sprite>(SheetOf(new ComicsComponentsLocator().comicsSpritesLocation.path + page.spritePath));
    }

    /// <summary>The sheet with the page's picture. Each page has a sheet of its own.</summary>
    internal static string SheetOf(string spritePath) => spritePath[..spritePath.LastIndexOf('/')];
}

/// <summary>Loads the stories and the parts that show them. Later sections reuse those of an earlier one.</summary>
public sealed class ComicsLoadingOperation(IGameServicesProvider servicesProvider, GameData gameData, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly ComicsComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        if (servicesProvider.Get<IComicsRepository>() is null)
            Build();
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    private void Build()
    {
        IComicsConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<IComicsConfig>("")
            ?? throw new InvalidOperationException("The stories have not been read.");
        ComponentLocator sprites = componentsLocator.comicsSpritesLocation,
            viewLocation = componentsLocator.comicsViewLocation;
        servicesProvider.Register(
            new ComicsRepositoryCreator(config, servicesProvider.Get<IComicsStorage>() ?? new NoComicsStorage(), sprites.path).Create(),
            gameData
        );
        ComicsModel model = new(
            servicesProvider.Require<IInterpreter>(),
            servicesProvider.Require<IAssetsProvider>(sprites.bundle),
            World.current.resources
        );
        ComicsController controller = new(
            model,
            new EngineTimeProvider(World.current.time),
            servicesProvider.Require<IAudioPlayer>(),
            servicesProvider.Get<IDeviceSleepLogic>()
        );
        servicesProvider.Register<IComicsControllerProvider>(
            new ComicsControllerProvider(
                controller,
                servicesProvider.Require<IAssetsProvider>(viewLocation.bundle),
                viewLocation.path,
                servicesProvider.Require<Transform>(SubsystemIdentity.UI_MANAGER)
            ),
            gameData
        );
    }

    /// <summary>Storage for the first story, which is told before the profile is loaded.</summary>
    private sealed class NoComicsStorage : IComicsStorage
    {
        public bool IsComicsUnlocked(string comicsId) => false;

        public void SetComicsUnlocked(string comicsId) { }
    }
}
