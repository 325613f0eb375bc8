namespace Viruzurive.PlayerView.Messages.Guide;

/// <summary>The window of the game's help, with the sections on the left, and questions and answers on the right.</summary>
public sealed class GameGuideView : Widget
{
    private readonly List<GameGuideSection> cards = [];
    private (GameGuideSection Section, int Item)? selection;

    public required Transform sectionCards { get; init; }
    public required CustomScrollRect text { get; init; }

    /// <summary>Shows the first section from its top, with all sections folded in.</summary>
    public void FillWith(IReadOnlyList<HelpSectionSettings> sections)
    {
        sectionCards.DestroyChildren();
        cards.Clear();
        selection = null;
        foreach (HelpSectionSettings section in sections)
            cards.Add(GameGuideViewTemplate.AddSection(sectionCards, section, Choose));
        if (cards.Count > 0)
            Choose(cards[0], -1);
        else
            text.content.DestroyChildren();
        text.verticalNormalizedPosition = 1;
    }

    private void Choose(GameGuideSection chosen, int item)
    {
        if (selection == (chosen, item))
            return; // whoever folds a section goes on reading where he was
        selection = (chosen, item);
        foreach (GameGuideSection card in cards)
            card.ShowChosen(card == chosen, item);
        text.content.DestroyChildren();
        foreach (HelpTextSettings one in item < 0 ? chosen.settings.texts : chosen.settings.items[item].texts)
            GameGuideViewTemplate.AddAnswer(text.content, one);
    }
}

/// <summary>A section of the list. Touching it folds its lines out or in.</summary>
public sealed class GameGuideSection : Component
{
    public required HelpSectionSettings settings { get; init; }
    public required Button header { get; init; }
    public required Image arrow { get; init; }
    public required SceneObject items { get; init; }
    public required IReadOnlyList<Button> lines { get; init; }

    public void Fold(bool open)
    {
        items.active = open && lines.Count > 0;
        arrow.transform.localRotation = open ? -90 : 0;
    }

    /// <param name="item">The index of the chosen line; below 0 for the section itself.</param>
    public void ShowChosen(bool chosen, int item)
    {
        header.ShowChosen(chosen && item < 0);
        for (int i = 0; i < lines.Count; i++)
            lines[i].ShowChosen(chosen && item == i);
    }
}
