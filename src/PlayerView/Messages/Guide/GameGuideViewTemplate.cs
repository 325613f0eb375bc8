/*
 * Builds the help window and the parts that fill it. Build makes the frame with two scroll lists,
 * sections on the left and texts on the right, and passes their contents to a GameGuideView. That
 * view later calls AddSection for each section and AddAnswer for each text to show, so these two
 * work on lists that already exist. Clicks go back the other way: a header or a line calls chosen
 * with its section and index, and the view then replaces the texts on the right.
 */
namespace Viruzurive.PlayerView.Messages.Guide;

internal sealed class GameGuideViewTemplate : ViewTemplate<GameGuideView>
{
    public const string Path = "Metagame/UI/Widgets/HelpView";

    private const float SectionsWidth = 290,
        SectionHeight = 58;

    public override string path => Path;

    /// <param name="chosen">Gets the section and its line, or -1 for the section itself.</param>
    public static GameGuideSection AddSection(Transform list, HelpSectionSettings settings, Action<GameGuideSection, int> chosen) =>
        Assembly
            .Run(() =>
            {
                Column whole = list.AddColumn(4, "Section");
                whole.growsHigh = true;
                Image panel = whole.transform.AddSurface("window/panel", "Header").Taking(height: SectionHeight);
                panel.color = TintOf(settings.color);
                panel.sceneObject.Add(
                    new Row
                    {
                        margins = new(14, 8),
                        gap = 10,
                        alignment = new(0, .5f),
                        fillsAcross = false,
                    }
                );
                // Without an icon the title begins at the left margin.
                if (settings.icon.Length > 0)
                    panel.transform.AddIcon(settings.icon);
                panel.transform.AddText(TextStyles.RowTitle, settings.localizationId, wraps: true).Taking(share: 1);
                Image arrow = panel.transform.AddIcon("play", "/small");
                // A section without lines has nothing to fold out, so its arrow is hidden.
                arrow.sceneObject.active = settings.items.Length > 0;
                Column items = whole.transform.AddColumn(4, "Items");
                (items.growsHigh, items.margins) = (true, new(14, 0, 0, 0));
                // The lines are made before the section that holds them, so their handlers capture
                // this variable. It is set below, before a click can come.
                GameGuideSection? section = null;
                // Each handler keeps its own index, so the third line reports 2, the place that
                // GameGuideView uses to look up its texts.
                Button[] lines = [.. settings.items.Select((item, i) => AddItem(items.transform, item, () => chosen(section!, i)))];
                section = whole.sceneObject.Add(
                    new GameGuideSection
                    {
                        settings = settings,
                        arrow = arrow,
                        items = items.sceneObject,
                        lines = lines,
                        header = panel.sceneObject.AddClicking(
                            new Button
                            {
                                image = panel,
                                clicked = () =>
                                {
                                    // items.active is the state before the click, so this reverses
                                    // it. For a section without lines Fold leaves items inactive,
                                    // and only the hidden arrow turns.
                                    section!.Fold(!section.items.active);
                                    // If the header was already chosen, the view ignores this
                                    // call, so folding keeps the texts and the reading place.
                                    chosen(section, -1);
                                },
                            }
                        ),
                    }
                );
                // Sections start folded in; this also sets the arrow to match.
                section.Fold(false);
                return whole.sceneObject;
            })
            .Get<GameGuideSection>();

    public static void AddAnswer(Transform list, HelpTextSettings text)
    {
        Column answer = list.AddColumn(4, "Answer");
        (answer.growsHigh, answer.margins) = (true, new(8, 6));
        answer.transform.AddText(TextStyles.RowTitle, text.headerId, wraps: true);
        // With no pieces, the question stands alone.
        foreach (string piece in text.content)
            answer.transform.AddText(TextStyles.Body, piece, wraps: true);
    }

    private static Button AddItem(Transform list, HelpSectionSubItemSettings item, Action chosen)
    {
        Image panel = list.AddSurface("window/panel", "Item");
        panel.sceneObject.Add(new Column { margins = new(12, 8), growsHigh = true });
        panel.transform.AddText(TextStyles.Body, item.localizationId, wraps: true);
        return panel.sceneObject.AddClicking(new Button { image = panel, clicked = chosen });
    }

    // The colours of sections are pale, since they tint a picture of paper.
    private static Vector4 TintOf(HelpSectionColor color) =>
        color switch
        {
            HelpSectionColor.Blue => new(.78f, .9f, 1, 1),
            HelpSectionColor.Green => new(.82f, .97f, .8f, 1),
            HelpSectionColor.Orange => new(1, .86f, .7f, 1),
            HelpSectionColor.Pink => new(1, .82f, .87f, 1),
            HelpSectionColor.Violet => new(.9f, .84f, 1, 1),
            _ => new(1, .95f, .66f, 1),
        };

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("HelpView", parent, 900, 640);
        window.AddTitle("settings/ID_HELP_BUTTON");
        Row halves = window.content.AddRow(16, "Halves").Taking(share: 1);
        halves.fillsAcross = true;
        // The sections keep 290 of the width, and the text takes all that remains.
        CustomScrollRect sections = halves.transform.AddList(6, "Sections").Taking(width: SectionsWidth);
        CustomScrollRect text = halves.transform.AddList(10, "Text").Taking(share: 1);
        GameGuideView view = window.top.Add(
            new GameGuideView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                sectionCards = sections.content,
                text = text,
            }
        );
        window.AddClose(view.Close);
        return window.top;
    }
}
