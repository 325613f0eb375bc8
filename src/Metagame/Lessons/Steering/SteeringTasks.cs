using Viruzurive.Player.Shop;

namespace Viruzurive.Metagame.Lessons.Steering;

/// <param name="parameters">The scenario that never comes again; it may be the current one.</param>
[TutorialTask("Common", "Complete Scenario")]
public sealed class CompleteScenarioTask(IGameServicesProvider services, string parameters) : TutorialTask
{
    // The tutorial is registered before its lessons are built.
    private readonly ITutorialSkipHandler tutorialSkipHandler = services.Require<ITutorialSkipHandler>();

    public override void HandleUserActions()
    {
        tutorialSkipHandler.ForceCompleteScenario(parameters);
        Complete();
    }
}

/// <param name="parameters">Steps whose tasks have to be done again, with ";" between them. The last one comes next.</param>
[TutorialTask("Common", "Move To Current Scenario Step")]
public sealed class MoveToCurrentScenarioStepTask(IGameServicesProvider services, string parameters) : TutorialTask
{
    private readonly ITutorialSkipHandler tutorialSkipHandler = services.Require<ITutorialSkipHandler>();

    public override void HandleUserActions()
    {
        foreach (string stepId in parameters.Split(';'))
            tutorialSkipHandler.RevertTo(stepId);
        Complete();
        Revert();
    }
}

/// <param name="parameters">The step at which the lesson continues once the free chest has been taken.</param>
[TutorialTask("Common", "Check Free Chest")]
public sealed class CheckFreeChestAlreadyOpenedTask(IGameServicesProvider services, string parameters) : CheckTask(services, parameters)
{
    private readonly IShopStorage shopStorage = services.Require<IShopStorage>();

    protected override bool holds => shopStorage.freeChestTakenTime != 0;
}
