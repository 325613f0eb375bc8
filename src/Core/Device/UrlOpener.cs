using Viruzurive.Engine.Screens;

namespace Viruzurive.Core.Device;

public sealed class UrlOpener(Screen screen) : ObjectUnderProfiler, IUrlOpener
{
    /// <summary>Encrypted pages only: nothing that comes from outside may start a program.</summary>
    public static bool IsPage(string url) => Uri.TryCreate(url, UriKind.Absolute, out Uri? page) && page.Scheme == Uri.UriSchemeHttps;

    public bool CanOpenUrl(string url) => IsPage(url);

    public bool OpenUrl(string url)
    {
        if (IsPage(url))
            return screen.OpenLink(url);
        Log.Warning("UrlOpener.OpenUrl ~ this is no encrypted page");
        return false;
    }
}
