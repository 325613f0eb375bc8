namespace Viruzurive.Engine.Text;

/// <summary>A component that shows a text, on a canvas or in the world.</summary>
public interface ITextLabel
{
    string text { get; set; }

    /// <summary>The colour of the letters that have none of their own: red, green, blue, opacity.</summary>
    Vector4 color { get; set; }

    /// <summary>The laid out text, for effects that move or fade single letters.</summary>
    TextBlock block { get; }
}
