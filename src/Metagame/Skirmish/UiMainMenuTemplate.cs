/*
 * Builds the main menu in code: a window with a title, a button for each entry and three notes
 * that can be shown over it. AddEntry gives the buttons a common least size, and AddNote makes
 * each note a window of its own below the menu's object. The entries get their click handlers
 * later, in UiMainMenu.Init, which also hides the notes.
 */
namespace Viruzurive.Metagame.Skirmish;

internal sealed class UiMainMenuTemplate : ViewTemplate<UiMainMenu>
{
    public override string path => "Metagame/UI/Widgets/MainMenuWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("MainMenu", parent, width: 400);
        window.top.Add<TouchArea>();
        window.top.transform.AddTown();
        window.AddTitle("ui/main_menu_title");
        // Initializers run from top to bottom, so the order of these assignments is the order in
        // which the entries are added to the window.
        window.top.Add(
            new UiMainMenu
            {
                ignoreBackButton = true,
                bornVisible = false,
                _scenario = AddEntry(window, "ui/main_menu_scenario"),
                _skirmish = AddEntry(window, "ui/main_menu_skirmish"),
                _sity = AddEntry(window, "ui/main_menu_city"),
                _draftMode = AddEntry(window, "ui/main_menu_draft"),
                _simulator = AddEntry(window, "ui/main_menu_simulator"),
                _fakeInfo = AddNote(window, "ui/main_menu_not_ready"),
                _fakeCredits = AddNote(window, "ui/main_menu_credits"),
                _faceCity = AddNote(window, "ui/main_menu_face_city"),
            }
        );
        return window.top;
    }

    private static Button AddEntry(KitWindow window, string key)
    {
        Button entry = window.content.AddButton(ButtonKind.Second, key);
        entry.Get<Row>().leastSize = new(KitButtons.Widest, KitButtons.Height);
        return entry;
    }

    /// <summary>
    /// The key serves as both the window's name and its text. The button only deactivates the note,
    /// so it can be shown again.
    /// </summary>
    private static SceneObject AddNote(KitWindow menu, string key)
    {
        KitWindow note = new(key, menu.top.transform, width: 420);
        note.content.AddText(TextStyles.Label, key, new(.5f), wraps: true);
        note.AddButtons().transform.AddButton(ButtonKind.Main, "ui/ID_OK", () => note.top.active = false);
        return note.top;
    }
}
