using Viruzurive.BattleScene.Controls;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Windows.Touch;

namespace Viruzurive.BattleScene.Hud;

/// <summary>
/// Lets the button that ends the turn say why it is off, in the player's language. While it is on it bears a sandglass in place of the
/// lock.
/// </summary>
internal sealed class TurnEndHint : Component
{
    private const string Enemys = "ui/ID_ENEMY_TURN",
        Begins = "ui/ID_TURN_BEGINS",
        New = "ui/ID_NEW_TURN";

    private string reason = Enemys;

    public required SceneObject sandglass { get; init; }

    protected override void Created()
    {
        if (Localization.table is { } table)
            Listen(() => table.OnLanguageChanged += Write, () => table.OnLanguageChanged -= Write);
        Write();
    }

    protected override void LateFrame()
    {
        bool isOn = Get<Button>().interactable;
        string now = FindReason();
        if (now != reason)
        {
            reason = now;
            Write();
        }
        if (isOn == sandglass.active)
            return;
        sandglass.active = isOn;
        // An open tooltip about the enemy's turn is no longer true.
        if (isOn)
            TooltipWidget.MakeInvisible();
    }

    private static string FindReason() =>
        SceneManager.Context switch
        {
            { control: ControlPlayer { mayBeEnded: false, lastTurnEnd: TurnEnd.ByItself } } => New,
            { activeUnit: { team: { isPlayers: true } } } => Begins, // between two waves nobody has a team
            _ => Enemys,
        };

    private void Write() => Get<Button>().offReason = new(Localization.Loc(reason), Localization.Loc(reason + "_HINT"));
}
