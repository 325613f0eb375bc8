/*
 * Passes each read and write on to the screen's clipboard property.
 */
namespace Viruzurive.Engine.Screens;

internal sealed class SystemClipboard(Screen screen) : IClipboard
{
    public string text
    {
        get => screen.clipboard;
        set => screen.clipboard = value;
    }
}
