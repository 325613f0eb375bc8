/*
 * Opens the adventure's window and turns its buttons into commands. Show passes two steps to the
 * kept window: Open fills and opens it, and Follow ties the view's events to the model. The
 * model's methods look up a handler by AdventureUiCommand and run it, so a command missing from
 * the dictionary throws when its button is pressed, not when the model is made.
 */
using Viruzurive.Player.Adventures;

namespace Viruzurive.Metagame.Adventures.Window;

public interface IAdventureDisplay
{
    void Show();
}

public interface IAdventureDisplayModel
{
    IAdventureInfo adventureInfo { get; }
    void SelectHeroForAdventure();
    void ChangeAdventureTask();
    void InterruptAdventureTask();
    void ClaimAdventureReward();
}

public sealed class AdventureDisplayModel(
    IAdventureInfo adventureInfo,
    IReadOnlyDictionary<AdventureUiCommand, IAdventureUiCommandHandler> commands
) : ObjectUnderProfiler, IAdventureDisplayModel
{
    public IAdventureInfo adventureInfo { get; } = adventureInfo;

    public void SelectHeroForAdventure() => commands[AdventureUiCommand.SelectHero].Perform();

    public void ChangeAdventureTask() => commands[AdventureUiCommand.ChangeTask].Perform();

    public void InterruptAdventureTask() => commands[AdventureUiCommand.InterruptTak].Perform();

    public void ClaimAdventureReward() => commands[AdventureUiCommand.ClaimReward].Perform();
}

public sealed class AdventureDisplay(IAdventureDisplayModel model, AdventureDisplayViewLoader viewLoader)
    : ObjectUnderProfiler,
        IAdventureDisplay
{
    private readonly KeptView<IAdventureDisplayView> window = new(viewLoader.LoadView);

    public void Show() => window.Use(Open, Follow);

    private void Follow(IAdventureDisplayView loaded)
    {
        // Nothing here takes these handlers off again, so Follow must run once for a loaded view;
        // a second run would perform a command twice for one click.
        loaded.OnSelectHero += model.SelectHeroForAdventure;
        loaded.OnChangeTask += model.ChangeAdventureTask;
        loaded.OnInterruptTask += model.InterruptAdventureTask;
        loaded.OnClaimReward += model.ClaimAdventureReward;
    }

    private void Open(IAdventureDisplayView shown)
    {
        if (model.adventureInfo.adventureState == AdventureState.NotActive)
            return; // it has ended while the window was loaded
        // Filling comes before opening, so that the window doesn't appear with empty or outdated
        // texts.
        shown.FillWith(model.adventureInfo);
        shown.Open();
    }
}

public sealed class AdventuresComponentsLocator : ObjectUnderProfiler
{
    /// <summary>
    /// The same text as AdventureDisplayTemplate.path; the two have to change together.
    /// </summary>
    public ComponentLocator displayViewLocation => new("Metagame/UI/Dialogs/AdventureDisplayView");
}

public sealed class AdventureDisplayViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<AdventureDisplayView>(location, servicesProvider, GameData.Warmode)
{
    /// <summary>
    /// Without this widget the view's ShowAdventuresInfo does nothing.
    /// </summary>
    protected override void Prepare(AdventureDisplayView view) => view.SetInfoWidget(servicesProvider.Require<IInfoWidget>());
}
