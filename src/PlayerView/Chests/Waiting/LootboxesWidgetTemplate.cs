/*
 * Builds the window of waiting chests in code: a title, a strip for the cards and a way to close
 * it. The cards aren't made here but by AddPanel, which the view keeps as its template and calls
 * once for each type it is given. A card is wired to its buttons while it is still blank, and gets
 * its type, name and picture later through FillWith.
 */
using Viruzurive.Core.Windows.Elements;

namespace Viruzurive.PlayerView.Chests.Waiting;

internal sealed class LootboxesWidgetTemplate : ViewTemplate<LootboxesView>
{
    /// <summary>
    /// The places inside a card are written as plain numbers that fit this size, so a change here
    /// means checking them in AddPanel too.
    /// </summary>
    private const float PanelWidth = 190,
        PanelHeight = 276,
        Gap = 16;

    public override string path => "Metagame/UI/Widgets/LootboxesWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("LootboxesWidget", parent, CardBoard.LeastWidth);
        window.AddTitle("lootboxes/ID_TITLE");
        // The strip is 276 + 16 = 292 high, a little more than a card.
        CustomScrollRect strip = window.AddCards(Gap).Taking(height: PanelHeight + 16);
        LootboxesView view = window.top.Add(
            new LootboxesView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                panelTemplate = AddPanel,
                scrollRect = strip,
            }
        );
        // Has to follow the creation of the view, whose Close it passes on.
        window.AddClose(view.Close);
        return window.top;
    }

    private static LootboxPanel AddPanel(Transform strip) =>
        Assembly
            .Run(() =>
            {
                Image card = strip.AddSurface("window/panel", "Chest");
                card.rectangle.sizeDelta = new(PanelWidth, PanelHeight);
                card.Taking(width: PanelWidth, height: PanelHeight);
                Label name = card.transform.AddText(TextStyles.Heading with { Size = 19 }, align: new(.5f), name: "Name");
                // The name starts 12 below the top and is 30 high, so the picture begins at 42.
                // With its 160 it ends at 202, which leaves 74 of the 276 for the buttons.
                name.rectangle.Pin(new(.5f, 1), new(0, -12), new(PanelWidth - 16, 30));
                Image picture = card.transform.AddPlace("Picture").sceneObject.Add<Image>();
                picture.rectangle.Pin(new(.5f, 1), new(0, -42), new(160));
                Label amount = card.transform.AddBadge("Amount");
                Button about = card.transform.AddIconButton("button/round", "question", name: "Info"),
                    open = card.transform.AddButton(ButtonKind.Main, "lootboxes/ID_OPEN");
                about.sceneObject.rectangle.Pin(new(1, 0), new(-8, 13), new(46));
                open.sceneObject.rectangle.Pin(new(0, 0), new(10, 13), new(KitButtons.Narrowest, KitButtons.Height));
                // Comes after the parts because its required members take them. The marker sits on
                // the parent of the amount's label, so the label must have one.
                LootboxPanel panel = card.sceneObject.Add(
                    new LootboxPanel
                    {
                        lootboxName = name,
                        lootboxImage = picture,
                        group = card.sceneObject.Add<CanvasGroup>(),
                        lootboxesAmount = amount.transform.parent!.sceneObject.Add(new EventMarker { eventsAmount = amount }),
                    }
                );
                (open.clicked, about.clicked) = (panel.OpenClicked, panel.InfoClicked);
                // The card itself is handed back, and the panel is then fetched from it.
                return card.sceneObject;
            })
            .Get<LootboxPanel>();
}
