using Viruzurive.Common.Texts;
using Viruzurive.Core.Windows.Touch;

namespace Viruzurive.BattleScene.Hud;

/// <summary>
/// Lets the button that ends the turn say why it is off, in the player's language. While it is on it bears a sandglass in place of the
/// lock.
/// </summary>
internal sealed class TurnEndHint : Component
{
    private bool isOwnTurn;

    public required SceneObject sandglass { get; init; }

    protected override void Created()
    {
        if (Localization.table is { } table)
            Listen(() => table.OnLanguageChanged += Write, () => table.OnLanguageChanged -= Write);
        Write();
    }

    protected override void LateFrame()
    {
        bool isOn = Get<Button>().interactable,
            isOwn = SceneManager.Context?.activeUnit is { team: { isPlayers: true } }; // between two waves nobody has a team
        if (isOwn != isOwnTurn)
        {
            isOwnTurn = isOwn;
            Write();
        }
        if (isOn == sandglass.active)
            return;
        sandglass.active = isOn;
        // An open tooltip about the enemy's turn is no longer true.
        if (isOn)
            TooltipWidget.MakeInvisible();
    }

    private void Write()
    {
        string reason = isOwnTurn ? "ui/ID_TURN_BEGINS" : "ui/ID_ENEMY_TURN";
        Get<Button>().offReason = new(Localization.Loc(reason), Localization.Loc(reason + "_HINT"));
    }
}
