/*
 * Prepares a battle in two phases and then sets it going. StepsFor lists the loading operations,
 * which DataLoader receives through GetDataLoadingOperations, and StartStepsFor lists the actions
 * that DoPostLoadDataActions runs after them. Both tables are built from the same battleConfig, so
 * the level that is loaded and the injection that is started belong together. Overlays and
 * StartHeroesSounds are static because other starters reuse them.
 */
using Viruzurive.BattleScene.Audio;
using Viruzurive.BattleScene.Pause;
using Viruzurive.Core.Device;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.BattleSetup.Revival;
using Viruzurive.Metagame.Lessons.Loading;
using Viruzurive.Metagame.Warmode.Tips;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Rating;
using Viruzurive.PlayerView.SpellBook;

namespace Viruzurive.Game.Start.Starters;

public class BattleStarter(IGameServicesProvider servicesProvider, IBattleConfig battleConfig, float progressFactor)
    : DataLoader(servicesProvider, progressFactor)
{
    /// <summary>The windows that can be opened over every battle.</summary>
    internal static readonly LoadingStep[] Overlays =
    [
        new(0, static (services, share) => new PauseLoadingOperation(services, share)),
        new(.01f, static (services, share) => new SpellBookInfoLoadingOperation(services, GameData.Battle, share)),
        new(.05f, static (services, share) => new SpellBookLoadingOperation(services, GameData.Battle, share)),
    ];

    /// <summary>
    /// A new array is built on each call, because the BattleLoadingOperation row captures
    /// battleConfig. That row has a share of 1 against .0601 for the others together, so battle
    /// loading carries nearly the whole progress.
    /// </summary>
    internal static LoadingStep[] StepsFor(IBattleConfig battleConfig) =>
        [
            .. Overlays,
            new(0, static (services, share) => new ChooseHeroToReviveLoadingOperation(services, share)),
            new(.0001f, static (services, share) => new WarmodeTipsLoadingOperation(services, share)),
            new(1, (services, share) => new BattleLoadingOperation(services, battleConfig, share)) { isFixed = true },
            new(0, static (services, share) => new BattleAdsBannerLoadingOperation(services, share)),
            new(0, static (services, share) => new TutorialLoadingOperation(services, GameData.Battle, share)),
        ];

    /// <summary>
    /// The order matters: the health provider is suspended and the tutorial activated before
    /// StartGame, and the injection's Activate comes last. Steps with ?. are skipped when their
    /// service isn't registered.
    /// </summary>
    internal static StartStep[] StartStepsFor(IBattleConfig battleConfig) =>
        [
            new(static services => services.Get<HeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER)?.Suspend()),
            new(static services => services.Get<ITutorial>()?.Activate()),
            new(_ => battleConfig.battleInjection.StartGame()),
            new(StartHeroesSounds),
            new(static services => services.Get<IRateMeRewardCongratulation>()?.EnableAnimations(false)),
            new(_ => battleConfig.battleInjection.Activate()),
        ];

    /// <summary>Loads the heroes' voices. The battle doesn't wait for them: each is heard as soon as it is there.</summary>
    internal static void StartHeroesSounds(IGameServicesProvider services)
    {
        // Without a sounds loader nothing happens. With one, ICoroutineStarter must be registered
        // and RunningLevel.config must be set, since the ! adds no check at run time.
        if (services.Get<IBattleSoundsLoader>() is { } loader)
            services.Require<ICoroutineStarter>().StartCoroutine(loader.LoadHeroesSounds(RunningLevel.config!), null);
    }

    protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(
        IGameServicesProvider servicesProvider,
        float progressFactor
    ) => StepsFor(battleConfig).Create(servicesProvider, progressFactor);

    protected override void DoPostLoadDataActions(IGameServicesProvider provider) => StartStepsFor(battleConfig).Run(provider);
}
