namespace Viruzurive.Engine.Canvas.Layouts;

public enum AspectFit
{
    HeightFollows,
    WidthFollows,

    /// <summary>The object becomes as large as its parent has room for.</summary>
    Inside,

    /// <summary>The object becomes just large enough to cover its parent.</summary>
    Around,
}
