/*
 * Builds the scene objects of the build window in code and connects them to BuildActionView. Build
 * makes the frame, the card strip, the text for an empty list and the level label once. Cards
 * aren't made here: the view gets AddPanel as its template and calls it when it runs out of cards,
 * and each card in turn gets AddCurrency for its price items. Positions inside a card are fixed,
 * and several parts share a place because BuildingPanel.Show decides which of them is seen.
 */
using Viruzurive.Art.City;
using Viruzurive.PlayerView.Money;

namespace Viruzurive.Metagame.City.Build;

internal sealed class BuildActionWidgetTemplate : ViewTemplate<BuildActionView>
{
    /// <summary>
    /// The parts of a card are placed by these numbers, so a change of size or of BelowHouse has to
    /// be checked against the offsets in AddPanel.
    /// </summary>
    private const float PanelWidth = 190,
        PanelHeight = 318,
        BelowHouse = 80, // above what is said and asked
        Gap = 12;

    public override string path => "Metagame/UI/Widgets/BuildActionWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("BuildActionWidget", parent, CardBoard.LeastWidth);
        window.AddTitle("city/ID_BUILD_TITLE");
        // The strip is 16 higher than a card: 318 + 16 = 334.
        CustomScrollRect strip = window.AddCards(Gap).Taking(height: PanelHeight + 16);
        // Lies inside the strip, where the cards would be. The view shows it only when there are
        // no offers.
        Label nothing = strip.transform.AddText(
            TextStyles.Message,
            "city/ID_NOTHING_TO_BUILD",
            align: new(.5f),
            name: "Nothing",
            wraps: true
        );
        nothing.rectangle.Stretch(40, 40, 40, 40);
        Label level = window.content.AddText(TextStyles.Body, align: new(.5f), name: "Level", wraps: true);
        // The view starts out hidden and receives the parts made above, so it has to be added
        // after them.
        BuildActionView view = window.top.Add(
            new BuildActionView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                scrollRect = strip,
                noBuildingsWarning = nothing.sceneObject,
                levelLabel = level,
                panelTemplate = AddPanel,
            }
        );
        window.AddClose(view.Close);
        return window.top;
    }

    private static BuildingPanel AddPanel(Transform strip) =>
        Assembly
            .Run(() =>
            {
                // Declared before it has a value because the click handlers below capture it,
                // while the panel itself can be made only after its parts. The handlers read it
                // when clicked, by which time it is set.
                BuildingPanel? panel = null;
                Button card = strip.AddCard(() => panel!.Click(), "Building").Taking(PanelWidth, PanelHeight);
                card.countsDoubleAsOne = true;
                card.sceneObject.rectangle.sizeDelta = new(PanelWidth, PanelHeight);
                card.sceneObject.Get<Column>().growsHigh = false; // all are of one height, whatever is said on them
                Label name = card.transform.AddText(TextStyles.RowTitle, align: new(.5f), wraps: true, name: "Name").Free();
                name.rectangle.Pin(new(.5f, 1), new(0, -10), new(PanelWidth - 24, 44));
                Image picture = card.transform.AddPlace("Picture").sceneObject.Add<Image>().Free();
                // Begins right under the name, whose offset of 10 and height of 44 make 54.
                picture.rectangle.Pin(new(.5f, 1), new(0, -54), TownPictures.CardSize);
                Label loading = card
                    .transform.AddText(TextStyles.Label, "city/ID_BUILDING_LOADING", align: new(.5f), name: "Loading")
                    .Free();
                // Covers exactly the place of the picture, which is fully transparent while it
                // loads.
                loading.rectangle.Pin(new(.5f, 1), new(0, -54), TownPictures.CardSize);
                Row price = card.transform.AddRow(14, "Price").Free();
                (price.alignment, price.fillsAcross) = (new(.5f), false);
                price.sceneObject.rectangle.Pin(new(.5f, 0), new(0, 14), new(PanelWidth - 24, 36));
                Label obstacle = card.transform.AddText(TextStyles.Label, align: new(.5f), wraps: true, name: "Obstacle").Free();
                // The zero position is only a start: BuildingPanel.Show lifts the text above the
                // price or puts it in the price's place.
                obstacle.rectangle.Pin(new(.5f, 0), Vector2.Zero, new(PanelWidth - 20, 42));
                Image padlock = card.transform.AddIcon("lock", name: "Padlock").Free();
                // Shares its corner with the row of the building time. Show never makes both
                // active, since one needs an obstacle and the other needs none.
                padlock.rectangle.Pin(Vector2.Zero, new(10, BelowHouse + 2), new(34));
                Row time = card.transform.AddRow(6, "Time").Free();
                (time.alignment, time.fillsAcross) = (new(0, .5f), false);
                // The width is 190 - 60 = 130, so from 10 the row reaches 140 and stays clear of
                // the info button, which begins at 190 - 8 - 38 = 144.
                time.sceneObject.rectangle.Pin(Vector2.Zero, new(10, BelowHouse + 2), new(PanelWidth - 60, 34));
                time.transform.AddIcon("hourglass", "/small");
                // Has to stay a direct child of the row, because BuildingPanel hides the row
                // through this label's parent.
                Label buildTime = time.transform.AddText(TextStyles.Label, align: new(0, .5f), name: "Duration");
                Button about = card.transform.AddIconButton("button/round", "question", () => panel!.AskInfo(), "Info").Free();
                about.sceneObject.rectangle.Pin(new(1, 0), new(-8, BelowHouse), new(38));
                // Added last, as it requires the parts above, but before the card is returned,
                // since the caller then looks for BuildingPanel on it.
                panel = card.sceneObject.Add(
                    new BuildingPanel
                    {
                        buildingImage = picture,
                        loadingLabel = loading,
                        buildingName = name,
                        currencyTemplate = () => AddCurrency(price.transform),
                        obstacleLabel = obstacle,
                        padlock = padlock.sceneObject,
                        buildTime = buildTime,
                        pricePanel = price.sceneObject,
                    }
                );
                return card.sceneObject;
            })
            .Get<BuildingPanel>();

    private static CurrencyItem AddCurrency(Transform price) =>
        Assembly
            .Run(() =>
            {
                Row row = price.AddRow(6, "Currency");
                (row.growsWide, row.fillsAcross, row.alignment) = (true, false, new(.5f));
                // The silver icon is only there until BuildingPanel.Show sets the sprite of the
                // real currency.
                Image icon = row.transform.AddIcon("silver", "/small");
                Label amount = row.transform.AddText(TextStyles.PriceButton, align: new(0, .5f), name: "Amount");
                return row.sceneObject.Add(new CurrencyItem { icon = icon, amount = amount }).sceneObject;
            })
            .Get<CurrencyItem>();
}
