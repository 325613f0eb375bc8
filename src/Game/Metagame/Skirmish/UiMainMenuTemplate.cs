/*
 * Builds the main menu in code: a window with two large entries, a row of two smaller buttons and
 * a UiMainMenu on the top object. Build makes the buttons first and the menu after them, then
 * points each button's click at a method of that menu. The top object it returns carries the menu.
 */
using Viruzurive.Engine.Canvas;

namespace Viruzurive.Game.Metagame.Skirmish;

internal sealed class UiMainMenuTemplate : ViewTemplate<UiMainMenu>
{
    public override string path => "Metagame/UI/Widgets/MainMenuWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("MainMenu", parent, width: 380);
        window.top.Add<TouchArea>();
        window.top.transform.AddTown();
        window.AddTitle("ui/main_menu_title");
        Button skirmish = AddEntry(window, ButtonKind.Main, "ui/main_menu_skirmish"), scenario = AddEntry(window, ButtonKind.Second, "ui/main_menu_scenario");
        Row others = window.AddButtons();
        Button settings = others.transform.AddButton(ButtonKind.Second, "ui/main_menu_settings"), records = others.transform.AddButton(ButtonKind.Second, "ui/main_menu_records");
        // UiMainMenu reads Escape itself in Frame, so the window is told to leave the back button
        // alone.
        UiMainMenu menu = window.top.Add(new UiMainMenu { ignoreBackButton = true, bornVisible = false });
        skirmish.clicked = menu.SkirmishEventTap;
        scenario.clicked = menu.ScenarioEventTap;
        settings.clicked = menu.SettingsEventTap;
        records.clicked = menu.RecordsEventTap;
        return window.top;
    }

    /// <summary>
    /// Stacks a button and a quiet description in a column. The description's key is the button's
    /// key with an ending: ui/main_menu_skirmish gives ui/main_menu_skirmish_about.
    /// </summary>
    private static Button AddEntry(KitWindow window, ButtonKind kind, string key)
    {
        Column entry = window.content.AddColumn(4, key);
        entry.growsHigh = true;
        Button button = entry.transform.AddButton(kind, key).Taking(height: KitButtons.Height);
        entry.transform.AddText(TextStyles.Quiet, key + "_about", new(.5f), wraps: true);
        return button;
    }
}
