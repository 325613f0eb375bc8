using Viruzurive.Engine.Controls;
using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Canvas.Layouts;

/// <summary>Makes a list that scrolls as high as what it holds, as far as there is room.</summary>
public sealed class ScrolledContent : Component, IContent
{
    public required CustomScrollRect view { get; init; }

    /// <summary>What the list's frame takes away from its content, across and down.</summary>
    public required Vector2 frame { get; init; }

    /// <summary>The least height of the list, such as that of the words which an empty one shows.</summary>
    public float leastHeight { get; init; }

    /// <summary>The most height of the list, for those beside which other things stand.</summary>
    public float mostHeight { get; init; } = float.PositiveInfinity;

    public float wishedWidth => 0;
    public bool scrolls => true;

    public float WishedHeight(float width) =>
        Math.Clamp(view.content.sceneObject.Get<Layout>().WishedHeight(width - frame.X) + frame.Y, leastHeight, mostHeight);
}
