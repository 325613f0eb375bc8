using Viruzurive.Core.Windows.Elements;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.Skirmish;

internal sealed class UiMainMenuTemplate : ViewTemplate<UiMainMenu>
{
    public override string path => "Metagame/UI/Widgets/MainMenuWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("MainMenu", parent, width: 460);
        window.top.Add<TouchArea>();
        window.top.transform.AddTown();
        window.AddTitle("ui/main_menu_title");
        Button campaign = AddEntry(window, ButtonKind.Main, "ui/main_menu_campaign");
        Row battles = window.AddButtons();
        Button skirmish = battles.transform.AddButton(ButtonKind.Second, "ui/main_menu_skirmish"),
            scenario = battles.transform.AddButton(ButtonKind.Second, "ui/main_menu_scenario"),
            draft = battles.transform.AddButton(ButtonKind.Second, "ui/main_menu_draft");
        Row treasures = window.AddButtons(),
            others = window.AddButtons();
        Button chests = treasures.transform.AddButton(ButtonKind.Second, "ui/main_menu_chests"),
            resources = treasures.transform.AddButton(ButtonKind.Second, "ui/main_menu_resources"),
            heroes = treasures.transform.AddButton(ButtonKind.Second, "ui/main_menu_heroes");
        Button city = others.transform.AddButton(ButtonKind.Second, "ui/main_menu_city"),
            simulator = others.transform.AddButton(ButtonKind.Second, "ui/main_menu_simulator"),
            settings = others.transform.AddButton(ButtonKind.Second, "ui/main_menu_settings");
        Label waiting = chests.transform.AddBadge("Waiting");
        UiMainMenu menu = window.top.Add(
            new UiMainMenu
            {
                ignoreBackButton = true,
                bornVisible = false,
                infoPanel = window.top.transform.AddTopBar(sellsCoins: false),
                campaign = campaign,
                chests = chests,
                resources = resources,
                heroes = heroes,
                chestsWaiting = waiting.transform.parent!.sceneObject.Add(new EventMarker { eventsAmount = waiting }),
            }
        );
        skirmish.clicked = menu.SkirmishEventTap;
        scenario.clicked = menu.ScenarioEventTap;
        draft.clicked = menu.DraftEventTap;
        city.clicked = menu.CityEventTap;
        simulator.clicked = menu.SimulatorEventTap;
        settings.clicked = menu.SettingsEventTap;
        return window.top;
    }

    private static Button AddEntry(KitWindow window, ButtonKind kind, string key)
    {
        Column entry = window.content.AddColumn(4, key);
        entry.growsHigh = true;
        Button button = entry.transform.AddButton(kind, key).Taking(height: KitButtons.Height);
        entry.transform.AddText(TextStyles.Quiet, key + "_about", new(.5f), wraps: true);
        return button;
    }
}
