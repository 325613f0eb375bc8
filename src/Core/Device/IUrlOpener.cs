namespace Viruzurive.Core.Device;

public interface IUrlOpener
{
    bool CanOpenUrl(string url);

    /// <returns>Whether a browser has been found for it.</returns>
    bool OpenUrl(string url);
}
