/*
 * Ties two HUD buttons to the revival of fallen heroes and to the spell book. Reviving passes
 * through one check, IsReviveButtonInteractable, which is asked when the button is tapped and
 * again when it is switched on. Both services may be null, and a tap then simply has nothing to
 * open or revive with.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleScene.Revival;
using Viruzurive.BattleScene.Status;

namespace Viruzurive.BattleScene.Hud;

/// <summary>The HUD's buttons that open the spell book and bring fallen heroes back.</summary>
public sealed partial class UiGameHud
{
    private IBattleSpellBook? spellBook;
    private IDeadUnitsReviver? deadUnitsReviver;

    public required Button reviveButton { get; init; }
    public required UiGameHudSpellBookButton spellBookButton { get; init; }

    public bool IsReviveButtonInteractable() =>
        !GameService.AvailableActionsHelper.IsDisabled(AvailableActionsHelper.Action.REVIVE_TAP)
        && InputEnabled
        && reviveButton.interactable;

    public void SetReviveActionEnabled(bool enabled)
    {
        if (enabled)
            GameService.AvailableActionsHelper.EnableAction(AvailableActionsHelper.Action.REVIVE_TAP);
        else
            GameService.AvailableActionsHelper.DisableAction(AvailableActionsHelper.Action.REVIVE_TAP);
        reviveButton.interactable = enabled;
        // The check reads the action and the button set above, and InputEnabled as well, so
        // enabling while input is off tells the status nothing.
        if (IsReviveButtonInteractable())
            scene.status.ReviveButtonActivated();
    }

    public void TestEnableReviveButton() => EnableReviveButton(scene.match.team1.deadUnits.Count > 0);

    public void EnableReviveButton(bool enable) => reviveButton.sceneObject.active = enable;

    public void ReviveButtonTap()
    {
        if (IsReviveButtonInteractable())
            deadUnitsReviver?.Revive(scene.match.team1, confirm: true, null);
    }

    public void OnSpellBookTap()
    {
        // The cancelling comes before the book opens, and happens even when there is no book to
        // show.
        scene.context.OnCancelBookSpell();
        spellBook?.Show();
    }

    public void SetSpellBookInteractable(bool interactable)
    {
        if (spellBook is null)
            return;
        // Once there is a winner, a request to enable turns into one to disable: the book closes
        // and its button goes off.
        interactable &= scene.context.winner is null;
        if (!interactable)
            spellBook.Close();
        spellBookButton.SetInteractable(interactable);
        UpdateSpellBookButton();
    }

    public void UpdateSpellBookButton() => spellBookButton.UpdateSpellBookButton(spellBook);

    public void TestEnableSpellBook()
    {
        // A battle that goes on from a save has enabled its book before, and still needs the button.
        if (BattleInjection.current?.IsSpellBookAvailable() == true && spellBook?.IsAvailableInBattle() == true)
            spellBookButton.EnableButton();
    }
}
