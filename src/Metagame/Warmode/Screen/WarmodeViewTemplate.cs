/*
 * Builds the object tree of the map screen: a name slip and a top bar, a column of round buttons
 * on the left and a row of actions on the right. The buttons are made first and WarmodeView last,
 * because the view needs references to them. Click handlers therefore reach the view through a
 * captured variable that is filled near the end. What depends on the state of the game starts
 * hidden and is shown later through the view.
 */
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Metagame.Warmode.DoubleExperience;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.Warmode.Screen;

/// <summary>The map's buttons. In their middle one sees the map.</summary>
internal sealed class WarmodeViewTemplate : ViewTemplate<WarmodeView>
{
    /// <summary>
    /// Round is both the width of the left column and the side of its buttons, so changing it
    /// resizes both.
    /// </summary>
    private const float Edge = 16,
        Gap = 12,
        Round = 64;

    public override string path => "Metagame/UI/WarmodeView";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("WarmodeView", parent, rectangle: true);
        top.rectangle.Stretch();
        top.Add<CanvasGroup>();
        // The lambdas below capture this variable, not its present value. It is null while the
        // buttons are built, so no click may be raised before the view is assigned.
        WarmodeView? view = null;
        Label province = top.transform.AddNameSlip(name: "PointedProvince");
        CityInfoPanel panel = top.transform.AddTopBar(stacked: true);

        // The buttons stand in a column where no province lies. Those that may be hidden are above those that are always shown.
        Column left = top.transform.AddColumn(Gap, "Left");
        // Pinned to the corner with a margin of 16. The five round buttons with four gaps of 12
        // take 5 * 64 + 4 * 12 = 368 of the 580, and the rest is left for the announcements.
        left.rectangle.Pin(new(0, 0), new(Edge, Edge), new(Round, 580));
        // Packs the buttons towards the pinned end, so hiding one at the far end leaves the others
        // in place.
        left.alignment = new(.5f, 0);
        WarmodeAnnouncementsView announcements = left.transform.AddAnnouncements(() => view!.X2ExpButtonClicked());
        Button pass = left.transform.AddIconButton("button/round", "tag", name: "BattlePass").Taking(Round, Round).Called("guild/ID_TITLE");
        Label rewards = pass.transform.AddBadge("Rewards");
        // The marker sits on the parent of the label, so switching off the marker's object hides
        // the whole badge and not just its number. The other badges are built the same way.
        EventMarker rewardsMarker = rewards.transform.parent!.sceneObject.Add(new EventMarker { eventsAmount = rewards });
        Button pvp = left
            .transform.AddIconButton("button/round", "duel", () => view!.OnPvPButtonClicked(), WarmodeView.PvpButtonName)
            .Taking(Round, Round)
            .Called("ui/ID_GO_TO_PVP");
        Label duels = pvp.transform.AddBadge("Duels");
        EventMarker duelsMarker = duels.transform.parent!.sceneObject.Add(new EventMarker { eventsAmount = duels });
        left.transform.AddIconButton("button/round", "bag", () => view!.ResourcesButtonClicked(), "Resources")
            .Taking(Round, Round)
            .Called("ui/ID_GO_TO_STORE");
        Button book = left
            .transform.AddIconButton("button/round", "spellbook", () => view!.SpellBookButtonClicked(), "SpellBook")
            .Taking(Round, Round)
            .Called("ui/ID_GO_TO_TOTEM");
        Label activities = book.transform.AddBadge("Activities");
        EventMarker marker = activities.transform.parent!.sceneObject.Add(new EventMarker { eventsAmount = activities });
        // The panel already exists, so its method is bound directly, without going through the
        // view.
        left.transform.AddIconButton("button/round", "settings", panel.OnSettingsButtonClick, "Settings")
            .Taking(Round, Round)
            .Called("settings/ID_TITLE");

        Row right = top.transform.AddRow(Gap, "Right");
        // The offset is negative in x because the row hangs on the right edge and has to move
        // inwards.
        right.rectangle.Pin(new(1, 0), new(-Edge, Edge), new(620, 64));
        // Packs to the right, so the city button, added last, keeps its place while the two before
        // it are hidden.
        right.alignment = new(1, 0);
        Button exit = right.transform.AddButton(
            ButtonKind.Main,
            "ui/ID_NEXT_CHAPTER",
            () => view!.ExitChapterButtonClicked(),
            "ExitChapter"
        );
        Button grab = right.transform.AddButton(
            ButtonKind.Price,
            "ui/ID_COLLECT_ALL",
            () => view!.GrabAllResourcesButtonClicked(),
            "GrabAll"
        );
        Image coin = grab.transform.AddIcon("silver", "/small");
        // Moves the coin in front of the caption, which was created together with the button.
        coin.transform.SetAsFirstSibling();
        GrabAllResourcesButton gathers = grab.sceneObject.Add(new GrabAllResourcesButton { buttonIcon = coin });
        // The way to the town is simply closing this screen.
        Button city = right
            .transform.AddIconButton("button/round", "city", () => view!.Close(), "City")
            .Taking(Round, Round)
            .Called("ui/ID_GO_TO_CITY");
        Label waiting = city.transform.AddBadge("Waiting");
        EventMarker cityMarker = waiting.transform.parent!.sceneObject.Add(new EventMarker { eventsAmount = waiting });
        city.sceneObject.tag = "CityMarker"; // its badge is there only while something waits
        // Hides the two actions and the four badges. ShowGrabAllResourcesButton and
        // ShowExitChapterButton bring the actions back.
        grab.sceneObject.active =
            exit.sceneObject.active =
            marker.sceneObject.active =
            cityMarker.sceneObject.active =
            duelsMarker.sceneObject.active =
            rewardsMarker.sceneObject.active =
                false;

        // The parts are set in the initializer, before Add receives the view, because
        // WarmodeView.Created already uses pvpButton and battlePassButton.
        view = top.Add(
            new WarmodeView
            {
                infoPanel = panel,
                pvpButton = pvp,
                grabResourcesButton = gathers,
                exitChapterButton = exit,
                spellbookMarker = marker,
                cityMarker = cityMarker,
                pvpMarker = duelsMarker,
                battlePassButton = pass,
                battlePassMarker = rewardsMarker,
                bornVisible = false,
                pointedProvince = top.Add(new PointedProvince { provinceName = province.Get<LocalizedText>() }),
                buttons = left.transform,
                announcementsView = announcements,
            }
        );
        return top;
    }
}
