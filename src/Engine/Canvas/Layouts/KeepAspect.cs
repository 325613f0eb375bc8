/*
 * Recomputes the object's size from its own width or height, or from its parent's size, which
 * rules higher up have already set by then. Without a RectTransform as parent, Inside and Around
 * take the width from the height.
 */
namespace Viruzurive.Engine.Canvas.Layouts;

/// <summary>Holds the object's width at a multiple of its height.</summary>
public sealed class KeepAspect : LayoutRule
{
    private float widthByHeight = 1;
    private AspectFit how;

    public float ratio
    {
        get => widthByHeight;
        set => Set(ref widthByHeight, value);
    }
    public AspectFit fit
    {
        get => how;
        set => Set(ref how, value);
    }

    protected override void Apply()
    {
        Vector2 size = rectangle.size;
        if (how is AspectFit.Inside or AspectFit.Around && rectangle.parent is Objects.RectTransform around)
        {
            Vector2 room = around.size;
            // In a room of 200 by 100 with a ratio of 1, Inside goes by height and gives 100 by
            // 100, Around by width and gives 200 by 200.
            bool byWidth = room.X < room.Y * widthByHeight == (how == AspectFit.Inside);
            size = byWidth ? new(room.X, room.X / widthByHeight) : new(room.Y * widthByHeight, room.Y);
        }
        else
            size = how == AspectFit.HeightFollows ? size with { Y = size.X / widthByHeight } : size with { X = size.Y * widthByHeight };
        rectangle.size = size;
    }
}
