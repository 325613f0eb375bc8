/*
 * Makes lesson steps wait for, or branch on, the state of one named building. BuildingTask asks
 * first whether the goal is already reached and completes at once if so; otherwise it subscribes
 * to the end of construction and lets the subclass add its own signals through
 * RegisterForCustomUserActions. These building signals end in CompleteFor, which lets only the
 * target building through. HurryTask puts the showing and hiding of the speed-up button around
 * that wait. The CheckBuildingTask family doesn't wait: it answers holds and hands the step to
 * continue at to CheckTask.
 */
using Viruzurive.Metagame.City.Build;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;

namespace Viruzurive.Metagame.Lessons.InTown;

/// <summary>Waits for something that the player has to do with a building. It is done at once when the building is finished.</summary>
public abstract class BuildingTask(IGameServicesProvider services, string targetBuildingName) : WaitingTask
{
    protected ICityBuilderBuildingsHandler buildingsHandler { get; } = services.Require<ICityBuilderBuildingsHandler>();

    public sealed override void HandleUserActions()
    {
        // For a building that is already finished the step could wait for a signal that has come
        // and gone, so the state is asked before subscribing.
        if (IsDone(targetBuildingName))
        {
            Complete();
            return;
        }
        // The end of construction counts for every subclass. A player who is asked to press the
        // speed-up button but lets the time run out still gets on.
        WaitFor(() => buildingsHandler.OnBuildingConstructed += CompleteFor, () => buildingsHandler.OnBuildingConstructed -= CompleteFor);
        RegisterForCustomUserActions();
    }

    protected virtual bool IsDone(string buildingName) => buildingsHandler.IsBuildingBuilt(buildingName);

    protected abstract void RegisterForCustomUserActions();

    protected void LeadBackFromList(string steps) => LeadBackFrom(nameof(BuildActionView), steps, services);

    /// <summary>
    /// The names are compared exactly, including case. Signals of other buildings leave the step
    /// waiting.
    /// </summary>
    protected void CompleteFor(string buildingName)
    {
        if (buildingName == targetBuildingName)
            Complete();
    }
}

/// <param name="parameters">The building; after a "," the steps that have to be done again when the player closes the list instead.</param>
[TutorialTask("City Builder", "Start Building Construction")]
public sealed class StartBuildingConstructionTask(IGameServicesProvider services, string parameters)
    : BuildingTask(services, parameters.Split(',')[0])
{
    /// <summary>
    /// "Forge,open" gives "open" and "Forge" gives an empty text. A second comma would cut the rest
    /// off, so several steps need another separator.
    /// </summary>
    private readonly string wayBack = parameters.Split(',').ElementAtOrDefault(1) ?? "";

    // A quick player may have ordered the building before he was asked to.
    protected override bool IsDone(string buildingName) =>
        base.IsDone(buildingName) || buildingsHandler.IsBuildingInConstruction(buildingName);

    /// <summary>
    /// Adds the order itself as a second way to complete, beside the end of construction that the
    /// base class has already subscribed to.
    /// </summary>
    protected override void RegisterForCustomUserActions()
    {
        WaitFor(() => buildingsHandler.OnBuildingStarted += CompleteFor, () => buildingsHandler.OnBuildingStarted -= CompleteFor);
        LeadBackFromList(wayBack);
    }
}

/// <summary>Keeps the speed-up button visible while the player is asked to press it.</summary>
public abstract class HurryTask(IGameServicesProvider services, string parameters) : BuildingTask(services, parameters)
{
    private readonly ISpeedUpButtonHidingHandler speedUpButtonHidingHandler = services.Require<ISpeedUpButtonHidingHandler>();

    /// <summary>
    /// Hides the button whatever its state was before the step, because the earlier value isn't
    /// kept.
    /// </summary>
    public override void IgnoreUserActions()
    {
        base.IgnoreUserActions();
        speedUpButtonHidingHandler.hideSpeedUpButton = true;
    }

    /// <summary>
    /// Runs only while the building is unfinished: for a finished one the base class completes and
    /// returns before it gets here.
    /// </summary>
    protected override void RegisterForCustomUserActions() => speedUpButtonHidingHandler.hideSpeedUpButton = false;
}

[TutorialTask("City Builder", "Click Building Cocoon")]
public sealed class ClickBuildingCocoonTask(IGameServicesProvider services, string parameters) : HurryTask(services, parameters)
{
    protected override void RegisterForCustomUserActions()
    {
        // An override replaces the line that shows the button, so it has to be called here
        // explicitly.
        base.RegisterForCustomUserActions();
        WaitFor(
            () => buildingsHandler.OnBuildingCocoonClicked += CompleteFor,
            () => buildingsHandler.OnBuildingCocoonClicked -= CompleteFor
        );
    }
}

[TutorialTask("City Builder", "Speed Up Building")]
public sealed class SpeedUpBuildingTask(IGameServicesProvider services, string parameters) : HurryTask(services, parameters)
{
    protected override void RegisterForCustomUserActions()
    {
        // Without this call the step would wait for a click on a button that may still be hidden.
        base.RegisterForCustomUserActions();
        WaitFor(() => buildingsHandler.OnSpeedUpButtonClicked += CompleteFor, () => buildingsHandler.OnSpeedUpButtonClicked -= CompleteFor);
    }
}

[TutorialTask("City Builder", "Wait Building Construction Animation")]
public sealed class WaitBuildingConstructionFinishedTask(IGameServicesProvider services, string parameters) : WaitingTask
{
    private readonly ICityBuilderBuildingsHandler buildingsHandler = services.Require<ICityBuilderBuildingsHandler>();

    public override void HandleUserActions()
    {
        // Asks about the animation and not about the building. If none is playing, the step
        // completes at once, whatever state the building is in, since there may be no finish left
        // to wait for.
        if (buildingsHandler.IsConstructionAnimationPlaying(parameters))
            WaitFor(
                () => buildingsHandler.OnBuildingConstructionFinished += CompleteFor,
                () => buildingsHandler.OnBuildingConstructionFinished -= CompleteFor
            );
        else
            Complete();

        void CompleteFor(string buildingName)
        {
            if (buildingName == parameters)
                Complete();
        }
    }
}

/// <summary>Continues at another step if the building has reached a certain state. The parameters are "Building,step".</summary>
public abstract class CheckBuildingTask(IGameServicesProvider services, string parameters) : CheckTask(services, parameters.Split(',')[1])
{
    /// <summary>
    /// "Forge,7" gives "Forge" here, while "7" goes to the base class. Without a comma there is no
    /// second piece, and creating the task throws.
    /// </summary>
    protected string buildingName { get; } = parameters.Split(',')[0];
    protected ICityBuilderBuildingsHandler buildingsHandler { get; } = services.Require<ICityBuilderBuildingsHandler>();
}

[TutorialTask("City Builder", "Check Building Bought")]
public sealed class CheckBuildingBoughtTask(IGameServicesProvider services, string parameters) : CheckBuildingTask(services, parameters)
{
    /// <summary>
    /// An order counts as soon as construction runs, so the player needn't wait for the finished
    /// building.
    /// </summary>
    protected override bool holds =>
        buildingsHandler.IsBuildingInConstruction(buildingName) || buildingsHandler.IsBuildingBuilt(buildingName);
}

[TutorialTask("City Builder", "Check Building Built")]
public sealed class CheckBuildingBuiltTask(IGameServicesProvider services, string parameters) : CheckBuildingTask(services, parameters)
{
    protected override bool holds => buildingsHandler.IsBuildingBuilt(buildingName);
}

[TutorialTask("City Builder", "Check Construction Animation Played")]
public sealed class CheckConstructionAnimationPlayingTask(IGameServicesProvider services, string parameters)
    : CheckBuildingTask(services, parameters)
{
    /// <summary>
    /// The answer is negated: the lesson continues at the other step when no animation is playing,
    /// and goes on normally while one is.
    /// </summary>
    protected override bool holds => !buildingsHandler.IsConstructionAnimationPlaying(buildingName);
}
