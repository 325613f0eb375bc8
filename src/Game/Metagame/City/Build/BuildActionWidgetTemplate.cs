/*
 * Builds the window in which buildings are chosen, and the cards in it. Build makes the window, a
 * strip for the cards and a text for the empty list, and hands them to a BuildActionView. It
 * passes AddPanel along as the panel template, by which a card can be made in a given strip.
 * AddPanel lays out one card and ties its parts to a BuildingPanel.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Canvas;

namespace Viruzurive.Game.Metagame.City.Build;

internal sealed class BuildActionWidgetTemplate : ViewTemplate<BuildActionView>
{
    private const float PanelWidth = 190, PanelHeight = 262, Gap = 12, PanelsInSight = 4;

    public override string path => "Metagame/UI/Widgets/BuildActionWidget";

    protected override SceneObject Build(Transform? parent)
    {
        // Room for four panels: 4 * (190 + 12) + 24 = 832, with an edge on each side. The width
        // follows when a panel's size or the gap changes.
        KitWindow window = new("BuildActionWidget", parent, width: 2 * KitWindow.Edge + PanelsInSight * (PanelWidth + Gap) + 24);
        window.AddTitle("city/ID_BUILD_TITLE");
        CustomScrollRect strip = window.content.AddStrip(Gap).Taking(height: PanelHeight + 16);
        // Lies inside the strip, 40 from each of its sides. The view receives it as
        // noBuildingsWarning.
        Label nothing = strip.transform.AddText(TextStyles.Message, "city/ID_NOTHING_TO_BUILD", align: new(.5f), name: "Nothing", wraps: true);
        nothing.rectangle.Stretch(40, 40, 40, 40);
        BuildActionView view = window.top.Add(new BuildActionView
        {
            bornVisible = false, fadeBackground = true, closeOnBackground = true, animatedPart = window.animatedPart, scrollRect = strip, noBuildingsWarning = nothing.sceneObject, panelTemplate = AddPanel,
        });
        // Has to come after the view, whose Close it calls.
        window.AddClose(view.Close);
        return window.top;
    }

    private static BuildingPanel AddPanel(Transform strip) => Assembly.Run(() =>
    {
        // Declared before the card because both click handlers capture it, and assigned only when
        // all the parts exist. The handlers read the variable when they are clicked, not when they
        // are made, so the null is gone by then; a click during the assembly would still meet it.
        BuildingPanel? panel = null;
        Button card = strip.AddCard(() => panel!.Click(), "Building").Taking(PanelWidth, PanelHeight);
        // The size is given twice, to the layout above and to the rectangle here, so the two have
        // to stay alike.
        card.sceneObject.rectangle.sizeDelta = new(PanelWidth, PanelHeight);
        Label name = card.transform.AddText(TextStyles.RowTitle, align: new(.5f), name: "Name");
        name.rectangle.Pin(new(.5f, 1), new(0, -10), new(PanelWidth - 24, 44));
        RectTransform frame = card.transform.AddPlace("Frame");
        // The name reaches from 10 to 54 below the top, so the frame begins at 58.
        frame.Pin(new(.5f, 1), new(0, -58), new(PanelWidth - 28, 160));
        Image picture = frame.AddPlace("Picture").sceneObject.Add<Image>();
        // Fits the whole picture into the frame of 162 by 160 without distorting it.
        picture.sceneObject.Add(new KeepAspect { fit = AspectFit.Inside });
        Row price = card.transform.AddRow(6, "Price").Taking(height: 36);
        (price.alignment, price.fillsAcross) = (new(.5f), false);
        price.sceneObject.rectangle.Pin(new(.5f, 0), new(0, 14), new(PanelWidth - 24, 36));
        Image coin = price.transform.AddIcon("silver", "/small");
        Label amount = price.transform.AddText(TextStyles.PriceButton, align: new(0, .5f), name: "Amount");
        Label level = card.transform.AddText(TextStyles.Label, align: new(.5f), name: "Level").Taking(height: 36);
        // The same place and size as the price row, 166 by 36 at the bottom. The two would cover
        // each other, so a card can show only one of them; the panel gets both.
        level.rectangle.Pin(new(.5f, 0), new(0, 14), new(PanelWidth - 24, 36));
        Button about = card.transform.AddIconButton("button/round", "question", () => panel!.AskInfo(), "Info").Free();
        about.sceneObject.rectangle.Pin(new(1, 0), new(-8, 60), new(38));
        panel = card.sceneObject.Add(new BuildingPanel
        {
            buildingImage = picture, buildingName = name, priceIcon = coin, priceText = amount, requireCityLevelLabel = level, pricePanel = price.sceneObject,
        });
        return card.sceneObject;
    }).Get<BuildingPanel>();
}
