using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Canvas.Layouts;

/// <summary>What an object asks of the row, column or grid that it stands in.</summary>
public sealed class LayoutItem : Component
{
    private bool leftOut;
    private float spare;
    private float? wide;
    private float? high;

    /// <summary>Whether the layout leaves the object where it is and gives it no room.</summary>
    public bool ignored
    {
        get => leftOut;
        set => Set(ref leftOut, value);
    }

    /// <summary>The object's share of the spare room, relative to the shares of the others.</summary>
    public float share
    {
        get => spare;
        set => Set(ref spare, value);
    }

    public float? width
    {
        get => wide;
        set => Set(ref wide, value);
    }
    public float? height
    {
        get => high;
        set => Set(ref high, value);
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (isAwake)
            world.canvases.MarkLayout();
    }
}
