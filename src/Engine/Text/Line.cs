namespace Viruzurive.Engine.Text;

/// <summary>The signs from one to before another.</summary>
/// <param name="Width">Without the spaces at its end.</param>
internal readonly record struct Line(int From, int Until, float Width);
