namespace Viruzurive.PlayerView.Shop.Products;

/// <summary>The products of a window side by side. Each panel's object bears its product's id as its name.</summary>
/// <param name="addPanel">Makes a product's panel below the given parent.</param>
public sealed class ProductRow<T>(CustomScrollRect scrollRect, Func<Transform, T> addPanel)
    where T : Component
{
    private readonly List<T> panels = [];
    private T? leftmost;
    private bool isAsked;

    /// <summary>Called with each new panel before it is filled.</summary>
    public Action<T>? added { get; init; }

    public IReadOnlyList<T> all => panels;

    public T? Find(string productId) => panels.Find(panel => panel.sceneObject.name == productId);

    /// <summary>The product's panel, which is created if there is none yet.</summary>
    public T GetFor(string productId)
    {
        if (Find(productId) is { } own)
            return own;
        T panel = Add();
        panel.sceneObject.name = productId;
        return panel;
    }

    /// <summary>For rows whose products change: shows as many panels as there are products, and fills each.</summary>
    public void Fill<TInfo>(IReadOnlyList<TInfo> products, Action<T, TInfo> fill)
    {
        while (panels.Count < products.Count)
            Add();
        for (int i = 0; i < panels.Count; i++)
        {
            panels[i].sceneObject.active = i < products.Count;
            if (i < products.Count)
                fill(panels[i], products[i]);
        }
        scrollRect.world.pointers.IgnoreUnseenPresses(); // nobody buys at a price that has just come up below his pointer
        Arrange();
    }

    /// <summary>
    /// Lays out the panels after some were added, shown or hidden. In a closed window, this waits until the window opens.
    /// </summary>
    /// <param name="first">The panel to put at the left edge; none for the first product.</param>
    public void Arrange(T? first = null)
    {
        leftmost = first;
        if (isAsked)
            return;
        isAsked = true;
        scrollRect.StartRoutine(ArrangeWhenSeen());
    }

    private IEnumerator ArrangeWhenSeen()
    {
        yield return Wait.Until(() => !CanvasGroup.Hides(scrollRect.transform));
        isAsked = false;
        if (leftmost is { isDestroyed: false })
            scrollRect.ShowAtStart(leftmost.sceneObject.rectangle);
        else
            scrollRect.horizontalNormalizedPosition = 0;
    }

    private T Add()
    {
        T panel = addPanel(scrollRect.content);
        panels.Add(panel);
        added?.Invoke(panel);
        return panel;
    }
}
