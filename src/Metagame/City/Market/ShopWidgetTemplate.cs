/*
 * Builds the market's window in code: a street as background, a strip of eight stalls that can be
 * scrolled, and a header with title and closing button. Build makes the stalls first with
 * AddStall, then the ShopView that holds them, and last connects what closes the window. AddPart
 * places one picture of the market's set. Badges, presents and shutters start hidden and wait for
 * ShopView.FillWith.
 */
using Viruzurive.Art.Shop;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.City.Market;

internal sealed class ShopWidgetTemplate : ViewTemplate<ShopView>
{
    /// <summary>
    /// ShutterTop is smaller than AwningHeight on purpose of the layout: measured from the stall's
    /// top edge, 92 - 60 leaves 32 in which the awning and the shutter overlap, so no gap opens
    /// between them.
    /// </summary>
    private const float Gap = 14,
        RibbonWidth = 340,
        BelowPurse = 11,
        AwningHeight = 92,
        ShutterTop = 60;
    /// <summary>
    /// The pieces lie side by side, so together they cover four times StreetWidth.
    /// </summary>
    private const int PiecesOfStreet = 4; // enough for the widest screen
    private const string Pictures = "Metagame/Sprites/Market/";

    public override string path => "Metagame/UI/Widgets/ShopWidget";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("ShopWidget", parent, rectangle: true);
        top.rectangle.Stretch();
        top.Add<CanvasGroup>();
        SceneObject row = top.transform.AddPlace("Row").sceneObject;
        (row.rectangle.anchorMin, row.rectangle.anchorMax, row.rectangle.pivot) = (new(0, .5f), new(1, .5f), new(.5f));
        (row.rectangle.sizeDelta, row.rectangle.anchoredPosition) = (new(0, MarketStalls.Height + 110), new(0, 4));
        // Street, strip and header all hang below this row, so the view's animation moves and
        // fades them together.
        CanvasGroup animated = row.Add(new CanvasGroup { fadesAsOne = true });
        for (int piece = 0; piece < PiecesOfStreet; piece++)
        {
            // The height of 0 is only a start: Pin gives the piece its real size and place. The
            // third piece, number 2, begins at twice StreetWidth.
            Image street = AddPart(row.transform, "street", 0);
            street.rectangle.Pin(
                Vector2.Zero,
                new(piece * MarketStalls.StreetWidth, -14),
                new(MarketStalls.StreetWidth, MarketStalls.StreetHeight)
            );
        }
        CustomScrollRect strip = row.transform.AddLooseStrip(Gap);
        strip.sceneObject.rectangle.Stretch(0, 0, 0, 74);
        strip.content.sceneObject.Get<Row>().margins = new(28, 10);
        // The stalls need the view for their clicks, and the view needs the stalls when it is
        // created. So the lambdas capture this variable and read it only when clicked, by which
        // time it has been set.
        ShopView? view = null;
        // The order of these calls is the order of the stalls in the strip.
        ShopStall chests = AddStall(strip.content, "chests", "shop/ID_CHESTS_TITLE", "shop/ID_CHESTS_ABOUT", () => view!.OpenChests());
        ShopStall things = AddStall(strip.content, "things", "inventories/ID_LIST_TITLE", "shop/ID_THINGS_ABOUT", () =>
            view!.OpenInventories()
        );
        ShopStall parcels = AddStall(strip.content, "parcels", "shop/ID_PARCELS_TITLE", "shop/ID_PARCELS_ABOUT", () =>
            view!.OpenProductsPacks()
        );
        ShopStall offers = AddStall(strip.content, "new", "shop/ID_STALL_TITLE", "shop/ID_STALL_ABOUT", () => view!.OpenSpecialOffers());
        ShopStall scales = AddStall(strip.content, "scales", "shop/ID_SCALES_TITLE", "shop/ID_SCALES_ABOUT", () =>
            view!.OpenResourcesPacks()
        );
        ShopStall coins = AddStall(strip.content, "coins", "shop/ID_COINS_TITLE", "shop/ID_COINS_ABOUT", () => view!.OpenCoinsPacks());
        ShopStall album = AddStall(strip.content, "album", "shop/ID_ALBUM_TITLE", "shop/ID_ALBUM_ABOUT", () => view!.OpenVIP());
        // The result isn't kept, as the view has no marker for this stall. Its badge, present and
        // shutter therefore stay hidden as AddStall left them.
        AddStall(strip.content, "closed", "shop/ID_CLOSED_TITLE", "shop/ID_CLOSED_ABOUT", () => view!.OpenPremium());
        coins.transform.AddSaleLabel(SaleProductType.Coins, isLeft: true);
        parcels.transform.AddSaleLabel(SaleProductType.Packs, isLeft: true);
        RectTransform header = row.transform.AddPlace("Header").Stretch();
        Image ribbon = header.AddPicture("window/ribbon", RibbonWidth, 58, "Ribbon");
        ribbon.rectangle.Pin(new(.5f, 1), new(0, -BelowPurse), new(RibbonWidth, 58));
        Label title = ribbon.transform.AddText(TextStyles.WindowTitle, "shop/ID_SHOP_TITLE", new(.5f));
        title.rectangle.Stretch(66, 13, 66, 0);
        Button close = header.AddIconButton("button/close", name: "Close");
        // Sits 6 lower than the ribbon: 11 + 6 makes 17 below the header's top.
        close.sceneObject.rectangle.Pin(new(1, 1), new(-24, -BelowPurse - 6), new(44));
        view = top.Add(
            new ShopView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = animated,
                scrollRect = strip,
                header = header.sceneObject,
                chestsMarker = chests,
                inventoriesMarker = things,
                packsMarker = parcels,
                coinsMarker = coins,
                offersMarker = offers,
                resourcesShopMarker = scales,
                vipShopMarker = album,
            }
        );
        // Unlike the lambdas above, view.Close takes its target at once, so this must come after
        // the view has been created.
        strip.OnClick += view.Close; // between the stalls
        close.clicked = view.Close;
        return top;
    }

    /// <summary>
    /// The name chooses the pictures: "coins" takes stall_coins and awning_coins from the market's
    /// folder, so a new stall needs both. Present and shutter are shared by all stalls.
    /// </summary>
    private static ShopStall AddStall(Transform strip, string name, string titleKey, string aboutKey, Action open)
    {
        Image stall = AddPart(strip, "stall_" + name, MarketStalls.Height);
        // The stall takes the pointer itself, since a click that lands on the strip closes the
        // window.
        stall.blocksPointer = true;
        stall.Taking(width: MarketStalls.Width, height: MarketStalls.Height);
        RectTransform board = stall.transform.AddPlace("Present");
        board.Pin(new(0, 1), new(154, -72), new(MarketStalls.PresentWidth, MarketStalls.PresentHeight));
        board.sceneObject.Add<Image>().Lend(Pictures + "present");
        board.sceneObject.active = false;
        // The shutter is added before the awning, which belongs in front of it. Both keep the size
        // that AddPart gave them and are only moved.
        Image shutter = AddPart(stall.transform, "shutter", MarketStalls.ShutterHeight),
            awning = AddPart(stall.transform, "awning_" + name, AwningHeight);
        shutter.rectangle.Pin(new(.5f, 1), new(0, -ShutterTop), shutter.rectangle.sizeDelta);
        awning.rectangle.Pin(new(.5f, 1), Vector2.Zero, awning.rectangle.sizeDelta);
        shutter.sceneObject.active = false;
        Label title = stall.transform.AddText(TextStyles.Heading with { Size = 23 }, titleKey, new(.5f), name: "Title"),
            about = stall.transform.AddText(TextStyles.Body, aboutKey, new(.5f), wraps: true, name: "About");
        title.rectangle.Pin(new(.5f, 0), new(0, 104), new(200, 34));
        about.rectangle.Pin(new(.5f, 0), new(0, 36), new(192, 66));
        Label marker = stall.transform.AddBadge("Marker");
        // AddBadge returns the label, but the whole badge has to be hidden, so its parent is what
        // the stall gets as markerPlace.
        SceneObject place = marker.transform.parent!.sceneObject;
        place.active = false;
        stall.sceneObject.AddClicking(new Button { image = stall, clicked = open });
        return stall.sceneObject.Add(
            new ShopStall
            {
                marker = marker,
                markerPlace = place,
                shutter = shutter.sceneObject,
                present = board.sceneObject,
            }
        );
    }

    /// <summary>
    /// The picture's name also becomes the name of the place. The width is that of a stall unless
    /// the caller pins the part anew, as the street does.
    /// </summary>
    private static Image AddPart(Transform parent, string picture, float height)
    {
        Image part = parent.AddPlace(picture, MarketStalls.Width, height).sceneObject.Add<Image>();
        part.Lend(Pictures + picture);
        return part;
    }
}
