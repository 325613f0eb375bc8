/*
 * Builds the skin selection window in code: a title, a scrolling list of cards, two buttons and a
 * way to close. Build makes the frame and connects it to the view. The view gets AddItem as its
 * means of making a card, so cards appear only when it calls for them. AddItem puts together the
 * figure, the marks and the name, and gives them to the item that will switch them.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Figures;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.PlayerView.Equipment.Skins.Selector;

internal sealed class HeroSkinSelectorTemplate : ViewTemplate<HeroSkinSelectorView>
{
    /// <summary>
    /// The figure is 200 high in a place of 200 + 34 = 234, which leaves 34 for what rises above
    /// the head.
    /// </summary>
    private const float FigureHeight = 200,
        HatRoom = 34;
    private static readonly Vector2 card = new(208, 318);

    public override string path => "Metagame/UI/Dialogs/HeroSkinSelectorView";

    protected override SceneObject Build(Transform? parent)
    {
        // Three cards are 624 wide and fit into 740, but four would need 832, so longer lists have
        // to scroll.
        KitWindow window = new("HeroSkinSelectorView", parent, 740, 514);
        window.AddTitle("skins/ID_SELECTOR_TITLE");
        CustomScrollRect list = window.content.AddCardList(card, 8, isCentred: true).Taking(share: 1);
        Transform buttons = window.AddButtons().transform;
        Button ok = buttons.AddButton(ButtonKind.Main, "skins/ID_WEAR"),
            about = buttons.AddButton(ButtonKind.Second, "skins/skin_info_header");
        // Made after the list and the buttons, because it needs the list, and before their clicks
        // are set, because those call its methods.
        HeroSkinSelectorView view = window.top.Add(
            new HeroSkinSelectorView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                skinItemPrefab = AddItem,
                skinsContainer = list,
            }
        );
        (ok.clicked, about.clicked) = (view.OkButtonClicked, view.InfoButtonClicked);
        window.AddClose(view.Close);
        return window.top;
    }

    private static HeroSkinSelectorItem AddItem(Transform parent)
    {
        Button button = parent.AddCard(name: "Coat");
        Column column = button.sceneObject.Get<Column>();
        column.margins = new(8, 10);
        column.gap = 20; // a staff reaches lower than the feet
        column.growsHigh = false;
        column.alignment = new(.5f);
        column.fillsAcross = false;
        // The place is 188 wide, 20 less than the card, and higher than the figure by HatRoom.
        FigureImage figure = button
            .transform.AddPlace("Figure", card.X - 20, FigureHeight + HatRoom)
            .sceneObject.Add(new FigureImage { height = FigureHeight });
        figure.sceneObject.Add<LentFigure>();
        // The shadow is stretched over the whole card, and the three marks are placed in its
        // corner, outside the column of figure and name.
        Image shadow = button.transform.AddPicture("window/panel", name: "Shadow").Free(),
            locked = AddMark(button.transform, "lock"),
            ready = AddMark(button.transform, "gift"),
            chosen = AddMark(button.transform, "tick");
        shadow.rectangle.Stretch();
        // Partly transparent, so that the skin can still be made out under it.
        shadow.alpha = .6f;
        Label name = button.transform.AddText(TextStyles.RowTitle, align: new(.5f), wraps: true);
        // As wide as the figure's place, with the height fixed at 44 so that a long name wraps
        // without changing the layout.
        name.rectangle.sizeDelta = new(card.X - 20, 44);
        Button about = button.transform.AddCornerButton("info", "About");
        // Sits in the top right corner, away from the marks on the left.
        about.sceneObject.rectangle.Pin(new(1, 1), new(-6, -6), new(30));
        // The item gets the marks and the shadow as scene objects, so that it can switch each on
        // or off as a whole.
        HeroSkinSelectorItem item = button.sceneObject.Add(
            new HeroSkinSelectorItem
            {
                avatar = figure.sceneObject.Add(new StandingHeroView { figure = figure }),
                heroName = name.Get<LocalizedText>(),
                selection = chosen.sceneObject,
                takenShadow = shadow.sceneObject,
                lockedMarker = locked.sceneObject,
                takenMarker = ready.sceneObject,
            }
        );
        (button.clicked, about.clicked) = (item.Click, item.InfoButtonClicked);
        return item;
    }

    /// <summary>
    /// All marks share the top left corner, 8 in from both edges and 46 in size, so two shown at
    /// once would cover each other.
    /// </summary>
    private static Image AddMark(Transform card, string icon)
    {
        Image mark = card.AddIcon(icon, "/large").Free();
        mark.rectangle.Pin(new(0, 1), new(8, -8), new(46));
        return mark;
    }
}
