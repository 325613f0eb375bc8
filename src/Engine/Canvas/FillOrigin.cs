namespace Viruzurive.Engine.Canvas;

/// <summary>The side at which a picture begins that is shown in part.</summary>
public enum FillOrigin
{
    Left,
    Right,
    Bottom,
    Top,
}
