namespace Viruzurive.Engine.Canvas.Layouts;

public enum AspectFit
{
    HeightFollows,
    WidthFollows,

    /// <summary>As large as the parent allows.</summary>
    Inside,

    /// <summary>As small as covers the parent.</summary>
    Around,
}
