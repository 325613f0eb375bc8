namespace Viruzurive.Engine.Screens;

/// <summary>The clipboard of a game without a window. It leaves the system's clipboard alone.</summary>
internal sealed class OwnClipboard : IClipboard
{
    public string text { get; set; } = "";
}
