namespace Viruzurive.Engine.Canvas;

/// <summary>A place that can be clicked though nothing is drawn there.</summary>
public sealed class TouchArea : Graphic
{
    public TouchArea()
    {
        blocksPointer = true;
    }

    protected internal override void Draw(CanvasPainter painter, in Matrix3x2 place) { }
}
