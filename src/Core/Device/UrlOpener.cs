using Viruzurive.Engine.Screens;

namespace Viruzurive.Core.Device;

public sealed class UrlOpener(Screen screen) : ObjectUnderProfiler, IUrlOpener
{
    public bool CanOpenUrl(string url) => true;
    public void OpenUrl(string url) => screen.OpenLink(url);
}
