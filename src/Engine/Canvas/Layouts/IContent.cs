namespace Viruzurive.Engine.Canvas.Layouts;

/// <summary>A component that knows how much room its object would like to have.</summary>
public interface IContent
{
    /// <summary>The width that the content would take if there were no limit to it.</summary>
    float wishedWidth { get; }
    float WishedHeight(float width);

    /// <summary>Whether the content scrolls: it gives way where a column has less room than it wishes for.</summary>
    bool scrolls => false;
}
