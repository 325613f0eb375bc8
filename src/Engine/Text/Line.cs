namespace Viruzurive.Engine.Text;

/// <summary>One line of a text: its signs, from the first to the one before <c>Until</c>.</summary>
/// <param name="Width">The line's width without the spaces at its end.</param>
internal readonly record struct Line(int From, int Until, float Width);
