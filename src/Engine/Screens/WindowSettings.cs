namespace Viruzurive.Engine.Screens;

/// <summary>
/// How a window opens. The size counts in the desktop's units, which may be larger than pixels; a smaller display makes it smaller.
/// </summary>
public sealed record WindowSettings(string Title, int Width = 1280, int Height = 720)
{
    public bool FullScreen { get; init; }
}
