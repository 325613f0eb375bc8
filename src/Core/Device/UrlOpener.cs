using Viruzurive.Engine.Screens;

namespace Viruzurive.Core.Device;

public sealed class UrlOpener(Screen screen) : ObjectUnderProfiler, IUrlOpener
{
    /// <summary>
    /// Whether the address is an encrypted page. Only those are opened, so that nothing from outside can start a program.
    /// </summary>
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
