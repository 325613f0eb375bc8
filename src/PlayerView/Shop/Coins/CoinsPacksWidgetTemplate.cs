/*
 * Builds by code the window in which coins are sold. Build makes the frame and one CoinsView, and
 * hands AddPanel to the view's row as the way to make a card. AddPanel lays out one card and gives
 * its parts to a CoinsPackPanel, which later fills them with a pack's data. Offsets in a card are
 * measured from its top or bottom edge, so the sizes must be changed together.
 */
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Coins;

internal sealed class CoinsPacksWidgetTemplate : ViewTemplate<CoinsView>
{
    /// <summary>
    /// ButtonWidth is 190 - 24 = 166. PictureHeight isn't the size of a picture but the room for
    /// it: it only sets the ground line in AddPanel.
    /// </summary>
    private const float PanelWidth = 190,
        PanelHeight = 336,
        Gap = 10,
        ButtonWidth = PanelWidth - 24,
        PictureHeight = 190;

    public override string path => "Metagame/UI/Widgets/CoinsPacksWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("CoinsPacksWidget", parent, CardBoard.LeastWidth);
        window.AddTitle("shop/ID_COINS_TITLE");
        StoreNotice notice = window.content.AddStoreNotice();
        CustomScrollRect strip = window.AddCards(Gap).Taking(height: PanelHeight + 16);
        CoinsView view = window.top.Add(
            new CoinsView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                storeNotice = notice,
                packsPanels = new(strip, AddPanel),
            }
        );
        window.AddClose(view.Close);
        return window.top;
    }

    private static CoinsPackPanel AddPanel(Transform strip) =>
        Assembly
            .Run(() =>
            {
                Image card = strip.AddSurface("window/panel", "Pack");
                card.rectangle.sizeDelta = new(PanelWidth, PanelHeight);
                card.Taking(width: PanelWidth, height: PanelHeight);
                Label title = card.transform.AddText(TextStyles.Heading with { Size = 19 }, align: new(.5f), wraps: true, name: "Name");
                title.rectangle.Pin(new(.5f, 1), new(0, -12), new(PanelWidth - 16, 48));
                card.transform.AddPicture("mark/glow", 190, 170, "Glow").rectangle.Pin(new(.5f, 1), new(0, -50), new(190, 170));
                Image picture = card.transform.AddPlace("Picture").sceneObject.Add<Image>();
                // The ground lies 44 + 190 = 234 below the card's top edge, so 336 - 234 = 102
                // above its bottom. The size of 100 only holds until FillWith takes over that of
                // the sprite.
                picture.rectangle.Pin(new(.5f, 1), new(0, -44 - PictureHeight), new(100));
                picture.rectangle.pivot = new(.5f, 0); // small and large heaps stand on one ground
                Row amount = card.transform.AddRow(6, "Amount");
                amount.rectangle.Pin(new(.5f, 0), new(0, 66), new(PanelWidth - 20, 30));
                Image coins = amount.transform.AddPlace("Coins", 28, 28).sceneObject.Add<Image>();
                TextStyle written = TextStyles.Heading with { Size = 21 };
                Label number = amount.transform.AddText(written, align: new(.5f)),
                    more = amount.transform.AddText(written with { Colour = TextStyles.More }, align: new(.5f), name: "More");
                BuyButton buy = card.transform.AddBuyButton(ButtonWidth);
                ReducedPrice sale = card.AddReducedPrice(above: 256); // over the heap, which stands lower
                CoinsPackPanel panel = card.sceneObject.Add(
                    new CoinsPackPanel
                    {
                        title = title.Get<LocalizedText>(),
                        amount = number,
                        additionalAmount = more,
                        coinsIcon = coins,
                        packIcon = picture,
                        price = buy,
                        sale = sale,
                        popularLabel = card.transform.AddRibbon("shop/ID_LABEL_POPULAR", isQuiet: true),
                        bestLabel = card.transform.AddRibbon("shop/ID_LABEL_BEST"),
                    }
                );
                // The handler is the panel's own method, so it can only be set once the panel
                // exists. It looks up OnBuyPack at the click, which lets the view set that later.
                buy.button.clicked = panel.BuyProductButtonClicked;
                return card.sceneObject;
            })
            .Get<CoinsPackPanel>();
}
