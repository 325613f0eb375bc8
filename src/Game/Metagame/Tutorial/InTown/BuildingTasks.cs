/*
 * Tutorial tasks about town buildings, begun by HandleUserActions and ended by Complete. Those
 * over BuildingTask finish at once if the building stands, and otherwise wait for its completion
 * or for the action their subclass registers, whichever comes first. Those over CheckBuildingTask
 * don't wait: they test a condition, may ask for a skip to another step, and complete. The
 * parameters name the building, and the check tasks add a step after a comma. The cocoon and
 * speed-up tasks share a flag that hides the speed-up button.
 */
using Viruzurive.Game.Metagame.City.Houses;
using Viruzurive.Game.Metagame.City.Screen;

namespace Viruzurive.Game.Metagame.Tutorial.InTown;

/// <summary>Something is to be done with a building. Once it stands, there is nothing left to do.</summary>
public abstract class BuildingTask(IGameServicesProvider services, string targetBuildingName) : WaitingTask
{
    protected ICityBuilderBuildingsHandler buildingsHandler { get; } = services.Require<ICityBuilderBuildingsHandler>();

    /// <summary>
    /// Sealed, so a subclass can add its own way to finish but can't lose the check for a building
    /// that already stands.
    /// </summary>
    public sealed override void HandleUserActions()
    {
        if (buildingsHandler.IsBuildingBuilt(targetBuildingName))
        {
            Complete();
            return;
        }
        // Waited for beside the subclass's own event, since the building may get finished without
        // the action the player was asked for.
        WaitFor(() => buildingsHandler.OnBuildingConstructed += CompleteFor, () => buildingsHandler.OnBuildingConstructed -= CompleteFor);
        RegisterForCustomUserActions();
    }

    /// <summary>
    /// Runs in CompleteFor just before Complete. It is not called when HandleUserActions finds the
    /// building already built.
    /// </summary>
    protected virtual void CustomOnCompleteAction()
    {
    }

    protected abstract void RegisterForCustomUserActions();

    /// <summary>
    /// Serves both the constructed event and the subclass's own one. They report any building by
    /// name, so names other than the target are passed over and the task goes on waiting.
    /// </summary>
    protected void CompleteFor(string buildingName)
    {
        if (buildingName != targetBuildingName) return;
        CustomOnCompleteAction();
        Complete();
    }
}

[TutorialTask("City Builder", "Start Building Construction")]
public sealed class StartBuildingConstructionTask(IGameServicesProvider services, string parameters) : BuildingTask(services, parameters)
{
    protected override void RegisterForCustomUserActions() =>
        WaitFor(() => buildingsHandler.OnBuildingStarted += CompleteFor, () => buildingsHandler.OnBuildingStarted -= CompleteFor);
}

[TutorialTask("City Builder", "Click Building Cocoon")]
public sealed class ClickBuildingCocoonTask(IGameServicesProvider services, string parameters) : BuildingTask(services, parameters)
{
    private readonly ISpeedUpButtonHidingHandler speedUpButtonHidingHandler = services.Require<ISpeedUpButtonHidingHandler>();

    protected override void RegisterForCustomUserActions()
    {
        // SpeedUpBuildingTask leaves the button hidden when it ends, so it is allowed again before
        // the wait for the cocoon begins.
        speedUpButtonHidingHandler.hideSpeedUpButton = false;
        WaitFor(() => buildingsHandler.OnBuildingCocoonClicked += CompleteFor, () => buildingsHandler.OnBuildingCocoonClicked -= CompleteFor);
    }
}

[TutorialTask("City Builder", "Speed Up Building")]
public sealed class SpeedUpBuildingTask(IGameServicesProvider services, string parameters) : BuildingTask(services, parameters)
{
    private readonly ISpeedUpButtonHidingHandler speedUpButtonHidingHandler = services.Require<ISpeedUpButtonHidingHandler>();

    protected override void RegisterForCustomUserActions() =>
        WaitFor(() => buildingsHandler.OnSpeedUpButtonClicked += CompleteFor, () => buildingsHandler.OnSpeedUpButtonClicked -= CompleteFor);

    /// <summary>
    /// Hides the button whether it was clicked or the building got finished first, since both ways
    /// lead through CompleteFor.
    /// </summary>
    protected override void CustomOnCompleteAction() => speedUpButtonHidingHandler.hideSpeedUpButton = true;
}

[TutorialTask("City Builder", "Wait Building Construction Animation")]
public sealed class WaitBuildingConstructionFinishedTask(IGameServicesProvider services, string parameters) : WaitingTask
{
    private readonly ICityBuilderBuildingsHandler buildingsHandler = services.Require<ICityBuilderBuildingsHandler>();

    public override void HandleUserActions()
    {
        // Without a playing animation there may be no finish event to come, so the task completes
        // at once. That holds for an animation already over and for one not yet begun.
        if (buildingsHandler.IsConstructionAnimationPlaying(parameters))
            WaitFor(() => buildingsHandler.OnBuildingConstructionFinished += CompleteFor, () => buildingsHandler.OnBuildingConstructionFinished -= CompleteFor);
        else Complete();

        void CompleteFor(string buildingName)
        {
            if (buildingName == parameters) Complete();
        }
    }
}

/// <summary>Nobody can be asked to touch what lies beyond the edge of his screen.</summary>
[TutorialTask("City Builder", "Look At Building")]
public sealed class LookAtBuildingTask(IGameServicesProvider services, string parameters) : TutorialTask
{
    public override void HandleUserActions()
    {
        // The camera moves only if the building has a CityBuildingView and a camera is registered.
        // The task completes either way, so a missing view doesn't hold up the tutorial.
        if (services.Get<ICityBuildingView>(parameters) is CityBuildingView { transform.position: var place }) services.Get<CityBuilderCamera>()?.LookAt(new(place.X, place.Y));
        Complete();
    }
}

/// <summary>Goes on elsewhere if a building is as far as that. "Building,step".</summary>
public abstract class CheckBuildingTask(IGameServicesProvider services, string parameters) : TutorialTask
{
    private readonly ITutorialSkipHandler tutorialSkipHandler = services.Require<ITutorialSkipHandler>();
    /// <summary>
    /// For example, "Forge,build_2" gives the building "Forge" and the step "build_2". The comma is
    /// required, as the second part is read without a check. Nothing is trimmed, so a space after
    /// the comma becomes part of the step.
    /// </summary>
    private readonly string buildingName = parameters.Split(',')[0], nextTutorialStep = parameters.Split(',')[1];

    protected ICityBuilderBuildingsHandler buildingsHandler { get; } = services.Require<ICityBuilderBuildingsHandler>();

    public override void HandleUserActions()
    {
        // The skip is asked for before Complete, so the handler has the new step by the time this
        // task reports its end.
        if (Holds(buildingName)) tutorialSkipHandler.SkipToStep(nextTutorialStep);
        Complete();
    }

    /// <summary>
    /// Decides whether the tutorial jumps: true asks for the skip, false lets it go on in its usual
    /// order.
    /// </summary>
    protected abstract bool Holds(string buildingName);
}

[TutorialTask("City Builder", "Check Building Bought")]
public sealed class CheckBuildingBoughtTask(IGameServicesProvider services, string parameters) : CheckBuildingTask(services, parameters)
{
    /// <summary>
    /// A bought building is either still under construction or already built, so both states count.
    /// </summary>
    protected override bool Holds(string buildingName) => buildingsHandler.IsBuildingInConstruction(buildingName) || buildingsHandler.IsBuildingBuilt(buildingName);
}

[TutorialTask("City Builder", "Check Building Built")]
public sealed class CheckBuildingBuiltTask(IGameServicesProvider services, string parameters) : CheckBuildingTask(services, parameters)
{
    protected override bool Holds(string buildingName) => buildingsHandler.IsBuildingBuilt(buildingName);
}

[TutorialTask("City Builder", "Check Construction Animation Played")]
public sealed class CheckConstructionAnimationPlayingTask(IGameServicesProvider services, string parameters) : CheckBuildingTask(services, parameters)
{
    /// <summary>
    /// True whenever no animation is playing, which includes one that hasn't begun.
    /// </summary>
    protected override bool Holds(string buildingName) => !buildingsHandler.IsConstructionAnimationPlaying(buildingName);
}
