namespace Viruzurive.Tests.Core.Windows;

/// <summary>What nobody could read: texts that are too long for their place or leave their window, and keys without a text.</summary>
internal static class TextFaults
{
    private const float Unseen = 2;
    private const float RibbonRise = 20; // a title stands a little above its window

    public static IEnumerable<string> In(SceneObject top)
    {
        foreach ((string place, string text) in Overflows.In(top))
            yield return $"too long for {place} [{text}]";
        foreach (Label label in top.FindAll<Label>().Where(label => label.text.Length > 0 && !CanvasGroup.Hides(label.transform)))
        {
            if (label.text.Contains("ID_", StringComparison.Ordinal) || label.text.Contains('{'))
                yield return $"a raw key in {label.sceneObject.path} [{label.text}]";
            if (Leaves(label))
                yield return $"beyond the edge: {label.sceneObject.path} [{label.text}]";
        }
    }

    /// <summary>Whether a text sticks out of its window, or out of the screen with it. Text that scrolls may be of any length.</summary>
    public static bool Leaves(Label label)
    {
        TextBlock block = label.block;
        Rectangle own = label.rectangle.rect,
            screen = new(Vector2.Zero, label.world.view.size);
        Vector2 size = new(MathF.Min(block.width, own.Width), block.height),
            lower = own.Lower + (own.Size - size) * label.align;
        Rectangle written = Between(label.rectangle, lower, lower + size);
        for (Transform? around = label.transform.parent; around is not null; around = around.parent)
        {
            if (around.sceneObject.Find<Viewport>() is not null)
                return false;
            if (around is not RectTransform frame || frame.sceneObject.Find<WholePixels>() is null)
                continue;
            Rectangle window = Between(frame, frame.rect.Lower, frame.rect.Upper + new Vector2(0, RibbonRise));
            return !window.Grown(Unseen).Contains(written) || !screen.Grown(Unseen).Contains(window);
        }
        return !screen.Grown(Unseen).Contains(written);
    }

    private static Rectangle Between(RectTransform place, Vector2 lower, Vector2 upper)
    {
        Vector2 one = place.ToWorld(lower),
            other = place.ToWorld(upper);
        return Rectangle.Between(Vector2.Min(one, other), Vector2.Max(one, other));
    }
}
