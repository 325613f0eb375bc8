/*
 * Registers the help as a service while the game loads, and opens its window on demand.
 * GameGuideLoadingOperation gives GameGuide its config and a loader that knows the template's
 * path, and then moves the loading progress on.
 */
namespace Viruzurive.PlayerView.Messages.Guide;

/// <summary>The game's help. Its window is created when the player first opens it.</summary>
public sealed class GameGuide(IHelpConfig config, ViewLoader<GameGuideView> viewLoader) : ObjectUnderProfiler, IGameGuide
{
    private readonly KeptView<GameGuideView> window = new(viewLoader.LoadView);

    public void Show() =>
        window.Use(shown =>
        {
            // Filling anew at each Show brings back the first section with everything folded in.
            shown.FillWith(config.sections);
            shown.Open();
        });
}

public sealed class GameGuideLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IHelpConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<IHelpConfig>("")!;
        servicesProvider.Register<IGameGuide>(
            new GameGuide(config, new(new(GameGuideViewTemplate.Path), servicesProvider, GameData.Metagame)),
            GameData.Metagame
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
