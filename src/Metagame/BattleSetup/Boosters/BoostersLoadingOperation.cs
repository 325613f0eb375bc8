/*
 * Builds the boosters' services while the game loads. Each configured booster becomes an entry in
 * the repository, with its icon; where payments are available, a model and a controller are built
 * on that repository. What it registers goes under GameData.Warmode.
 */
using Viruzurive.Core.Device;
using Viruzurive.Engine.Frames;
using Viruzurive.Player.Boosters;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Metagame.BattleSetup.Boosters;

public sealed class BoostersLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private static readonly ComponentLocator viewLocation = new("Metagame/UI/Widgets/BoostersWidget");

    public override IEnumerator Perform()
    {
        IBoostersConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<IBoostersConfig>("")!;
        BoostersRepository repository = new();
        // Keeps the config's order, because the model uses one index both for the repository and
        // for the player's stored unlocks and purchases.
        for (int i = 0; i < config.boostersTotal; i++)
        {
            IBoosterConfig booster = config.GetBoosterConfigAt(i);
            // An iconName of "shield", for example, is looked up as "icon/shield/large".
            repository.AddBoosterInfo(
                new Booster(booster, new SpriteBoosterIconResource(World.current.Picture($"icon/{booster.iconName}/large")))
            );
        }
        // Registered even without payments, so a battle that goes on can still look its boosters
        // up.
        servicesProvider.Register(repository, GameData.Warmode);
        // Boosters are only sold before a battle. One that goes on has its boosters already, and there are no payments then.
        if (servicesProvider.Get<IInGamePaymentTransaction>() is { } payments)
        {
            BoostersModel model = new(
                repository,
                Get<ICurrencyRepository>(),
                payments,
                Get<IBoostersStorage>(),
                Get<ITutorialStorage>(),
                Get<IWarmodeStorage>(),
                Get<ICityLevelProvider>(),
                Get<IInterpreter>(),
                Get<IAudioPlayer>(),
                Get<IAnalyticsTracker>()
            );
            // Called at every such loading; the model itself skips it once the player has seen the
            // window.
            model.ResetLessons();
            servicesProvider.Register(
                new BoostersController(new BoostersViewLoader(viewLocation, servicesProvider), model),
                GameData.Warmode
            );
            servicesProvider.Register(model, GameData.Warmode);
        }
        // Counted whether or not the model was built, so the loading bar moves on equally in both
        // cases.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    private T Get<T>()
        where T : class => servicesProvider.Require<T>();
}
