/*
 * Builds the chest window in code: a title, a scrolling strip for the cards, a row for the
 * player's own chests, and the view that ties them together. The strip starts empty; Build gives
 * the view AddPanel as its template, and the view calls it for each chest it doesn't know yet.
 * Widgets are made before the component that requires them, and clicks are attached after it,
 * because they lead to its methods.
 */
using Viruzurive.Core.Windows.Elements;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Chests;

internal sealed class ChestsShopWidgetTemplate : ViewTemplate<ChestsShopView>
{
    /// <summary>
    /// ButtonWidth is 186 - 24 = 162, which leaves 12 on either side of a button centred on the
    /// card.
    /// </summary>
    private const float PanelWidth = 186,
        PanelHeight = 300,
        Gap = 12,
        ButtonWidth = PanelWidth - 24;

    public override string path => "Metagame/UI/Widgets/ChestsShopWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("ChestsShopWidget", parent, CardBoard.LeastWidth);
        window.AddTitle("shop/ID_CHESTS_TITLE");
        CustomScrollRect strip = window.AddCards(Gap).Taking(height: PanelHeight + 16);
        Row own = window.AddButtons();
        // Shares its row with the label for no chests; SetUserChestsAmount in the view shows just
        // one of them.
        Button userChests = own.transform.AddButton(ButtonKind.Second, "shop/ID_YOUR_CHESTS");
        Label amount = userChests.transform.AddBadge("Amount"),
            none = own.transform.AddText(TextStyles.Quiet, "shop/ID_NO_CHESTS", new(.5f));
        ChestsShopView view = window.top.Add(
            new ChestsShopView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                premiumChestPanelTemplate = AddPanel,
                scrollRect = strip,
                openUserChestsButton = userChests,
                noUserChestsLabel = none.sceneObject,
                userChestsAmount = amount.transform.parent!.sceneObject.Add(new EventMarker { eventsAmount = amount }),
            }
        );
        userChests.clicked = view.OpenLootboxesList;
        window.AddClose(view.Close);
        return window.top;
    }

    /// <summary>
    /// Makes one card without a chest. Name, picture and price come later from FillWith, which also
    /// names the object after the chest's id; until then a click has no id to send.
    /// </summary>
    private static PremiumChestPanel AddPanel(Transform strip) =>
        Assembly
            .Run(() =>
            {
                Image card = strip.AddSurface("window/panel", "Chest");
                card.rectangle.sizeDelta = new(PanelWidth, PanelHeight);
                card.Taking(width: PanelWidth, height: PanelHeight);
                Label name = card.transform.AddText(TextStyles.Heading with { Size = 19 }, align: new(.5f), name: "Name");
                name.rectangle.Pin(new(.5f, 1), new(0, -20), new(PanelWidth - 20, 28));
                card.transform.AddPicture("mark/glow", 180, 180, "Glow").rectangle.Pin(new(.5f, 1), new(0, -34), new(180, 180));
                Image picture = card.transform.AddPlace("Picture").sceneObject.Add<Image>();
                picture.rectangle.Pin(new(.5f, 1), new(0, -38), new(160));
                Button about = card.transform.AddIconButton("button/round", "question", name: "Info");
                about.sceneObject.rectangle.Pin(new(1, 0), new(-14, 73), new(30));
                // Both buttons lie on the same spot, and the panel's ShowState activates just one.
                // The first serves a chest without a price or wait; the second shows either the
                // price or the remaining time.
                Button open = AddAction(card, ButtonKind.Main, "shop/ID_OPEN_CHEST"),
                    buy = AddAction(card, ButtonKind.Price);
                Image priceIcon = buy.transform.AddPlace("Icon", 28, 28).sceneObject.Add<Image>();
                // The button already has its label, so the icon is moved to the front to stand
                // before the price.
                priceIcon.transform.SetAsFirstSibling();
                // The timer sits within the buy button, so a waiting chest shows that button with
                // the time in place of price and icon.
                Row timer = buy.transform.AddRow(6, "Timer");
                timer.growsWide = true;
                timer.transform.AddIcon("hourglass", "/small");
                Label time = timer.transform.AddText(TextStyles.PriceButton, align: new(.5f));
                PremiumChestPanel panel = card.sceneObject.Add(
                    new PremiumChestPanel
                    {
                        chestName = name.Get<LocalizedText>(),
                        chestImage = picture,
                        price = buy.Label(),
                        priceIcon = priceIcon,
                        timerPlace = timer.sceneObject,
                        unlockTimer = time.sceneObject.Add(new TextTimerView { format = TextTimerView.Format.Colon3 }),
                        openButton = open,
                        buyButton = buy,
                        openButtonActionLabel = open.Label().Get<LocalizedText>(),
                        popularLabel = AddLabel(card, "mark/badge/quiet", "shop/ID_LABEL_POPULAR"),
                        bestLabel = AddLabel(card, "mark/badge", "shop/ID_LABEL_BEST"),
                        reduced = card.AddReducedPrice(above: 66, TextTimerView.Format.Colon2),
                    }
                );
                // One handler serves both, since the panel sends only the chest's id and the model
                // chooses by chest type whether to sell, give or put off.
                open.clicked = buy.clicked = panel.ActionButtonClicked;
                about.clicked = panel.InfoButtonClicked;
                return card.sceneObject;
            })
            .Get<PremiumChestPanel>();

    private static Button AddAction(Image card, ButtonKind kind, string key = "")
    {
        // Least and most size are both set to the button's width and height, so a long text or
        // price doesn't change them.
        Button button = card.transform.AddButton(kind, key);
        (Row content, _) = (
            button.sceneObject.Get<Row>(),
            button.sceneObject.rectangle.Pin(new(.5f, 0), new(0, 13), new(ButtonWidth, KitButtons.Height))
        );
        (content.leastSize, content.mostSize) = (new(ButtonWidth, KitButtons.Height), new(ButtonWidth, KitButtons.Height));
        return button;
    }

    /// <summary>Adds a label that hangs over the card's upper edge.</summary>
    private static SceneObject AddLabel(Image card, string picture, string key)
    {
        Image label = card.transform.AddPicture(picture, 90, 26, "Label");
        // The positive offset of 8 lifts the label over the card's top edge, whereas the name,
        // glow and picture pinned there have negative ones.
        label.rectangle.Pin(new(.5f, 1), new(0, 8), new(90, 26));
        label.sceneObject.Add(
            new Row
            {
                margins = new(12, 0),
                alignment = new(.5f),
                growsWide = true,
            }
        );
        label.transform.AddText(TextStyles.OnBadge, key, new(.5f));
        return label.sceneObject;
    }
}
