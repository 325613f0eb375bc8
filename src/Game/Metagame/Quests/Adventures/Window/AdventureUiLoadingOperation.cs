/*
 * Builds the adventure window with its helpers in one loading step and registers them as warmode
 * services. Perform takes the task, scheduler, adventure and rewards from the provider, wires them
 * into the interrupter, the command handlers, the info and the display, and then registers the
 * results. These objects share instances: the interrupter behind a command is also the one that
 * gives the info its price. The services it requires must be registered before it runs.
 */
using Viruzurive.Game.Metagame.Economy.Payments;
using Viruzurive.Game.Metagame.Quests.Adventures.Goals;
using Viruzurive.Game.Metagame.Quests.Adventures.Participants;
using Viruzurive.Game.Metagame.Warmode.Screen;

namespace Viruzurive.Game.Metagame.Quests.Adventures.Window;

public sealed class AdventureUiLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IAdventureTask task = Get<IAdventureTask>();
        IAdventureScheduler scheduler = Get<IAdventureScheduler>();
        IAdventure adventure = Get<IAdventure>();
        IAdventureTaskRewardPresenter rewards = Get<IAdventureTaskRewardPresenter>();
        AdventureTaskInterrupter interrupter = new(scheduler, Get<IInGamePaymentTransaction>(), rewards);
        // The handlers work on the same rewards, task and interrupter that are used below, so a
        // command acts on what the window shows.
        Dictionary<AdventureUiCommand, IAdventureUiCommandHandler> commands = new()
        {
            [AdventureUiCommand.ClaimReward] = new ClaimRewardUiCommandHandler(rewards), [AdventureUiCommand.SelectHero] = new SelectHeroUiCommandHandler(task),
            [AdventureUiCommand.ChangeTask] = new ChangeTaskUiCommandHandler(task), [AdventureUiCommand.InterruptTak] = new InterruptTaskUiCommandHandler(interrupter),
        };
        // Only the gold part of the switch price is used. The config has to exist, or this line
        // throws.
        int refreshPrice = Get<IConfigsRepository>().GetConfig<IAdventuresGeneralConfig>("")!.adventureTaskSwitchPrice.GetCurrencyAmount("gold");
        // Goal, hero, state and prices are read once, at this moment; the refresh events go in
        // with them.
        AdventureInfo info = new(new AdventureUiRefreshEvents(task, adventure, interrupter), Get<IAdventureTaskGoalProvider>().currentGoal, Get<IAdventureParticipantStorage>().hero, adventure.state,
            interrupter.currentInterruptionPrice, refreshPrice, scheduler);
        AdventureDisplay display = new(new AdventureDisplayModel(info, commands), new AdventureDisplayViewLoader(new AdventuresComponentsLocator().displayViewLocation, servicesProvider));

        // The mode and its countdown need a tagged scene object with an AdventureModeView. Without
        // one they are skipped, and the window is still registered.
        if (Get<WarmodeView>().world.scenes.FindWithTag(AdventureModeView.Tag)?.Find<AdventureModeView>() is { } entry)
        {
            Register(new AdventuresMode(entry, display, adventure));
            entry.ShowTime(scheduler.secondsTillAdventureStateEnd);
        }
        Register(display);
        Register(info);
        Register(interrupter);
        AdventureInterruptedAnalyticsEvent interrupted = new(interrupter);
        // The provider and the analytics tracker get the same event object, here under the
        // RELEASABLE identity.
        servicesProvider.Register(interrupted, SubsystemIdentity.RELEASABLE, GameData.Warmode);
        Get<IAdventureAnalyticsTracker>().RegisterEvent(interrupted);
        // This step's share is added only after all its services are registered.
        Get<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    private T Get<T>() where T : class => servicesProvider.Require<T>();
    private void Register<T>(T service) where T : class => servicesProvider.Register(service, GameData.Warmode);
}
