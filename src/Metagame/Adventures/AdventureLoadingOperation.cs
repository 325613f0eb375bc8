/*
 * Builds the adventure objects, wires them together and registers them with the game's services in
 * one step of the loading sequence. Configs and shared services are fetched first, then the goal
 * provider and participant, the task on top of them, and finally the scheduler and the Adventure
 * that connects task and time. The order matters: listeners have to be subscribed before saved
 * leftovers are dropped and before the timer may start. Analytics and reminders hang on the
 * finished objects and only listen to them.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Metagame.Adventures.Goals;
using Viruzurive.Metagame.Adventures.Participants;
using Viruzurive.Player.Adventures;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Heroes.LevelUp;
using Viruzurive.PlayerView.Messages.Reminders;

namespace Viruzurive.Metagame.Adventures;

public sealed class AdventureLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IConfigsRepository configs = Get<IConfigsRepository>();
        IAdventuresGeneralConfig general = configs.GetConfig<IAdventuresGeneralConfig>("")!;
        IAdventuresTimeConfig times = configs.GetConfig<IAdventuresTimeConfig>("")!;
        IClock clock = Get<IClock>();
        // Asks for the provider under the war mode identity; healer and hero list below share this
        // one instance, so they work on the same health.
        IHeroesHealthProvider health = servicesProvider.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
        IHeroesRepository heroes = Get<IHeroesRepository>();
        IMessageDialog messages = Get<IMessageDialog>();
        IAudioPlayer audio = Get<IAudioPlayer>();

        // The selector and the heal analytics event must get this same healer, otherwise heals
        // made during the selection would not be reported.
        AdventureParticipantHealer healer = new(health, Get<IInGamePaymentTransaction>(), audio);
        AdventureParticipantStorage participantStorage = new(heroes, Get<IAdventureTaskStorage>());
        // Created before the participant, whose selector asks it for the current goal.
        AdventureTaskGoalProvider goalProvider = new(
            CreateGenerator(configs.GetConfig<IAdventuresTypesConfig>("")!),
            new AdventureTaskGoalSwitchPayment(general.adventureTaskSwitchPrice, Get<IInGamePaymentTransaction>()),
            Get<IAdventureTaskGoalStorage>()
        );
        // The lambda reads currentGoal whenever it is called, so it compares with the goal in
        // force at that moment. Once the player has switched to a goal with other restrictions, it
        // answers false for the old ones.
        AdventureParticipant participant = new(
            new AdventureParticipantSelector(new AdventureHeroesList(Get<IHeroesList>(), heroes, health), messages, healer, restrictions =>
                goalProvider.currentGoal?.restrictions == restrictions
            ),
            participantStorage,
            new AdventureRewardAppliedCongratulation(Get<IHeroesLevelUpController>(), messages, Get<IInterpreter>(), audio)
        );
        AdventureTask task = new(participant, goalProvider, Get<IAdventureTaskStorage>());
        // The events subscribe in their constructors, so they already listen when
        // DropWhatCannotEnd or the timer changes the task.
        AddAnalytics(
            new AdventureRerollAnalyticsEvent(task),
            new AdventureEndAnalyticsEvent(task),
            new AdventureHealAnalyticsEvent(healer)
        );

        IAdventureSchedulerStorage schedulerStorage = Get<IAdventureSchedulerStorage>();
        AdventureScheduler scheduler = new(clock, times, schedulerStorage);
        Adventure adventure = new(task, scheduler, new AdventureGameTimeSynchronizer(schedulerStorage, clock, times));
        // Has to come after Adventure is constructed: if something is dropped, OnFinished makes
        // Adventure stop the old phase and begin a pause. Without that listener the old end time
        // would stay in storage.
        task.DropWhatCannotEnd();
        // The constructor starts the timer at once when the city level suffices, so the adventure
        // is already listening to the scheduler and the task is already tidied up.
        AdventureModeActivator activator = new(general.modeUnlockCityLevel, Get<ICityLevelProvider>(), scheduler);
        Register(adventure);
        Register(task);
        Register(scheduler);
        Register(goalProvider);
        Register(participantStorage);
        Register(participant);
        Register(activator);
        AddReminders(clock, adventure, scheduler);
        Get<IProgressIndicator>().progress += progressFactor;
        // The work above runs in the first step of the enumerator; this yield only gives the
        // loader one turn before the end.
        yield return null;
    }

    private AdventureTaskGoalGenerator CreateGenerator(IAdventuresTypesConfig types)
    {
        // One history is shared by the type and text configurators, so that they read and write
        // the same local record.
        AdventuresModeLocalStorage history = new(Get<IPreferences>());
        IRandom<int> random = Get<IRandom<int>>();
        return new(
            Get<IInterpreter>(),
            new AdventureParticipantRestrictionsBuilder(types, Get<IInterpreter>()),
            [
                new AdventureTypeConfigurator(types, Get<IRandom<float>>(), history),
                new AdventureChapterConfigurator(Get<IWarmodeChaptersStorage>()),
                new AdventureRewardConfigurator(types, random),
                new AdventureDurationConfigurator(types),
                new AdventureTextConfigurator(
                    new AdventureStaticTextSelector(types, history, random),
                    new AdventureStaticTextParamsSelector(types, history, random)
                ),
            ]
        );
    }

    private void AddAnalytics(params AdventureAnalyticsEvent[] events)
    {
        AdventureAnalyticsTracker tracker = new(Get<IAnalyticsTracker>());
        Register(tracker);
        foreach (AdventureAnalyticsEvent evt in events)
        {
            // The tracker subscribes before the event is handed over for release, so OnReleased
            // finds it listening.
            tracker.RegisterEvent(evt);
            servicesProvider.Register(evt, SubsystemIdentity.RELEASABLE, GameData.Metagame);
        }
    }

    private void AddReminders(IClock clock, IAdventure adventure, IAdventureScheduler scheduler)
    {
        // Uses Get and not Require, because a game without a notification factory still has
        // adventures, only without reminders.
        if (servicesProvider.Get<INotificationFactory>() is not { } reminders)
            return;
        servicesProvider.AddReminders(
            GameData.Metagame,
            new AdventureStartNotification(reminders.ContentOf(AdventureStartNotification.notificationId), clock, adventure, scheduler),
            new AdventureEndNotification(reminders.ContentOf(AdventureEndNotification.notificationId), clock, adventure, scheduler),
            new AdventureCompletedNotification(
                reminders.ContentOf(AdventureCompletedNotification.notificationId),
                clock,
                adventure,
                scheduler
            )
        );
    }

    private T Get<T>()
        where T : class => servicesProvider.Require<T>();

    private void Register<T>(T service)
        where T : class => servicesProvider.Register(service, GameData.Metagame);
}
