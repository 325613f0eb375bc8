namespace Viruzurive.Core.Windows.Kit;

/// <summary>Shows whole cards only, as many as there is room for. Few of them stand in the middle.</summary>
public sealed class CardStrip : LayoutRule
{
    private const float Badge = 16,
        Rim = 10; // badges and rims reach beyond the cards

    /// <summary>The scrolling view of the cards, made by <see cref="KitLists.AddStrip"/>.</summary>
    public required CustomScrollRect view { get; init; }

    private Row cards => view.content.sceneObject.Get<Row>();

    /// <summary>The width that the strip's cards fill when there is this much room.</summary>
    public float WidthWithin(float room)
    {
        float gap = cards.gap,
            all = cards.wishedWidth - gap; // it has half a gap at either end
        if (all <= room || cards.WidthOfEach() is not { } card)
            return MathF.Min(all, room);
        return MathF.Max(1, MathF.Floor((room + gap) / (card + gap))) * (card + gap) - gap;
    }

    protected override void Apply()
    {
        float room = rectangle.size.X,
            gap = cards.gap;
        bool scrolls = cards.wishedWidth - gap > room;
        float aside = scrolls ? (room - WidthWithin(room) - gap) / 2 : -Badge,
            middle = scrolls ? 0 : .5f;
        view.viewport.Stretch(aside, -Rim, aside, -Rim);
        view.step = cards.WidthOfEach() + gap ?? 0;
        RectTransform content = view.content;
        content.sizeDelta = content.sizeDelta with { Y = -2 * Rim };
        if (content.pivot.X != middle)
            (content.anchorMin, content.anchorMax, content.pivot, content.anchoredPosition) = (
                new(middle, 0),
                new(middle, 1),
                new(middle, .5f),
                Vector2.Zero
            );
    }
}
