/*
 * Builds the controller that replays talks. Create starts a chain of callbacks: LoadChapter reads
 * the provinces of one chapter, stores them and calls itself for the next, and after the last one
 * LoadTalks loads the speech config and puts the controller together. The controller is registered
 * as a service before the caller receives it, so the callback can already rely on the
 * registration. Without the speech config nothing is registered.
 */
using System.Globalization;
using Viruzurive.BattleScene.Speech;
using Viruzurive.Engine.Frames;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.PlayerView.Messages.Talks;

public interface IScenarioViewControllerCreator
{
    /// <param name="onCreated">The argument is none when the talks can't be read.</param>
    void Create(Action<IScenarioViewController?> onCreated);
}

/// <summary>Reads the provinces of all chapters one after another, and then their talks.</summary>
public sealed class ScenarioViewControllerCreator(IGameServicesProvider servicesProvider)
    : ObjectUnderProfiler,
        IScenarioViewControllerCreator
{
    private readonly IChaptersProvider chaptersProvider = servicesProvider.Require<IChaptersProvider>();

    public void Create(Action<IScenarioViewController?> onCreated) => LoadChapter(0, [], onCreated);

    // A chapter whose provinces can't be read has nothing to tell.
    private void LoadChapter(int index, Dictionary<(int, string), IProvincesConfig> configs, Action<IScenarioViewController?> onCreated)
    {
        // Reached only after the callback of the last chapter, so the dictionary is complete here.
        // With no chapters at all it is reached at once, with an empty one.
        if (index == chaptersProvider.chaptersTotal)
        {
            LoadTalks(configs, onCreated);
            return;
        }
        // The paths count chapters from one, the dictionary from zero: index 0 reads the config
        // numbered 1 and stores it under 0.
        string path = string.Format(CultureInfo.InvariantCulture, ProvincesConfigLoader.ConfigPath, index + 1);
        new ProvincesConfigLoader(
            path,
            servicesProvider.Require<IAssetsProvider>(new ComponentLocator(path).bundle),
            remoteConfigLoader: null
        ).Load(
            (config, _) =>
            {
                if (config is IProvincesConfig provinces)
                    configs.Add((index, chaptersProvider.GetChapterNameId(index)), provinces);
                // Stands outside the condition so that an unreadable chapter doesn't end the
                // chain, which would leave onCreated uncalled. The chapter is left out, and the
                // later ones keep their own ids: if 1 fails, 0 and 2 remain.
                LoadChapter(index + 1, configs, onCreated);
            }
        );
    }

    private void LoadTalks(Dictionary<(int, string), IProvincesConfig> configs, Action<IScenarioViewController?> onCreated) =>
        World.current.resources.LoadLater<ScenarioSpeechConfig>(ScenarioSpeechConfigLoader.Location, request =>
        {
            if (request.result is not { } talks)
            {
                Log.Error("Cannot load scenario speech config.");
                onCreated(null);
                return;
            }
            ScenarioViewController controller = new(
                new ScenarioViewModel(configs),
                new(talks.dialogs),
                new ScenarioViewViewLoader(servicesProvider),
                servicesProvider.Require<IWarmodeStorage>(),
                servicesProvider.Require<IHeroesRepository>(),
                servicesProvider.Require<IConfigsRepository>().GetConfig<IEnemyArmiesConfig>("")!,
                World.current.resources.content
            );
            servicesProvider.Register<IScenarioViewController>(controller, GameData.Metagame);
            onCreated(controller);
        });
}
