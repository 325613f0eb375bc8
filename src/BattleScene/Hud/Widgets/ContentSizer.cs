/*
 * Measures the content's rectangle in each late frame, adds the spacing, raises the sum to the
 * minimum, subtracts deltaSize and gives the panel the result.
 */
using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleScene.Hud.Widgets;

/// <summary>Keeps its panel as large as a content that lies elsewhere, with room around it.</summary>
public sealed class ContentSizer : ComponentUnderProfiler
{
    private const float Least = .001f;

    private Vector2 old;

    public required SceneObject content { get; init; }
    public IntVector2 spacing { get; init; } = new(150, 60);
    public IntVector2 minSize { get; init; } = new(400, 180);
    public Vector2 deltaSize { get; init; }

    protected override void LateFrame()
    {
        if (transform is not RectTransform panel || content.transform is not RectTransform measured)
            return;
        // With the default spacing and minimum, a content of 300 by 100 becomes 450 by 160, and
        // the minimum lifts that to 450 by 180.
        Vector2 size = Vector2.Max(measured.size + new Vector2(spacing.x, spacing.y), new(minSize.x, minSize.y)) - deltaSize;
        Vector2 change = Vector2.Abs(size - old);
        // The axes are judged apart: one that has changed by .001 or less keeps its old size,
        // while the other may still move.
        old = new(change.X > Least ? size.X : old.X, change.Y > Least ? size.Y : old.Y);
        panel.size = old;
    }
}
