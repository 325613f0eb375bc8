namespace Viruzurive.Engine.Canvas;

/// <summary>Takes the pointer where nothing is seen.</summary>
public sealed class TouchArea : Graphic
{
    public TouchArea()
    {
        blocksPointer = true;
    }

    protected internal override void Draw(CanvasPainter painter, in Matrix3x2 place) { }
}
