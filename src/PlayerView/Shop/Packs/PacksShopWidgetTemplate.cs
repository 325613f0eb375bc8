/*
 * Builds the packs window in code: the frame with title, store notice, a strip of cards and the
 * note on the seals. Build makes the window once and gives the view AddPanel, with which its row
 * creates the cards. AddPanel lays out one card, from top to bottom the name, the parcel, the
 * products' names and the price, and connects the parts to a PackPanel. The contents come later,
 * from PackPanel.FillWith.
 */
using Viruzurive.Art.Shop;
using Viruzurive.Engine.Drawing;
using Viruzurive.PlayerView.Heroes.Portraits;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Packs;

internal sealed class PacksShopWidgetTemplate : ViewTemplate<PacksShopView>
{
    /// <summary>
    /// The card's size follows from its parts: the width is Side + 12, and the height is 36 + Side
    /// + 60 + 70, which is Side + 166. A change to one part moves the others through these sums.
    /// </summary>
    private const float Side = ParcelPictures.Side,
        Margin = 6,
        Gap = 12,
        Header = 36,
        Products = 60,
        Foot = 70,
        PanelWidth = Side + 2 * Margin,
        PanelHeight = Header + Side + Products + Foot;

    /// <summary>The places of the three things in the parcel, measured from its middle.</summary>
    private static readonly Vector2[] places = [new(-74, 64), new(0, 70), new(74, 64)];

    public override string path => "Metagame/UI/Widgets/PacksShopWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("PacksShopWidget", parent, CardBoard.LeastWidth);
        window.column.gap = 8;
        window.AddTitle("shop/ID_PARCELS_TITLE");
        StoreNotice notice = window.content.AddStoreNotice();
        // The strip is 16 higher than a card, which leaves some room around it.
        CustomScrollRect strip = window.AddCards(Gap).Taking(height: PanelHeight + 16);
        Label seals = window.content.AddText(TextStyles.Quiet, "shop/ID_PARCELS_SEAL", new(.5f), wraps: true);
        // Declared before it is assigned because the click handler below captures it. The handler
        // runs only on a click, when the view exists.
        PacksShopView? view = null;
        view = window.top.Add(
            new PacksShopView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                storeNotice = notice,
                sealsNote = seals.sceneObject,
                packs = new(strip, AddPanel) { added = panel => panel.buyButton.button.clicked = () => view!.Buy(panel.sceneObject.name) },
            }
        );
        // Added last, since it needs the finished view's Close.
        window.AddClose(view.Close);
        return window.top;
    }

    private static PackPanel AddPanel(Transform strip) =>
        Assembly
            .Run(() =>
            {
                Image card = strip.AddSurface("window/panel", "Pack");
                card.rectangle.sizeDelta = new(PanelWidth, PanelHeight);
                card.Taking(width: PanelWidth, height: PanelHeight);
                Label header = card.transform.AddText(TextStyles.Heading with { Size = 19 }, align: new(.5f), name: "Name");
                header.rectangle.Pin(new(.5f, 1), new(0, -7), new(PanelWidth - 20, 28));
                RectTransform box = card.transform.AddPlace("Box");
                // The box hangs 36 below the card's top edge, just under the header, and is a
                // square of Side.
                box.Pin(new(.5f, 1), new(0, -Header), new(Side));
                // The order of creation matters: the back first, then the things, then the front,
                // so that the things lie inside the parcel.
                Image background = AddPicture(box, "View");
                Image[] things = [.. places.Select(place => AddThing(box, place))];
                Image front = AddPicture(box, "Front");
                // The seal sits in the parcel's upper left corner. PackPanel gives it a picture
                // and switches its object on and off, and the label is its child, so both vanish
                // together.
                Image seal = box.AddPlace("Seal").sceneObject.Add<Image>();
                seal.rectangle.Pin(new(0, 1), new(6, -6), new(ParcelPictures.SealSide));
                Label times = seal.transform.AddText(
                    TextStyles.Heading with
                    {
                        Size = 25,
                        Colour = Tint.Parse("#FFF0CE"),
                        Halo = Tint.Parse("#4A1830"),
                        HaloWidth = 1.4f,
                    },
                    align: new(.5f)
                );
                times.rectangle.Stretch();
                PackCoatSlip coat = AddCoat(box);
                Row names = card.transform.AddRow(0, "Names");
                // The row starts 2 below the parcel and is as wide as it, so its three columns of
                // Side / 3 fill it exactly.
                names.sceneObject.rectangle.Pin(new(.5f, 1), new(0, -Header - Side - 2), new(Side, Products));
                ProductPackPanel[] products =
                [
                    .. things.Select(thing =>
                    {
                        (Label amount, ProductTypePortrait type, Label title) = AddName(names.transform);
                        // The component sits on the thing's own object, though its amount, type
                        // and title are in the row below. Select keeps the order, so each name
                        // column belongs to the thing at the same place.
                        return thing.sceneObject.Add(
                            new ProductPackPanel
                            {
                                productIcon = thing,
                                amount = amount,
                                productTypeIcon = type,
                                productTitle = title.Get<LocalizedText>(),
                            }
                        );
                    }),
                ];
                return card
                    .sceneObject.Add(
                        new PackPanel
                        {
                            header = header.Get<LocalizedText>(),
                            background = background,
                            front = front,
                            profitIcon = seal,
                            profitText = times,
                            products = products,
                            buyButton = card.transform.AddBuyButton(PanelWidth - 24),
                            reduced = card.AddReducedPrice(above: PanelHeight - Header - 40), // where the seal was
                            coat = coat,
                        }
                    )
                    .sceneObject;
            })
            .Get<PackPanel>();

    /// <summary>
    /// Makes the slip in the parcel's lower right corner, with the hero's face at its right end.
    /// PackCoatSlip switches the whole slip, face included.
    /// </summary>
    private static PackCoatSlip AddCoat(RectTransform box)
    {
        const float FaceSide = 58;

        Label text = box.AddNameSlip("shop/ID_PARCEL_COAT", "Coat");
        // AddNameSlip returns the label, so the slip itself is reached as the label's parent.
        RectTransform slip = (RectTransform)text.transform.parent!;
        slip.Pin(new(1, 0), new(-5, 5), new(60, 42));
        // The margin equals the face's width, which keeps the text from running beneath the face.
        slip.sceneObject.Get<Row>().margins = new(10, 0, FaceSide, 0);
        Image face = slip.AddPlace("Face").sceneObject.Add<Image>().Free();
        // The face is 58 high and the slip only 42, so it stands out above the slip's edge.
        face.rectangle.Pin(new(1, 0), new(-1, 3), new(FaceSide));
        return slip.sceneObject.Add(
            new PackCoatSlip { face = face.sceneObject.Add(new ImageAvatarView()), text = text.Get<LocalizedText>() }
        );
    }

    /// <summary>
    /// Both pictures of the parcel are stretched over the same box, so the front lies exactly over
    /// the back.
    /// </summary>
    private static Image AddPicture(Transform box, string name)
    {
        Image picture = box.AddPlace(name).sceneObject.Add<Image>();
        picture.rectangle.Stretch();
        return picture;
    }

    private static Image AddThing(Transform box, Vector2 place)
    {
        Image thing = box.AddPlace("Thing").sceneObject.Add<Image>();
        // The place counts from the middle of the box's lower edge: (-74, 64) lies 74 to the left
        // and 64 up. The size of 70 lasts only until ProductPackPanel.FillWith fits the icon.
        thing.rectangle.Pin(new(.5f, 0), place, new(70));
        return thing;
    }

    /// <summary>
    /// Makes the column under one thing: amount and type side by side, the title below them. The
    /// parts are handed back so that AddPanel can give them to the product's panel.
    /// </summary>
    private static (Label Amount, ProductTypePortrait Type, Label Title) AddName(Transform names)
    {
        Column column = names.AddColumn(0, "Name").Taking(width: Side / 3, height: Products);
        column.alignment = new(.5f, 1);
        Row numbers = column.transform.AddRow(4, "Numbers");
        numbers.rectangle.sizeDelta = new(Side / 3, 24);
        Label amount = numbers.transform.AddText(TextStyles.Label with { Size = 19 }, align: new(.5f), name: "Amount");
        // The parts of the tuple are created from left to right. The title joins the column after
        // the row of numbers and so stands under it.
        return (
            amount,
            numbers.AddProductType(signSide: 20),
            column.transform.AddText(TextStyles.Quiet with { Size = 13 }, align: new(.5f, 1), wraps: true, name: "Title")
        );
    }
}
