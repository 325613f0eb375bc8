/*
 * Builds the offer window's object tree in code and hands its parts to an OffersShopView. Build
 * stacks the awning, store notice, header, row of goods, counter picture and time line in the
 * window's content, with AddPanel making both product cards alike. The view is created after the
 * parts, because its required properties take them, and the buttons are wired last, because they
 * call the view. Texts and visibility that depend on the offer are left to the view's Fill.
 */
using Viruzurive.Art.Shop;
using Viruzurive.Core.Pictures;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Offers;

/// <summary>The window of the special offer. It looks like a stall, with a patched awning and two products on the counter.</summary>
internal sealed class OffersShopWidgetTemplate : ViewTemplate<OffersShopView>
{
    private const string Pictures = "Metagame/Sprites/UI/stall/";
    private const float Width = StallPictures.AwningWidth,
        CardWidth = 236,
        CardHeight = 306,
        Foot = 13;

    public override string path => "Metagame/UI/Widgets/OffersShopWidget";

    protected override SceneObject Build(Transform? parent)
    {
        // The content is Width wide, and the window adds one edge on either side of it.
        KitWindow window = new("OffersShopWidget", parent, width: 2 * KitWindow.Edge + Width);
        window.column.gap = 6;
        window.AddTitle("shop/ID_STALL_TITLE");
        window.content.AddStallPicture("awning", Width, StallPictures.AwningHeight);
        StoreNotice notice = window.content.AddStoreNotice();
        Label header = window.content.AddText(TextStyles.Heading, align: new(.5f), name: "Offer");
        Row counter = window.content.AddRow(0, "Goods").Taking(height: CardHeight);
        OfferPanel first = AddPanel(counter.transform);
        // Two cards with this label between them take 236 + 76 + 236 = 548 units of the row's
        // width. Fill shows the label only when the offer has both products.
        Label or = counter
            .transform.AddText(TextStyles.Heading with { Size = 22 }, "shop/ID_OFFER_OR", new(.5f), name: "Or")
            .Taking(width: 76, height: CardHeight);
        OfferPanel second = AddPanel(counter.transform);
        counter.alignment = new(.5f, 0);
        // The cart shares the row with the cards and stands in for them between two offers. The
        // row has the fixed height of a card, so the parts below it need not move when the content
        // changes.
        Image cart = counter.transform.AddStallPicture("cart", StallPictures.CartWidth, StallPictures.CartHeight);
        // The view's counter is this picture and not the row in the variable of that name. Fill
        // switches it off between offers, while the row must stay active to show the cart.
        Image board = window.content.AddStallPicture("counter", Width, 34);
        Row time = window.content.AddRow(6, "Time").Taking(height: 30);
        // Only a starting text: Fill changes the key to the one for the next offer when there is
        // none.
        Label until = time.transform.AddText(TextStyles.Body, "shop/ID_OFFER_ENDS");
        time.transform.AddIcon("hourglass", "/small");
        Label left = time.transform.AddText(TextStyles.Label);
        // The CanvasGroup sits on the whole time row, so when Fill sets its alpha to 0, label,
        // hourglass and time vanish together but keep their place in the column.
        OffersShopView view = window.top.Add(
            new OffersShopView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                storeNotice = notice,
                firstOfferPanel = first,
                secondOfferPanel = second,
                orLabel = or.sceneObject,
                header = header.Get<LocalizedText>(),
                cart = cart.sceneObject,
                counter = board.sceneObject,
                time = time.sceneObject.Add<CanvasGroup>(),
                timerLabel = until.Get<LocalizedText>(),
                timer = left.sceneObject.Add(new TextTimerView()),
            }
        );
        (first.buyButton.button.clicked, second.buyButton.button.clicked) = (() => view.Buy(0), () => view.Buy(1));
        // The numbers 0 and 1 in the click handlers reach OnBuyOffer through Buy as the product's
        // index, so they must keep matching firstOfferPanel and secondOfferPanel.
        window.AddClose(view.Close);
        return window.top;
    }

    private static OfferPanel AddPanel(Transform counter)
    {
        Image card = counter.AddSurface("window/panel", "Good");
        card.rectangle.sizeDelta = new(CardWidth, CardHeight);
        card.Taking(width: CardWidth, height: CardHeight);
        Label title = card.transform.AddText(TextStyles.Heading with { Size = 19 }, align: new(.5f), name: "Name");
        title.rectangle.Pin(new(.5f, 1), new(0, -10), new(CardWidth - 20, 28));
        card.transform.AddPicture("mark/glow", 190, 190, "Glow").rectangle.Pin(new(.5f, 1), new(0, -18), new(190));
        Image icon = card.transform.AddPlace("Picture").sceneObject.Add<Image>();
        icon.rectangle.Pin(new(.5f, 1), new(0, -110), new(116));
        // Set after Pin, so that the offset of -110 applies to the picture's middle: at a height
        // of 116, it spans from 52 to 168 below the card's top edge.
        icon.rectangle.pivot = new(.5f);
        Row numbers = card.transform.AddRow(6, "Amount");
        numbers.rectangle.Pin(new(.5f, 0), new(0, 98), new(CardWidth - 20, 34));
        Label amount = numbers.transform.AddText(TextStyles.Heading, name: "Real"),
            more = numbers.transform.AddText(TextStyles.Heading with { Colour = TextStyles.More }, name: "More");
        return card.sceneObject.Add(
            new OfferPanel
            {
                productTitle = title.Get<LocalizedText>(),
                productIcon = icon,
                amount = amount,
                additionalAmount = more,
                fakePrice = card.AddReducedPrice(above: 66),
                buyButton = card.transform.AddBuyButton(CardWidth - 24),
                productTypeIcon = numbers.AddProductType(signSide: 30),
            }
        );
    }
}

internal static class StallPicture
{
    /// <summary>
    /// The name serves both as the scene object's name and as the end of the sprite's path: "cart"
    /// leads to "Metagame/Sprites/UI/stall/cart". Renaming the object therefore also changes which
    /// picture is asked for.
    /// </summary>
    public static Image AddStallPicture(this Transform parent, string name, float width, float height)
    {
        Image image = parent.AddPlace(name, width, height).sceneObject.Add<Image>();
        image.Lend("Metagame/Sprites/UI/stall/" + name);
        return image.Taking(width: width, height: height);
    }
}
