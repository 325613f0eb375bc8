/*
 * Builds the scene objects of the VIP shop's window in code and wires them to a VipShopView. Build
 * lays out a top row with the page title and the points, then a spread in which a scrolling strip
 * of stamps stands between two page corners. The view gets references to these parts, and the
 * buttons get the view's methods as their click handlers. Stamps aren't made by Build itself: it
 * hands the product row a factory that calls AddStamp, and a callback that connects an added panel
 * to the view.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Vip;

internal sealed class VipShopWidgetTemplate : ViewTemplate<VipShopView>
{
    /// <summary>
    /// The button is 138 wide, which leaves 18 on either side of a stamp. The stamp's name and
    /// amount use the same width.
    /// </summary>
    private const float StampWidth = 174,
        StampHeight = 312,
        Gap = 10,
        CornerWidth = 50,
        ButtonWidth = StampWidth - 36;
    private const int StampsInSight = 4;
    private const string Pictures = "Metagame/Sprites/Market/";

    public override string path => "Metagame/UI/Widgets/VipShopWidget";

    protected override SceneObject Build(Transform? parent)
    {
        // The width fits four whole stamps and both corners: 4 * (174 + 10) - 10 = 726, since
        // there is no gap after the last stamp, plus 2 * 50 = 826, plus the window's two edges.
        KitWindow window = new(
            "VipShopWidget",
            parent,
            width: 2 * KitWindow.Edge + StampsInSight * (StampWidth + Gap) - Gap + 2 * CornerWidth
        );
        window.AddTitle("shop/ID_ALBUM_TITLE");
        Row top = window.content.AddRow(16, "Top").Taking(height: 66);
        // This label is made from a text id because the view needs its LocalizedText, whose LEVEL
        // parameter it sets for the page. The points label below has no text id, as its text is
        // written directly.
        Label page = top.transform.AddText(TextStyles.Heading, "shop/ID_ALBUM_PAGE", new(0, .5f)).Taking(share: 1);
        top.transform.AddText(TextStyles.Label, "shop/ID_ALBUM_STAMPS", new(1, .5f));
        RectTransform postmark = top.transform.AddPlace("Postmark", 92, 66);
        postmark.sceneObject.Add<Image>().Lend(Pictures + "postmark");
        Label points = postmark.AddText(TextStyles.Heading, align: new(.5f), name: "Points");
        points.rectangle.Stretch(8, 8, 8, 8);
        // The spread and the strip are both 16 higher than a stamp, 328 in all. They have to be
        // changed together.
        Row spread = window.content.AddRow(0, "Spread").Taking(height: StampHeight + 16);
        (Button previous, Label before) = AddCorner(spread.transform, "page_left");
        // Declared before it is built because the callback for added panels captures it. That
        // callback runs when a panel is added, so no panel may be added before the assignment
        // below is done; the handlers would have no view to point to.
        VipShopView? view = null;
        CustomScrollRect strip = spread.transform.AddStrip(Gap).Taking(height: StampHeight + 16, share: 1);
        (Button next, Label after) = AddCorner(spread.transform, "page_right");
        // Counts the stamps over the whole life of the window, as the factory captures it. The
        // first stamp sees 0 and gets the even picture, the second sees 1 and gets the odd one.
        // The picture thus follows the order in which stamps are built, not the product.
        int stamps = 0;
        view = window.top.Add(
            new VipShopView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                currentSection = page.Get<LocalizedText>(),
                vipPoints = points,
                vipPointsAnimatedColor = TextStyles.More.ToVector4(),
                previousSectionPanel = previous.sceneObject.Add(new VipSectionPanel { vipSectionBadge = before }),
                nextSectionPanel = next.sceneObject.Add(new VipSectionPanel { vipSectionBadge = after }),
                productPanels = new(strip, row => AddStamp(row, stamps++ % 2 == 0 ? "stamp_even" : "stamp_odd"))
                {
                    added = panel => (panel.OnBuy, panel.OnClicked) = (view!.BuyProduct, view.ShowProductInfo),
                },
            }
        );
        (previous.clicked, next.clicked) = (view.MovePreviousSection, view.MoveNextSection);
        // The corners and the close button can be connected only now, as their handlers are
        // methods of the finished view.
        window.AddClose(view.Close);
        return window.top;
    }

    /// <summary>
    /// Returns the button, which turns the page, and the label in it, which VipSectionPanel fills
    /// with the neighbour's level.
    /// </summary>
    private static (Button, Label) AddCorner(Transform spread, string picture)
    {
        Image page = spread.AddPlace(picture, CornerWidth, 140).sceneObject.Add(new Image { blocksPointer = true });
        page.Taking(width: CornerWidth, height: 140);
        page.Lend(Pictures + picture);
        Label number = page.transform.AddText(TextStyles.Heading with { Size = 20 }, align: new(.5f));
        number.rectangle.Pin(new(.5f), new(0, -2), new(40, 30));
        return (page.sceneObject.AddClicking(new Button { image = page }), number);
    }

    /// <summary>
    /// Builds one stamp around a VipProductPanel. The inner function has to return the object that
    /// carries the panel, because the panel is fetched from that object afterwards.
    /// </summary>
    private static VipProductPanel AddStamp(Transform strip, string picture) =>
        Assembly
            .Run(() =>
            {
                Image card = strip.AddPlace("Stamp", StampWidth, StampHeight).sceneObject.Add(new Image { blocksPointer = true });
                card.Taking(width: StampWidth, height: StampHeight);
                card.Lend(Pictures + picture);
                Label title = card.transform.AddText(TextStyles.Heading with { Size = 18 }, align: new(.5f), wraps: true, name: "Name");
                title.rectangle.Pin(new(.5f, 1), new(0, -18), new(StampWidth - 36, 46));
                Image icon = card.transform.AddPlace("Icon").sceneObject.Add<Image>();
                icon.rectangle.Pin(new(.5f, 1), new(0, -74), new(96));
                Row amount = card.transform.AddRow(6, "Amount");
                amount.sceneObject.rectangle.Pin(new(.5f, 0), new(0, 108), new(StampWidth - 36, 28));
                Label count = amount.transform.AddText(TextStyles.Heading with { Size = 20 }, align: new(.5f));
                Row brings = card.transform.AddRow(3, "Brings");
                brings.alignment = new(1, .5f);
                brings.sceneObject.rectangle.Pin(new(1, 0), new(-18, 76), new(90, 24));
                Label points = brings.transform.AddText(TextStyles.Label, align: new(1, .5f));
                Image lark = brings.transform.AddPlace("Lark", 20, 24).sceneObject.Add<Image>();
                lark.Lend(Pictures + "small_stamp");
                // The buy button brings its own label and currency icon, which are handed to the
                // panel below as the price.
                BuyButton buy = card.transform.AddBuyButton(ButtonWidth);
                buy.sceneObject.rectangle.anchoredPosition = new(0, 20);
                Button about = card.transform.AddIconButton("button/round", "question", name: "Info");
                about.sceneObject.rectangle.Pin(new(1, 1), new(-16, -66), new(34));
                // The whole card is a button too. A click on it does the same as one on the info
                // button, and only the buy button leads to a purchase.
                VipProductPanel panel = card.sceneObject.Add(
                    new VipProductPanel
                    {
                        title = title,
                        icon = icon,
                        amount = count,
                        productTypeIcon = amount.AddProductType(signSide: 24),
                        vipPoints = points,
                        price = buy.button.Label(),
                        priceCurrencyIcon = buy.price.spriteIcon,
                        reducedPrice = card.AddReducedPrice(above: 104),
                        infoButton = about.sceneObject,
                        card = card.sceneObject.AddClicking(new Button()),
                    }
                );
                (buy.button.clicked, about.clicked, panel.card.clicked) = (
                    panel.BuyButtonClicked,
                    panel.InfoButtonClicked,
                    panel.InfoButtonClicked
                );
                return card.sceneObject;
            })
            .Get<VipProductPanel>();
}
