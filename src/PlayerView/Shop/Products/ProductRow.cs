using Viruzurive.Engine.Frames;

namespace Viruzurive.PlayerView.Shop.Products;

/// <summary>The products of a window side by side: few stand in the middle, many begin at the left. Each panel's object bears its product's id as its name.</summary>
/// <param name="addPanel">Makes one below the row.</param>
public sealed class ProductRow<T>(CustomScrollRect scrollRect, Func<Transform, T> addPanel) where T : Component
{
    private readonly List<T> panels = [];
    private T? leftmost;
    private bool isAsked;

    /// <summary>Gets each new one before it is filled.</summary>
    public Action<T>? added { get; init; }

    public IReadOnlyList<T> all => panels;

    public T? Find(string productId) => panels.Find(panel => panel.sceneObject.name == productId);

    /// <summary>A product keeps its panel.</summary>
    public T GetFor(string productId)
    {
        if (Find(productId) is { } own) return own;
        T panel = Add();
        panel.sceneObject.name = productId;
        return panel;
    }

    /// <summary>For rows whose products change: shows as many panels as there are products, and fills each.</summary>
    public void Fill<TInfo>(IReadOnlyList<TInfo> products, Action<T, TInfo> fill)
    {
        while (panels.Count < products.Count) Add();
        for (int i = 0; i < panels.Count; i++)
        {
            panels[i].sceneObject.active = i < products.Count;
            if (i < products.Count) fill(panels[i], products[i]);
        }
        Arrange();
    }

    /// <summary>After panels were added, shown or hidden. What nobody sees has no places yet: it is done as soon as the window opens.</summary>
    /// <param name="first">Stands at the left edge then; else the row begins with its first product.</param>
    public void Arrange(T? first = null)
    {
        leftmost = first;
        if (isAsked) return;
        isAsked = true;
        scrollRect.StartRoutine(ArrangeWhenSeen());
    }

    private IEnumerator ArrangeWhenSeen()
    {
        yield return Wait.Until(() => !CanvasGroup.Hides(scrollRect.transform));
        isAsked = false;
        scrollRect.world.canvases.LayOut();
        RectTransform content = scrollRect.content;
        float hidden = content.size.X - scrollRect.viewport.size.X, share = hidden <= 0 ? .5f : 0;
        if (content.pivot.X != share) (content.anchorMin, content.anchorMax, content.pivot, content.anchoredPosition) = (new(share, 0), new(share, 1), new(share, .5f), Vector2.Zero);
        RectTransform? panel = leftmost is { isDestroyed: false } ? leftmost.sceneObject.rectangle : null;
        scrollRect.horizontalNormalizedPosition = hidden <= 0 || panel is null ? 0 : Math.Clamp((content.ToLocal(panel.ToWorld(panel.rect.Lower)).X - content.rect.Lower.X) / hidden, 0, 1);
    }

    private T Add()
    {
        T panel = addPanel(scrollRect.content);
        panels.Add(panel);
        added?.Invoke(panel);
        return panel;
    }
}
