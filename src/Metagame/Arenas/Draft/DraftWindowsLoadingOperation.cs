/*
 * Two loading operations each make one window of the draft together with the controller that
 * drives it. Perform makes the view first, because the controller takes it, and requires the rest
 * from the services provider, so the model and the DraftRun must be registered before it runs.
 * View and controller are both registered under GameData.Battle and so share one lifetime.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Arenas.Draft;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.Arenas.Draft;

/// <summary>Loads the window in which the team is chosen.</summary>
public sealed class ChooseHeroLoadingOperation(IGameServicesProvider servicesProvider, string eventId) : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        ChooseHeroView view = servicesProvider.MakeWindow<ChooseHeroView>("Metagame/UI/Dialogs/ChooseHeroDialog");
        // The cards and the greatest health are both taken from draftedHeroes, so the health shown
        // belongs to the hero shown.
        ColliseumInjection injection = servicesProvider.Require<ColliseumInjection>();
        servicesProvider.Register(
            new ChooseHeroController(
                view,
                servicesProvider.Require<ChooseHeroModel>(),
                servicesProvider.Require<DraftRun>(),
                injection.draftedHeroes,
                new MaxHeroesHealthProvider(injection.draftedHeroes, servicesProvider.Require<HeroPropertiesHelper>()),
                servicesProvider.Require<IHeroInfoDisplay>(),
                servicesProvider.ConfigOf(eventId),
                servicesProvider.Require<IInfoWidget>()
            ),
            GameData.Battle
        );
        // The whole work is done in the enumerator's first step; this hands control back once
        // before the operation ends.
        yield return null;
    }
}

/// <summary>Loads the window in which a passive is chosen.</summary>
public sealed class ChoosePassiveLoadingOperation(IGameServicesProvider servicesProvider, string eventId)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        ChoosePassiveView view = servicesProvider.MakeWindow<ChoosePassiveView>("Metagame/UI/Dialogs/ChoosePassiveDialog");
        servicesProvider.Register(
            new ChoosePassiveController(
                view,
                servicesProvider.Require<ChoosePassiveModel>(),
                servicesProvider.Require<DraftRun>(),
                servicesProvider.Require<IColliseumPassivesRepository>(),
                servicesProvider.ConfigOf(eventId),
                servicesProvider.Require<IInfoWidget>()
            ),
            GameData.Battle
        );
        yield return null;
    }
}

file static class DraftWindows
{
    /// <summary>Makes a window that is dropped when the battle ends.</summary>
    public static TView MakeWindow<TView>(this IGameServicesProvider services, string path)
        where TView : Widget
    {
        TView view = services.Require<Transform>(SubsystemIdentity.UI_MANAGER).MakeView<TView>(path);
        services.Register(view, GameData.Battle);
        return view;
    }

    /// <summary>
    /// The id must belong to an event of the Colliseum config. Each ! merely asserts that a value
    /// is there and checks nothing at run time.
    /// </summary>
    public static IColliseumEventConfig ConfigOf(this IGameServicesProvider services, string eventId) =>
        services.Require<IConfigsRepository>().GetConfig<IColliseumConfig>(nameof(ArenaMode.Colliseum))!.GetEventBy(eventId)!;
}
