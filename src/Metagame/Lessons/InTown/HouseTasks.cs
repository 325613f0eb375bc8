/*
 * Provides lesson steps and events around the tower, the quest rewards and the heroes' tabs. The
 * waiting tasks subscribe to one signal when HandleUserActions runs and complete when it comes,
 * while OpenKindredTabTask acts and completes in the same call. The events have no such moment:
 * they hand their subscriptions to Listen in the constructor.
 */
using Viruzurive.Metagame.City.HeroHouses;
using Viruzurive.Metagame.Quests;
using Viruzurive.Metagame.Tower;

namespace Viruzurive.Metagame.Lessons.InTown;

[TutorialTask("City Builder", "Start Tower")]
public sealed class StartTowerForSilverTask(IGameServicesProvider services) : WaitingTask
{
    private readonly ITowerStartingHandler tower = services.Require<ITowerStartingHandler>();

    /// <summary>
    /// The tower's state isn't asked, so a climb that began before this step doesn't complete it.
    /// CheckTowerAlreadyRunningTask can branch off in that case.
    /// </summary>
    public override void HandleUserActions() =>
        WaitFor(() => tower.OnTowerStartedForInGameMoney += Complete, () => tower.OnTowerStartedForInGameMoney -= Complete);
}

/// <param name="parameters">The step at which the lesson continues if a climb is under way.</param>
[TutorialTask("City Builder", "Check Tower Running")]
public sealed class CheckTowerAlreadyRunningTask(IGameServicesProvider services, string parameters) : CheckTask(services, parameters)
{
    private readonly ITowerHandler tower = services.Require<ITowerHandler>();

    protected override bool holds => tower.towerRunning;
}

[TutorialTask("City Builder", "Take Quest Reward")]
public sealed class TakeQuestRewardTask(IGameServicesProvider services) : WaitingTask
{
    private readonly IQuestsRewardTakingHandler quests = services.Require<IQuestsRewardTakingHandler>();

    public override void HandleUserActions() =>
        WaitFor(() => quests.OnQuestRewardTaken += CompleteFor, () => quests.OnQuestRewardTaken -= CompleteFor);

    /// <summary>
    /// The reward of any quest will do. The method only bridges the signal, which carries an id,
    /// and Complete, which is called without one.
    /// </summary>
    private void CompleteFor(int questId) => Complete();
}

/// <param name="parameters">The kindred whose heroes are shown.</param>
[TutorialTask("City Builder", "Open Kindred Tab")]
public sealed class OpenKindredTabTask(IGameServicesProvider services, string parameters) : TutorialTask
{
    private readonly IHeroesActionTabController heroes = services.Require<IHeroesActionTabController>();

    public override void HandleUserActions()
    {
        // The tab is opened before Complete, so that it has been asked for by the time the lesson
        // moves on.
        heroes.ShowView(parameters);
        Complete();
    }
}

[TutorialEvent("City Builder", "Tower Hero Killed")]
public sealed class TowerHeroKilledEvent : SingleEvent
{
    public TowerHeroKilledEvent(IGameServicesProvider services)
    {
        ITowerHandler tower = services.Require<ITowerHandler>();
        Listen(() => tower.OnHeroKilled += Raise, () => tower.OnHeroKilled -= Raise);
    }
}

[TutorialEvent("City Builder", "Tower Start From Not First Step")]
public sealed class TowerStartFromSavedStepEvent : SingleEvent
{
    public TowerStartFromSavedStepEvent(IGameServicesProvider services)
    {
        ITowerSavedStepCheckHandler tower = services.Require<ITowerSavedStepCheckHandler>();
        Listen(() => tower.OnTowerStartFromSavedStep += Raise, () => tower.OnTowerStartFromSavedStep -= Raise);
    }
}
