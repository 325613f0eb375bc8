namespace Viruzurive.Core.Device;

public interface IUrlOpener
{
    bool CanOpenUrl(string url);
    void OpenUrl(string url);
}
