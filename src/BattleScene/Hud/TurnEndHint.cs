using Viruzurive.Common.Texts;

namespace Viruzurive.BattleScene.Hud;

/// <summary>
/// Lets the button that ends the turn say why it is off, in the player's language. While it is on it bears a sandglass in place of the
/// lock.
/// </summary>
internal sealed class TurnEndHint : Component
{
    private const string Enemys = "ui/ID_ENEMY_TURN",
        OneMoment = "ui/ID_TURN_WAITS";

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
        string now = SceneManager.Context is { activeUnit: { team: { isPlayers: true } } } ? OneMoment : Enemys; // between two waves nobody has a team
        if (now != reason)
        {
            reason = now;
            Write();
            world.keyboard.hints?.Hide(Get<Button>()); // what it says isn't so any more
        }
        bool isOn = Get<Button>().interactable;
        if (isOn != sandglass.active)
            sandglass.active = isOn;
    }

    private void Write() => Get<Button>().offReason = new(Localization.Loc(reason), Localization.Loc(reason + "_HINT"));
}
