/*
 * Builds the window before the tower out of code: a picture and a welcome text side by side, the
 * strip of prizes under them, and two buttons that begin a climb, one for the game's currency and
 * one for real money. The parts are handed to a `TowerWelcomeView`, and the clicks are bound to
 * its methods, so what is shown at a given price is decided there and not here.
 */
using Viruzurive.Art.City;
using Viruzurive.Core.Pictures;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.PlayerView.Rewards;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.Metagame.Tower;

internal sealed class TowerWelcomeTemplate : ViewTemplate<TowerWelcomeView>
{
    private const string House = "Tower_1";
    /// <summary>
    /// The height alone sets the scale of the picture: a cover 3.4 units high would be enlarged 170
    /// / 3.4 = 50 times.
    /// </summary>
    private const float PictureWidth = 140,
        PictureHeight = 170;

    public override string path => "Metagame/UI/Dialogs/TowerWelcomeDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("TowerWelcomeDialog", parent, width: 860);
        window.AddTitle("default/ID_TOWER_TITLE");
        StoreNotice notice = window.content.AddStoreNotice();
        Row content = window.content.AddRow(36, "Content").Taking(height: PictureHeight);
        RectTransform place = content.transform.AddPlace("Place", PictureWidth, PictureHeight);
        place.sceneObject.Add(new LayoutItem { width = PictureWidth, height = PictureHeight });
        Image picture = place.AddPlace("House").sceneObject.Add(new Image { keepsSize = true });
        picture.rectangle.Pin(Vector2.Zero, new(28, 0), new(1)); // its shadow falls to the right
        // The tower's picture was drawn for the town, in units of the world, so it is scaled to the window here.
        picture.transform.localScale = new(PictureHeight / TownPictures.MeasureCover(House).Size.Y);
        picture.Lend(CityComponentsLocator.PicturesOf(House) + "/house");
        Column words = content.transform.AddColumn(14, "Words").Taking(height: PictureHeight, share: 1);
        words.alignment = new(0, .5f);
        words.transform.AddText(TextStyles.Message, "default/ID_TOWER_WELCOME", wraps: true);
        Row small = words.transform.AddRow(10, "More").Taking(height: 46);
        small.alignment = new(0, .5f);
        Button records = small.transform.AddIconButton("button/round", "cup", name: "Records"),
            info = small.transform.AddIconButton("button/round", "question", name: "Info");
        // The view gets the parent of this label as `recordsMarker`, so that hiding the marker
        // hides the whole badge and not only its "!".
        Label marker = records.transform.AddBadge("Marker", quiet: true);
        marker.text = "!";

        PrizeStrip prizes = window.content.AddPrizeStrip();
        Row buttons = window.AddButtons();
        Button start = buttons.transform.AddButton(ButtonKind.Main, "default/ID_TOWER_START");
        BuyButton money = buttons.transform.AddBuyButton();
        Image icon = start.transform.AddPlace("Icon", 28, 28).sceneObject.Add<Image>();
        // Both texts lie on the same button, and `SetStartPrice` of the view shows one of them at
        // a time: the price with its icon, or the word for a free climb.
        Label price = start.transform.AddText(TextStyles.MainButton, align: new(.5f)),
            free = start.transform.AddText(TextStyles.MainButton, "default/ID_TOWER_FREE", new(.5f));
        // The view isn't ready for use yet: the info widget, the currency with its sprite and the
        // contents of the money button come from `TowerWelcomeViewLoader.Prepare`.
        TowerWelcomeView view = window.top.Add(
            new TowerWelcomeView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                startButton = start,
                resourcesPrice = price,
                freePrice = free.sceneObject,
                resourcesPriceIcon = icon,
                moneyPriceButton = money,
                storeNotice = notice,
                prizes = prizes,
                recordsMarker = marker.transform.parent!.sceneObject,
            }
        );
        (start.clicked, money.button.clicked) = (() => view.OnStartButtonClicked(false), () => view.OnStartButtonClicked(true));
        (records.clicked, info.clicked) = (view.RecordsButtonClicked, view.OnInfoButtonClicked);
        // Bound to the view's own `Close`, because that is what raises `OnViewClosed`; a window
        // closed past it would leave the player at the door for the model.
        window.AddClose(view.Close);
        return window.top;
    }
}
