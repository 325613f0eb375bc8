using Viruzurive.Player.City;

namespace Viruzurive.Metagame.City.Actions;

/// <summary>
/// Says once what a higher grade of a house has brought, as soon as the player looks into that house's window.
/// </summary>
/// <typeparam name="TWindow">The window.</typeparam>
public abstract class UpgradeNote<TWindow> : ListeningObject
    where TWindow : IWidget
{
    private readonly CityBuilderAction action;
    private readonly string textId;
    private readonly IWidgetsStatusProvider widgets;
    private readonly IMessageDialog messageDialog;

    protected UpgradeNote(
        CityBuilderAction action,
        string textId,
        ICityBuildingStructure structure,
        IWidgetsStatusProvider widgets,
        IMessageDialog messageDialog
    )
    {
        (this.action, this.textId, this.widgets, this.messageDialog) = (action, textId, widgets, messageDialog);
        Listen(() => structure.OnBuildingUpgradeFinished += Remember, () => structure.OnBuildingUpgradeFinished -= Remember);
        Listen(() => widgets.OnWidgetFullyOpened += Look, () => widgets.OnWidgetFullyOpened -= Look);
    }

    /// <summary>Whether the player has read the note. Kept in the profile.</summary>
    protected abstract bool wasRead { get; set; }

    private void Remember(ICityBuilding house)
    {
        if (house.action != action || house.currentGradeLevel <= 1)
            return;
        wasRead = false;
        TryToShow();
    }

    private void Look(IWidget opened)
    {
        if (opened is TWindow)
            TryToShow();
    }

    private void TryToShow()
    {
        if (wasRead || widgets.topWidget is not TWindow)
            return;
        messageDialog.ShowMessageId(textId, null);
        wasRead = true;
    }
}
