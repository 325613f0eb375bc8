/*
 * Builds the row with the pause and leave buttons, places the label for the bet above it and ties
 * all three to one UiGameHudGladiatorLeave. The initializers run in written order, so the pause
 * button enters the row before the leave button.
 */
namespace Viruzurive.BattleScene.Hud.Gladiator;

/// <summary>The two buttons of a battle that the player only watches. They take the place of the turn's buttons.</summary>
internal static class GladiatorParts
{
    public static UiGameHudGladiatorLeave AddGladiatorLeave(this Transform hud)
    {
        Row row = hud.AddRow(12, "Gladiator");
        row.rectangle.Pin(new(1, 0), new(-UiGameHudTemplate.Margin, UiGameHudTemplate.Margin), new(400, 52));
        row.alignment = new(1, 0);
        Label bet = row.transform.AddText(TextStyles.OnPicture, align: new(1, .5f), name: "Bet").Free();
        bet.rectangle.Pin(new(1, 1), new(0, 34), new(400, 28));
        UiGameHudGladiatorLeave made = row.sceneObject.Add(
            new UiGameHudGladiatorLeave
            {
                bet = bet,
                pauseView = AddButton(row, ButtonKind.Second, "ui/ID_PAUSE_WATCHING"),
                leaveView = AddButton(row, ButtonKind.Main, "ui/ID_STOP_WATCHING"),
            }
        );
        // The handlers are methods of the component, which itself requires both buttons, so they
        // can be attached only now.
        made.pauseView.button.clicked = made.Pause;
        made.leaveView.button.clicked = made.Leave;
        return made;
    }

    private static GladiatorButton AddButton(Row row, ButtonKind kind, string key)
    {
        Button button = row.transform.AddButton(kind, key);
        button.isDefault = false;
        // It must share the object with the Button, because GladiatorButton looks its Button up
        // there.
        return button.sceneObject.Add(new GladiatorButton());
    }
}
