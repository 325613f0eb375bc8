using Viruzurive.Engine.Screens;

namespace Viruzurive.Core.Device;

public sealed class UrlOpener(Screen screen) : ObjectUnderProfiler, IUrlOpener
{
    /// <summary>Pages only: nothing that comes from outside may start a program.</summary>
    public bool CanOpenUrl(string url) => Uri.TryCreate(url, UriKind.Absolute, out Uri? page) && (page.Scheme == Uri.UriSchemeHttp || page.Scheme == Uri.UriSchemeHttps);
    public void OpenUrl(string url) => screen.OpenLink(url);
}
