namespace Viruzurive.Engine.Canvas.Layouts;

/// <summary>A component that knows how much room its object would like to have.</summary>
public interface IContent
{
    /// <summary>With room without end.</summary>
    float wishedWidth { get; }
    float WishedHeight(float width);
}
