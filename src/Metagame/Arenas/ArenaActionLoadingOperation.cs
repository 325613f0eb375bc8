/*
 * Assembles the arena's hall for the town: the modes, the hall itself, the gladiators, and a
 * controller for the end of each event. It takes the events and the gladiators' unlocker from the
 * services that ArenaModeEventsRepositoryLoadingOperation registers, so that operation has to run
 * before this one. Models are built first, then the controllers that use them, and ArenaController
 * ties them together at last. What is registered here goes under GameData.CityBuilder, while the
 * events lie under GameData.Common.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Metagame.Arenas.Gladiators;
using Viruzurive.Metagame.Arenas.Hall;
using Viruzurive.Metagame.Arenas.Window;
using Viruzurive.Metagame.BattleSetup.RegimeEnd;
using Viruzurive.Metagame.City.Actions;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Arenas.Gladiators;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Rewards;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Messages.Reminders;

namespace Viruzurive.Metagame.Arenas;

/// <summary>Builds the arena anew for each visit to the town; what lasts lies in the profile.</summary>
public sealed class ArenaActionLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IArenaModeEventsRepository events = Get<IArenaModeEventsRepository>();
        // One repository of modes serves both the mode's model and the hall's model, so both work
        // on the same object.
        ArenaModesRepository modes = new(Get<IConfigsRepository>(), Get<IRewardBuilder>(), Get<IRewardInfoBuilder>());
        ArenaModeModel mode = new(
            Get<IAnalyticsTracker>(),
            Get<IInfoWidget>(),
            Get<IMessageDialog>(),
            modes,
            Get<IInGamePaymentTransaction>(),
            Get<IClock>()
        );
        Register(mode);
        ArenaModel hall = new(modes, events);
        Register(hall);
        // Has to come before the ArenaController, which takes the gladiators' controller as an
        // argument. The call also registers the gladiators' own services.
        GladiatorController gladiators = LoadGladiators();
        // The spread runs EndOf at once for each event in the repository: with five events, five
        // end controllers are built here. An event added to the repository later would get none
        // from this list.
        Register(
            new ArenaController(
                new ArenaViewLoader(new("Metagame/UI/Widgets/ArenaWidget"), servicesProvider),
                hall,
                new ArenaModeController(new ArenaModeViewLoader(new("Metagame/UI/Dialogs/ArenaModeDialog"), servicesProvider), mode),
                gladiators,
                [.. events.AllEvents.Select(EndOf)],
                servicesProvider.AddMarkerToHouse(CityBuilderAction.Arena, "ArenaMarker"),
                Get<IAudioPlayer>(),
                Get<IMessageDialog>(),
                Get<IInterpreter>()
            )
        );
        Get<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    /// <summary>
    /// Builds the gladiators' part and returns its controller for the hall. Model, controller and
    /// free bet notification are registered along the way, and all three work on the same model.
    /// </summary>
    private GladiatorController LoadGladiators()
    {
        GladiatorModel model = new(
            Get<IConfigsRepository>().GetConfig<IGladiatorConfig>("")!,
            Get<IGladiatorStorage>(),
            Get<ICurrencyRepository>(),
            Get<IRandom<int>>(),
            Get<IClock>(),
            Get<IConfigsRepository>().GetConfig<IGameConfig>("")!,
            Get<IPreferences>()
        );
        // The unlocker is not made here: it was registered with the events, and had its access
        // unlocked there if the arena was built. Reminders and the free bet notification get this
        // same object.
        GladiatorAccessUnlocker unlocker = Get<GladiatorAccessUnlocker>();
        Register(model);
        // Reminders are optional. Get may give null where there is no notification factory, and
        // then both are left out while the rest is loaded as usual.
        if (servicesProvider.Get<INotificationFactory>() is { } reminders)
            servicesProvider.AddReminders(
                GameData.CityBuilder,
                reminders.CreateGladiatorAvailableNotification(model, unlocker),
                reminders.CreateGladiatorReadyNotification(model, unlocker)
            );
        GladiatorController controller = new(
            new GladiatorViewLoader(new("Metagame/UI/Widgets/GladiatorWidget"), servicesProvider),
            model,
            servicesProvider
        );
        Register(controller);
        Register(
            new GladiatorFreeBetNotification(
                model,
                unlocker,
                Get<IGladiatorStorage>(),
                Get<IMessageDialog>(),
                Get<IClock>(),
                Get<NewsQueue>()
            )
        );
        return controller;
    }

    /// <summary>
    /// Pairs one event's end model with the shared view provider, sounds and dialogs. It is passed
    /// to Select as a method, so it runs once for each event.
    /// </summary>
    private BattleRegimeEndController EndOf(IArenaEventAccessProvider provider) =>
        new(
            ArenaModeEndModel.Of(provider, servicesProvider),
            Get<IBattleRegimeEndViewProvider>(),
            Get<IAudioPlayer>(),
            Get<IMessageDialog>(),
            Get<IWidgetsStatusProvider>()
        );

    private T Get<T>()
        where T : class => servicesProvider.Require<T>();

    /// <summary>
    /// Everything that goes through this helper shares one scope, the town's. A service that must
    /// be found outside the town does not belong here.
    /// </summary>
    private void Register<T>(T service)
        where T : class => servicesProvider.Register(service, GameData.CityBuilder);
}
