/*
 * Puts together the scene objects of the city's screen in code and ends by adding the
 * CityBuilderView that controls them. Build makes the top bar, the left corner, the name slip and
 * the right corner in turn, and AddAction collects each action button in a list on the way. The
 * badges of the battle group and the finished view read that list, so the buttons must exist
 * first. Click handlers reach the view through a local variable that is filled only near the end
 * of Build.
 */
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Metagame.City.Announcements;
using Viruzurive.Player.City;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.City.Screen;

/// <summary>
/// Builds the city's buttons in its lower corners: those of the town and its heroes at the left, those that lead out into the world at the
/// right.
/// </summary>
internal sealed class CityBuilderViewTemplate : ViewTemplate<CityBuilderView>
{
    /// <summary>
    /// Edge is the distance from the screen's borders and Gap the space between neighbours. Round
    /// is the usual side of a button; Large is that of the conquest button and also the height of a
    /// corner row, so that this button fits.
    /// </summary>
    private const float Edge = 16,
        Gap = 10,
        Round = 64,
        Large = 88;

    /// <summary>
    /// Working list of one Build. It is emptied at the start, or a second screen would also receive
    /// the buttons of the first.
    /// </summary>
    private readonly List<CityActionButton> buttons = [];

    /// <summary>
    /// The same path as CityComponentsLocator.cityBuilderViewPrefabLocation, under which the
    /// graphics loader asks for this view. Change both together.
    /// </summary>
    public override string path => "Metagame/UI/CityBuilderView";

    protected override SceneObject Build(Transform? parent)
    {
        buttons.Clear();
        SceneObject top = new("CityBuilderView", parent, rectangle: true);
        top.rectangle.Stretch();
        top.Add<CanvasGroup>();
        // Declared this early because the handlers below capture the variable, not its value. They
        // dereference it only when clicked, and by then it has been assigned.
        CityBuilderView? view = null;
        CityInfoPanel panel = top.transform.AddTopBar();

        Row left = AddCorner(top.transform, "Left", 0);
        left.transform.AddIconButton("button/round", "settings", panel.OnSettingsButtonClick, "Settings")
            .Taking(Round, Round)
            .Called("settings/ID_TITLE");
        AddAction(left.transform, CityBuilderAction.Build, "build", "ui/ID_GO_TO_BUILD", name =>
            view!.OnIndependentActionButtonClicked(name)
        );
        AddAction(left.transform, CityBuilderAction.Store, "bag", "ui/ID_GO_TO_STORE", name =>
            view!.OnIndependentActionButtonClicked(name)
        );
        AddAction(left.transform, CityBuilderAction.Quest, "scroll", "ui/ID_GO_TO_QUEST", name =>
            view!.OnIndependentActionButtonClicked(name)
        );
        (CanvasGroup heroes, EventMarker heroesMarker) = AddGroup(
            left.transform,
            "hero",
            "ui/ID_HEROES_GROUP",
            () => view!.ShowHeroButtonsGroup(),
            name => view!.OnHeroActionButtonClicked(name),
            (CityBuilderAction.Heroes, "heroes", "ui/ID_GO_TO_HEROES"),
            (CityBuilderAction.Healing, "healing", "ui/ID_GO_TO_HEALING")
        );
        // The marker sits on the badge, and the badge's parent is the group's round button. That
        // button gets the tag and the counting component, which shows no count of its own until
        // its Initialize is called.
        heroesMarker.transform.parent!.sceneObject.tag = HeroesGroupButton.Tag;
        heroesMarker.transform.parent!.sceneObject.Add(new HeroesGroupButton { eventMarker = heroesMarker });

        Label house = top.transform.AddNameSlip(name: "PointedHouse");
        // The label's parent is the slip itself. It was added after the top bar and the left
        // corner, but goes ahead of them among the siblings.
        house.transform.parent!.SetAsFirstSibling();
        Row right = AddCorner(top.transform, "Right", 1);
        (CanvasGroup battles, EventMarker battleMarker) = AddGroup(
            right.transform,
            "attack",
            "ui/ID_BATTLES_GROUP",
            () => view!.ShowBattleButtonsGroup(),
            name => view!.OnBattleActionButtonClicked(name),
            (CityBuilderAction.Tower, "tower", "ui/ID_GO_TO_TOWER"),
            (CityBuilderAction.Arena, "arena", "ui/ID_GO_TO_ARENA")
        );
        battleMarker.transform.parent!.sceneObject.tag = BattleGroupButton.Tag;
        // Comes after AddGroup because MarkerOf searches the collected buttons, and those of Tower
        // and Arena are made there.
        battleMarker.transform.parent!.sceneObject.Add(
            new BattleGroupButton
            {
                eventMarker = battleMarker,
                towerMarker = MarkerOf(CityBuilderAction.Tower),
                arenaMarker = MarkerOf(CityBuilderAction.Arena),
            }
        );
        AddAction(
            right.transform,
            CityBuilderAction.Conquest,
            "map",
            "ui/ID_GO_TO_CONQUEST",
            name => view!.OnIndependentActionButtonClicked(name),
            Large
        );

        // Comes last because its required properties need the finished groups, buttons and labels.
        // The buttons are copied into an array of their own, so clearing the list in a later Build
        // doesn't touch this view. The dialogs and the touch provider aren't set here.
        view = top.Add(
            new CityBuilderView
            {
                infoPanel = panel,
                speedUpButton = AddSpeedUpButton(top.transform),
                battleButtonsGroup = battles,
                heroButtonsGroup = heroes,
                actionButtons = [.. buttons],
                announcementsPanel = top.transform.AddAnnouncements(),
                pointedHouse = top.Add(new PointedHouse { houseName = house.Get<LocalizedText>() }),
            }
        );
        return top;

        (CanvasGroup Group, EventMarker Marker) AddGroup(
            Transform corner,
            string icon,
            string nameKey,
            Action opened,
            Action<string> clicked,
            params ReadOnlySpan<(CityBuilderAction Action, string Icon, string NameKey)> actions
        )
        {
            Button button = corner.AddIconButton("button/round", icon, opened, "Group " + icon).Taking(Round, Round).Called(nameKey);
            // The group's button toggles, so the two halves of a double click would otherwise open
            // the group and close it again at once.
            button.countsDoubleAsOne = true;
            Column column = button.transform.AddColumn(Gap, "Actions").Free();
            column.growsHigh = true;
            RectTransform place = column.sceneObject.rectangle;
            // Both anchors lie at the top middle of the button and the pivot at the bottom middle
            // of the column. The column's lower edge thus stands 10 above the button, and the
            // column grows upwards from a height of 0.
            place.anchorMin = new(.5f, 1);
            place.anchorMax = new(.5f, 1);
            place.pivot = new(.5f, 0);
            place.anchoredPosition = new(0, Gap);
            place.sizeDelta = new(Round, 0);
            // Starts closed. CityBuilderView reads alpha 0 as closed, so the first click on the
            // group's button opens it.
            CanvasGroup group = column.sceneObject.Add(
                new CanvasGroup
                {
                    alpha = 0,
                    interactable = false,
                    blocksPointer = false,
                }
            );
            // The action buttons become direct children of the column. CityBuilderView.ShowActions
            // relies on this: it looks through these children to decide whether the group's button
            // stays visible.
            foreach ((CityBuilderAction action, string picture, string actionKey) in actions)
                AddAction(column.transform, action, picture, actionKey, clicked);
            return (group, AddMarker(button));
        }

        // Single throws unless exactly one button has the action, so a missing or doubled button
        // shows up while the screen is being built.
        EventMarker MarkerOf(CityBuilderAction action) => buttons.Single(button => button.action == action).marker;
    }

    /// <summary>
    /// Attaches the marker to the badge, which is the label's parent, and not to the label, so
    /// switching it off hides the whole badge. It starts switched off because nothing has been
    /// counted yet.
    /// </summary>
    private static EventMarker AddMarker(Button button)
    {
        Label amount = button.transform.AddBadge("Events");
        EventMarker marker = amount.transform.parent!.sceneObject.Add(new EventMarker { eventsAmount = amount });
        marker.sceneObject.active = false;
        return marker;
    }

    /// <summary>
    /// The side is 0 for left and 1 for right, and serves as both anchor and alignment. It also
    /// turns the inset round: 0 gives an offset of (16, 16) and 1 gives (-16, 16), so both rows
    /// stand inside the screen.
    /// </summary>
    private static Row AddCorner(Transform screen, string name, float side)
    {
        Row corner = screen.AddRow(Gap, name);
        corner.fillsAcross = false;
        corner.alignment = new(side, 0);
        corner.sceneObject.rectangle.Pin(new(side, 0), new(side > 0 ? -Edge : Edge, Edge), new(440, Large));
        return corner;
    }

    private void AddAction(
        Transform place,
        CityBuilderAction action,
        string icon,
        string nameKey,
        Action<string> clicked,
        float size = Round
    )
    {
        // The enum's own name becomes the scene object's name and the argument of the click.
        // CityBuilderView parses it back into the action, so it must not be translated or
        // shortened.
        string name = action.ToString();
        Button button = place.AddIconButton("button/round", icon, () => clicked(name), name).Taking(size, size).Called(nameKey);
        button.sceneObject.rectangle.sizeDelta = new(size);
        // Registers the button for the view and for MarkerOf. A button made in another way would
        // be missed by ShowActions and FindMarker.
        buttons.Add(button.sceneObject.Add(new CityActionButton { action = action, marker = AddMarker(button) }));
    }

    private static SpeedUpButton AddSpeedUpButton(Transform screen)
    {
        Button button = screen.AddButton(ButtonKind.Price, "default/ID_COMPLETE_ACTION_FREE", name: "SpeedUp");
        Label price = button.Label();
        Image coin = button.transform.AddIcon("gold", "/small");
        coin.transform.SetAsFirstSibling();
        // Each of the two is moved to the front in turn, so the later one ends up first: the
        // finish text, then the coin, then the price.
        button.transform.AddText(TextStyles.PriceButton, "city/ID_FINISH_NOW", name: "Finish").transform.SetAsFirstSibling();
        // Invisible and deaf from the start, so the button can't be clicked before it is shown for
        // a building.
        button.sceneObject.Add(
            new CanvasGroup
            {
                alpha = 0,
                interactable = false,
                blocksPointer = false,
            }
        );
        SpeedUpButton made = button.sceneObject.Add(
            new SpeedUpButton
            {
                currency = "gold",
                currencyIcon = coin,
                priceLocalizer = price.Get<LocalizedText>(),
                priceText = price,
            }
        );
        // Can be set only now, because the handler belongs to the component that was just added to
        // this same button.
        button.clicked = made.OnClick;
        return made;
    }
}
