namespace Viruzurive.PlayerView.Messages.Guide;

internal sealed class GameGuideViewTemplate : ViewTemplate<GameGuideView>
{
    public const string Path = "Metagame/UI/Widgets/HelpView";

    private const float SectionsWidth = 226, SectionHeight = 58;

    public override string path => Path;

    public static Button AddSection(Transform list, HelpSectionSettings section, Action chosen)
    {
        Image panel = list.AddSurface("window/panel", "Section").Taking(height: SectionHeight);
        panel.sceneObject.Add(new Row { margins = new(14, 8), gap = 10, alignment = new(0, .5f), fillsAcross = false });
        panel.transform.AddIcon(section.icon);
        panel.transform.AddText(TextStyles.RowTitle, section.localizationId, wraps: true).Taking(share: 1);
        return panel.sceneObject.Add(new Button { image = panel, clicked = chosen });
    }

    public static void AddAnswer(Transform list, HelpTextSettings text)
    {
        Column answer = list.AddColumn(4, "Answer");
        (answer.growsHigh, answer.margins) = (true, new(8, 6));
        answer.transform.AddText(TextStyles.RowTitle, text.headerId, wraps: true);
        answer.transform.AddText(TextStyles.Body, text.contentId, wraps: true);
    }

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("HelpView", parent, 900, 640);
        window.AddTitle("settings/ID_HELP_BUTTON");
        Row halves = window.content.AddRow(16, "Halves").Taking(share: 1);
        halves.fillsAcross = true;
        Column sections = halves.transform.AddColumn(6, "Sections").Taking(width: SectionsWidth);
        CustomScrollRect text = halves.transform.AddList(10, "Text").Taking(share: 1);
        GameGuideView view = window.top.Add(new GameGuideView
        {
            bornVisible = false, fadeBackground = true, closeOnBackground = true, animatedPart = window.animatedPart, sectionCards = sections.transform, text = text,
        });
        window.AddClose(view.Close);
        return window.top;
    }
}
