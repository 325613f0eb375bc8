/*
 * Puts the adventure's window together from services that are registered already, and registers
 * the results for GameData.Warmode. The interrupter is built first, since the commands, the
 * refresh events, the shown info and the analytics event share that one instance. Info and
 * commands then go into the display, and the display goes into the mode behind the new entry
 * button. Everything happens before the first yield, so a caller that steps through Perform gets a
 * complete adventure after one step.
 */
using Viruzurive.Metagame.Adventures.Goals;
using Viruzurive.Metagame.Adventures.Participants;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Adventures;
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.Metagame.Adventures.Window;

public sealed class AdventureUiLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IAdventureTask task = Get<IAdventureTask>();
        IAdventureScheduler scheduler = Get<IAdventureScheduler>();
        IAdventure adventure = Get<IAdventure>();
        IAdventureTaskRewardPresenter rewards = Get<IAdventureTaskRewardPresenter>();
        AdventureTaskInterrupter interrupter = new(scheduler, Get<IInGamePaymentTransaction>(), rewards);
        // The price is taken from the config once, as an amount of gold, and goes into the info as
        // a plain number. The config must exist.
        int refreshPrice = Get<IConfigsRepository>()
            .GetConfig<IAdventuresGeneralConfig>("")!
            .adventureTaskSwitchPrice.GetCurrencyAmount("gold");
        Dictionary<AdventureUiCommand, IAdventureUiCommandHandler> commands = new()
        {
            [AdventureUiCommand.ClaimReward] = new ClaimRewardUiCommandHandler(rewards),
            [AdventureUiCommand.SelectHero] = new SelectHeroUiCommandHandler(task),
            [AdventureUiCommand.ChangeTask] = new ChangeTaskUiCommandHandler(task),
            [AdventureUiCommand.InterruptTak] = new InterruptTaskUiCommandHandler(interrupter),
        };
        // Goal, hero, state and both prices are passed as they stand now. The refresh events get
        // the live task, adventure and interrupter instead.
        AdventureInfo info = new(
            new AdventureUiRefreshEvents(task, adventure, interrupter),
            Get<IAdventureTaskGoalProvider>().currentGoal,
            Get<IAdventureParticipantStorage>().hero,
            adventure.state,
            interrupter.currentInterruptionPrice,
            refreshPrice,
            scheduler
        );
        AdventureDisplay display = new(
            new AdventureDisplayModel(info, commands),
            new AdventureDisplayViewLoader(new AdventuresComponentsLocator().displayViewLocation, servicesProvider)
        );

        AdventureModeView entry = Get<WarmodeView>().buttons.AddAdventureEntry();
        Register(new AdventuresMode(entry, display, adventure));
        // The button gets its time here, from the scheduler's count of seconds until the
        // adventure's present state ends.
        entry.ShowTime(scheduler.secondsTillAdventureStateEnd);
        Register(display);
        Register(info);
        Register(interrupter);
        AdventureInterruptedAnalyticsEvent interrupted = new(interrupter);
        // Calls the provider directly, because the Register helper below has no parameter for an
        // identity. The tracker is then given the same event object.
        servicesProvider.Register(interrupted, SubsystemIdentity.RELEASABLE, GameData.Warmode);
        Get<IAdventureAnalyticsTracker>().RegisterEvent(interrupted);
        Get<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    private T Get<T>()
        where T : class => servicesProvider.Require<T>();

    private void Register<T>(T service)
        where T : class => servicesProvider.Register(service, GameData.Warmode);
}
