namespace Viruzurive.PlayerView.Messages.Guide;

/// <summary>What it is about on the left, questions and answers on the right.</summary>
public sealed class GameGuideView : Widget
{
    private readonly List<Button> cards = [];
    private IReadOnlyList<HelpSectionSettings> sections = [];

    public required Transform sectionCards { get; init; }
    public required CustomScrollRect text { get; init; }

    public void FillWith(IReadOnlyList<HelpSectionSettings> sections)
    {
        if (this.sections != sections)
        {
            this.sections = sections;
            sectionCards.DestroyChildren();
            cards.Clear();
            for (int i = 0; i < sections.Count; i++)
            {
                int index = i;
                cards.Add(GameGuideViewTemplate.AddSection(sectionCards, sections[i], () => Choose(index)));
            }
        }
        Choose(0);
    }

    private void Choose(int index)
    {
        for (int i = 0; i < cards.Count; i++) cards[i].ShowChosen(i == index);
        text.content.DestroyChildren();
        foreach (HelpTextSettings one in index < sections.Count ? sections[index].texts : []) GameGuideViewTemplate.AddAnswer(text.content, one);
        world.canvases.LayOut();
        text.verticalNormalizedPosition = 1;
    }
}
