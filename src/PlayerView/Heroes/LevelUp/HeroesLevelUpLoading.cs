/*
 * Puts the level-up dialog together while the game loads, and starts it as an automatic event in
 * the town. The loading operation builds the model and the controller and registers the controller
 * for the metagame. The event then calls that controller and counts as shown once OnHeroesUpgraded
 * is raised.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Statistics;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Heroes.LevelUp;

public sealed class HeroesLevelUpViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly HeroesComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        // The constructor already looks for a waiting hero and may store a pair of gifts for him,
        // so the heroes and their storage must be ready before this step.
        HeroesLevelUpModel model = new(
            servicesProvider.Require<IHeroesRepository>(),
            servicesProvider.Require<IHeroesStorage>(),
            servicesProvider.Require<HeroPropertiesHelper>(),
            servicesProvider.Require<IInterpreter>(),
            servicesProvider.Require<IHeroesStatistics>(),
            servicesProvider.Require<IRandom<float>>()
        );
        HeroesLevelUpController controller = new(
            model,
            new HeroesLevelUpViewLoader(componentsLocator.levelUpViewPrefabLocation, servicesProvider)
        );
        controller.SetAudioPlayer(servicesProvider.Require<IAudioPlayer>());
        servicesProvider.Register(controller, GameData.Metagame);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}

/// <summary>Offers the levels that heroes have won in battles when the player returns to the town.</summary>
public sealed class HeroesLevelUpAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IHeroesLevelUpController heroesLevelUpController)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        // Subscribing comes first because the controller raises the event within ReturnToMetagame
        // when no hero waits.
        heroesLevelUpController.OnHeroesUpgraded += OnEventShown;
        heroesLevelUpController.ReturnToMetagame();
    }

    /// <summary>
    /// Left in place, the handler would also answer to level-ups that this event didn't start.
    /// </summary>
    protected override void ReleaseEvent() => heroesLevelUpController.OnHeroesUpgraded -= OnEventShown;
}
