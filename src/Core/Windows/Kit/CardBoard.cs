using Viruzurive.Engine.Canvas;

namespace Viruzurive.Core.Windows.Kit;

/// <summary>Belongs to a window with cards side by side: it is as wide as they need, where the screen is. Few of them stand in the middle.</summary>
public sealed class CardBoard : Component
{
    /// <summary>Leaves room for a title.</summary>
    public const float LeastWidth = 528;

    private const float Beside = 24;

    /// <summary>Made by <see cref="KitLists.AddStrip"/>.</summary>
    public required CustomScrollRect strip { get; init; }

    /// <summary>The window's frame.</summary>
    public required RectTransform frame { get; init; }

    /// <summary>What stands in front of the strip takes so much.</summary>
    public float before { get; init; }

    /// <summary>Whoever adds cards, takes some away or changes their width calls it.</summary>
    public void Fit()
    {
        RectTransform content = strip.content;
        float gap = content.sceneObject.Get<Row>().gap, cards = -gap;
        foreach (Transform card in content.children)
            if (card.sceneObject.active) cards += card.sceneObject.rectangle.size.X + gap;
        float needed = before + cards + 2 * KitWindow.Edge, wide = Math.Min(Math.Max(needed, LeastWidth), sceneObject.rectangle.size.X - 2 * Beside), middle = needed < wide ? .5f : 0;
        frame.size = frame.size with { X = wide };
        (content.anchorMin, content.anchorMax, content.pivot) = (new(middle, 0), new(middle, 1), new(middle, .5f));
        content.anchoredPosition = Vector2.Zero;
        world.canvases.LayOut();
    }

    /// <summary>Brings a card to the left edge, as far as there are others behind it.</summary>
    public void ScrollTo(Transform card)
    {
        float hidden = strip.content.size.X - strip.viewport.size.X;
        if (hidden <= 0) return;
        RectTransform place = card.sceneObject.rectangle;
        strip.horizontalNormalizedPosition = Math.Clamp((strip.content.ToLocal(place.ToWorld(place.rect.Lower)).X - strip.content.rect.Lower.X) / hidden, 0, 1);
    }

    protected override void Created() => Listen(() => world.view.OnResized += Fit, () => world.view.OnResized -= Fit);
}
