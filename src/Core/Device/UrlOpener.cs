using Viruzurive.Engine.Screens;

namespace Viruzurive.Core.Device;

public interface IUrlOpener
{
    bool CanOpenUrl(string url);

    /// <returns>Whether a browser has been found for the address.</returns>
    bool OpenUrl(string url);
}

public sealed class UrlOpener(Screen screen) : ObjectUnderProfiler, IUrlOpener
{
    /// <summary>
    /// Whether the address is a page of the web. Callers ask this of addresses that come from outside, so that none of them starts a program.
    /// </summary>
    public bool CanOpenUrl(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out Uri? page) && (page.Scheme == Uri.UriSchemeHttp || page.Scheme == Uri.UriSchemeHttps);

    /// <summary>Hands any address to the system. The store's has a scheme of its own.</summary>
    public bool OpenUrl(string url) => screen.OpenLink(url);
}
