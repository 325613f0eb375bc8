namespace Viruzurive.Core.Windows.Kit;

/// <summary>
/// Keeps the upper edge of an open window where it is when its content becomes less: the tab that has been clicked stays under the pointer.
/// </summary>
public sealed class HeldTop : LayoutRule
{
    private bool isOpen,
        wasSeen;
    private float top;

    /// <summary>What fades in when the window opens. Until it is seen whole, the window stands in the middle of the screen.</summary>
    public required CanvasGroup window { get; init; }

    protected override void Apply()
    {
        float high = rectangle.size.Y;
        top = isOpen ? MathF.Max(top, high / 2) : high / 2;
        rectangle.anchoredPosition = new(0, top - high / 2);
    }

    protected override void LateFrame()
    {
        bool isSeen = window.alpha >= 1 && !CanvasGroup.Hides(transform);
        (isOpen, wasSeen) = (isSeen && wasSeen, isSeen);
    }
}
