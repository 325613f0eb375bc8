/*
 * Builds the developers' corner of the battle HUD: an opener button, a panel of cheat buttons and
 * a list of a unit's numbers, the last two hidden at first. AddCheats makes the objects, gives the
 * buttons' triggers to UiGameHudCheat, connects them to GameCheats and leaves the tab in
 * hud.cheatsTab. The list starts without rows; UiGameHudCheatStats adds them through AddStatItem
 * whenever it opens.
 */
using Viruzurive.BattleScene.Hud;
using Viruzurive.BattleView.Touch;

namespace Viruzurive.BattleScene.Tools;

/// <summary>The developers' part of the HUD, in the corner that players' battles leave free. No player reads its words.</summary>
public static class CheatParts
{
    private const float Width = 190,
        Line = 38;

    public static void AddCheats(this UiGameHud hud, GameCheats cheats) =>
        Assembly.Run(() =>
        {
            SceneObject corner = hud
                .transform.AddPlace("Cheats")
                .Pin(new(0, 1), new(UiGameHudTemplate.Margin, -UiGameHudTemplate.Margin), new(Width, 44))
                .sceneObject;
            Button opener = corner.transform.AddIconButton("button/square", "build", name: "Open");
            opener.rectangle.Pin(new(0, 1), Vector2.Zero, new(44));
            opener.sceneObject.Add<InputTrigger>().EventTap += hud.ShowCheats;

            SceneObject panel = AddPanel(corner.transform, "Panel", 0);
            UiGameHudCheatStats stats = AddStats(corner.transform);
            // The initializer runs from top to bottom and each Add hangs a new button into the
            // panel's column, so the order of these lines is the order of the buttons.
            UiGameHudCheat tab = panel.Add(
                new UiGameHudCheat
                {
                    winBtn = Add("Win"),
                    loseBtn = Add("Lose"),
                    moveBtn = Add("Move anybody"),
                    resourcesBtn = Add("Elements"),
                    ai_onoff = Add("Both by computer"),
                    statsCheck = Add("Numbers"),
                    stats_root = stats,
                    closeBtn = Add("Close"),
                }
            );
            // Connect reads the triggers, so the tab must be filled before.
            tab.Connect(cheats);
            if (cheats.scene.preferences.GetInt(ITutorialStorage.FirstBattleKey) == 0)
            {
                Button skip = corner.transform.AddTool("Skip the lesson"); // lessons may keep the panel shut
                // The opener is 44 wide, so 52 leaves a gap of 8, and 190 - 52 = 138 remains for
                // the button. Moved down by 3, its height of 38 sits in the middle of the opener's
                // 44.
                skip.image!.rectangle.Pin(new(0, 1), new(52, -3), new(Width - 52, Line));
                skip.sceneObject.Add(new UiBattleTutorialSkipCheat { _button = skip });
            }
            tab.Hide();
            // ShowFor takes an active list as an open one, so the list has to start hidden;
            // otherwise the first tap would close it.
            stats.Hide();
            hud.cheatsTab = tab;
            return corner;

            InputTrigger Add(string words) => panel.transform.AddTool(words).Taking(height: Line).sceneObject.Add<InputTrigger>();
        });

    internal static void AddStatItem(this Transform stats, string name, string value)
    {
        Row row = stats.AddRow(8, name).Taking(height: 18);
        Label field = row.transform.AddText(TextStyles.Quiet).Taking(share: 1),
            desc = row.transform.AddText(TextStyles.Label with { Size = 14 }, align: new(1, .5f)).Taking(width: 50);
        (field.text, desc.text) = (name, value);
        // The item sits on the row itself, so destroying the item's object removes both labels
        // with it.
        row.sceneObject.Add(new UiGameHudCheatStatItem { _field = field, _desc = desc });
    }

    private static UiGameHudCheatStats AddStats(Transform corner)
    {
        SceneObject panel = AddPanel(corner, "Numbers", Width + 8);
        Label title = panel.transform.AddText(TextStyles.Label).Taking(height: 24);
        // The title carries no UiGameHudCheatStatItem, so it stays when ShowFor clears the rows.
        return panel.Add(new UiGameHudCheatStats { _unitInfo = title });
    }

    private static SceneObject AddPanel(Transform corner, string name, float x)
    {
        Image face = corner.AddSurface("window/panel", name);
        // At -50 the panel begins 6 below the corner, which is 44 high.
        face.rectangle.Pin(new(0, 1), new(x, -50), new(Width, 100));
        face.sceneObject.Add(
            new Column
            {
                margins = new(10),
                gap = 4,
                growsHigh = true,
            }
        );
        return face.sceneObject;
    }
}
