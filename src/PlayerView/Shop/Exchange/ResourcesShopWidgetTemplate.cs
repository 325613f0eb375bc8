/*
 * Builds the exchange window: the resources to give on the left, those to get on the right, and
 * the scales with the controls below them in the middle. Build makes the parts first, hands them
 * to one ResourcesShopView, and then connects the buttons and the slider to the view's methods,
 * for which the view must exist. Both sides come from the same list, so each resource has a panel
 * on either side. Amounts, rates and the resources' icons aren't set here; the view receives them
 * later.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Money;

namespace Viruzurive.PlayerView.Shop.Exchange;

internal sealed class ResourcesShopWidgetTemplate : ViewTemplate<ResourcesShopView>
{
    /// <summary>
    /// Reach is how far each pan hangs from the middle. It places the pans and is also given to
    /// Scales, so both work with the same distance.
    /// </summary>
    private const float Width = 860,
        SideWidth = 178,
        RowHeight = 50,
        RowGap = 5,
        Reach = 118,
        ScalesHeight = 244;

    /// <summary>
    /// Sets the order of the panels on both sides. The first one is chosen whenever the window is
    /// shown, and a resource that isn't listed has no panel, so the view passes over its amounts
    /// and rates.
    /// </summary>
    private static readonly string[] resources = [CurrencyIds.Silver, .. CurrencyIds.Materials];

    public override string path => "Metagame/UI/Widgets/ResourcesShopWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("ResourcesShopWidget", parent, Width);
        window.AddTitle("shop/ID_SCALES_TITLE");
        // A row and its gap take 55, and 34 covers the heading of 29 with a gap of 5. Four
        // resources would make 4 * 55 + 34 = 254. A change to the heading's height in AddSide has
        // to be repeated here.
        Row sides = window.content.AddRow(22, "Sides").Taking(height: resources.Length * (RowHeight + RowGap) + 34);
        sides.fillsAcross = true;
        // The two sides have a fixed width, and the middle takes the share that they leave.
        Column give = AddSide(sides.transform, "shop/ID_EXCHANGE_GIVE"),
            middle = sides.transform.AddColumn(10, "Middle").Taking(share: 1),
            get = AddSide(sides.transform, "shop/ID_EXCHANGE_GET");
        middle.alignment = new(.5f, 0);
        Scales scales = AddScales(middle.transform);

        // The warning and the controls share this place, as the view shows one of them at a time.
        // Its fixed height keeps the layout still when they change over.
        RectTransform below = middle.transform.AddPlace("Below");
        below.sceneObject.Add(new LayoutItem { height = 138 });
        // Made without a text: SetExchangeInfo puts the key of the reason into its LocalizedText.
        Label warning = below.AddText(TextStyles.Message, align: new(.5f), wraps: true, name: "Warning");
        warning.rectangle.Stretch(10, 0, 10, 0);
        Column controls = below.AddColumn(8, "Controls");
        controls.sceneObject.rectangle.Stretch();
        Row amounts = controls.transform.AddRow(14, "Amounts").Taking(height: 30);
        // Aligned to the right, and the received amount to the left, with equal widths. Both
        // numbers thus stay next to the arrow however long they are.
        Label spent = amounts.transform.AddText(TextStyles.Heading, align: new(1, .5f)).Taking(width: 110);
        amounts.transform.AddIcon("forward", "/small");
        Label received = amounts.transform.AddText(TextStyles.Heading, align: new(0, .5f)).Taking(width: 110);
        Row pulled = controls.transform.AddRow(8, "Pulled").Taking(height: 44);
        Button less = pulled.transform.AddIconButton("button/left", name: "Less");
        Slider slider = pulled.transform.AddSlider(1, width: 210).Taking(width: 210);
        Button more = pulled.transform.AddIconButton("button/right", name: "More");
        Row swap = controls.transform.AddRow().Taking(height: KitButtons.Height);
        Button exchange = swap.transform.AddButton(ButtonKind.Main, "shop/ID_EXCHANGE_SWAP");
        // Each click that counts raises OnTryExchange, so a double click could otherwise exchange
        // twice.
        exchange.countsDoubleAsOne = true;

        ResourcesShopView view = window.top.Add(
            new ResourcesShopView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                scales = scales,
                exchangeNotAvailableWarning = warning.Get<LocalizedText>(),
                exchangeControls = controls.sceneObject,
                exchangeSlider = slider,
                spendResourcesAmount = spent,
                receivedResourcesAmount = received,
                userResourcesPanels =
                [
                    .. resources.Select(id => AddPanel(give.transform, id, static (id, button, icon, text) => new AvailableResourcePanel
                            {
                                resourceId = id,
                                button = button,
                                icon = icon,
                                text = text,
                            })),
                ],
                exchangeRatesPanels =
                [
                    .. resources.Select(id => AddPanel(get.transform, id, static (id, button, icon, text) => new ResourceExchangeRatePanel
                            {
                                resourceId = id,
                                button = button,
                                icon = icon,
                                text = text,
                            })),
                ],
            }
        );
        // The loop variable is new in each round, so each button keeps its own panel.
        foreach (AvailableResourcePanel panel in view.userResourcesPanels)
            panel.button.clicked = () => view.SpendResourceChanged(panel);
        foreach (ResourceExchangeRatePanel panel in view.exchangeRatesPanels)
            panel.button.clicked = () => view.ReceiveResourceChanged(panel);
        // The new value is ignored here, because the view reads the slider itself and rounds it to
        // whole batches.
        slider.changed = _ => view.ExchangeSliderValueChanged();
        less.clicked = () => view.ChangeSliderValueButtonClicked(false);
        more.clicked = () => view.ChangeSliderValueButtonClicked(true);
        exchange.clicked = view.ExchangeButtonClicked;
        window.AddClose(view.Close);
        return window.top;
    }

    private static Column AddSide(Transform sides, string key)
    {
        Column side = sides.AddColumn(RowGap, key).Taking(width: SideWidth);
        side.transform.AddText(TextStyles.Heading with { Size = 20 }, key, new(.5f)).Taking(height: 29);
        return side;
    }

    /// <summary>
    /// Makes the card that both sides have in common and leaves the kind of panel to the given
    /// function. The finished panel is added to the card's own object, next to its row and button.
    /// </summary>
    private static T AddPanel<T>(Transform side, string id, Func<string, Button, Image, Label, T> make)
        where T : ResourcePanel
    {
        Image card = side.AddSurface("window/panel", id);
        card.Taking(height: RowHeight);
        Row row = card.sceneObject.Add(
            new Row
            {
                margins = new(14, 0, 16, 0),
                gap = 10,
                alignment = new(0, .5f),
                fillsAcross = false,
            }
        );
        Image icon = card.transform.AddPlace("Icon", 34, 34).sceneObject.Add<Image>();
        Label text = card.transform.AddText(TextStyles.RowTitle with { Size = 18 }, align: new(1, .5f)).Taking(share: 1);
        // The card's own surface serves as the button's image, so the button covers the card and
        // not just its icon.
        Button button = card.sceneObject.AddClicking(new Button { image = card });
        // Starts out unmarked; the view marks a panel when it is selected.
        button.ShowChosen(false);
        return card.sceneObject.Add(make(id, button, icon, text));
    }

    /// <summary>
    /// Puts the scales together from a stand, two pans and a beam, and gives Scales the parts that
    /// it has to move or fill.
    /// </summary>
    private static Scales AddScales(Transform middle)
    {
        RectTransform place = middle.AddPlace("Scales");
        place.sceneObject.Add(new LayoutItem { height = ScalesHeight });
        // Places are counted from the bottom middle of the area: x to the right, y upwards. The
        // pivot says which point of the picture lands there, and the name serves both the object
        // and its sprite.
        Image Put(string name, Vector2 pivot, Vector2 at)
        {
            Image image = place.AddPlace(name).sceneObject.Add(new Image { keepsSize = true });
            image.Lend("Metagame/Sprites/Market/" + name);
            (image.rectangle.anchorMin, image.rectangle.anchorMax, image.rectangle.pivot) = (new(.5f, 0), new(.5f, 0), pivot);
            image.rectangle.anchoredPosition = at;
            return image;
        }

        // The beam is centred at this height, and the pans, held at their top middle, hang from
        // the same height at 118 to either side. With an area of 244, 38 remain above the beam's
        // centre.
        const float BeamHeight = 206;
        Put("scales_stand", new(.5f, 0), new(0, 0));
        Image left = Put("scales_pan", new(.5f, 1), new(-Reach, BeamHeight)),
            right = Put("scales_pan", new(.5f, 1), new(Reach, BeamHeight)),
            beam = Put("scales_beam", new(.5f), new(0, BeamHeight));
        // The left pan holds what is given and the right one what is gained, matching the sides of
        // the window.
        return place.sceneObject.Add(
            new Scales
            {
                beam = beam.rectangle,
                leftPan = left.rectangle,
                rightPan = right.rectangle,
                reach = Reach,
                given = OnPan(left),
                gained = OnPan(right),
            }
        );

        // The picture is a child of its pan, so it moves along with it. It is held at the pan's
        // top middle, 46 lower, and gets its sprite later.
        static Image OnPan(Image pan)
        {
            Image thing = pan.transform.AddPlace("Thing", 58, 58).sceneObject.Add<Image>();
            thing.rectangle.Pin(new(.5f, 1), new(0, -46), new(58));
            return thing;
        }
    }
}
