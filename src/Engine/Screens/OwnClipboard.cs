namespace Viruzurive.Engine.Screens;

/// <summary>Where there is no window, nobody else's clipboard is touched.</summary>
internal sealed class OwnClipboard : IClipboard
{
    public string text { get; set; } = "";
}
