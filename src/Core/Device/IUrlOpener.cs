namespace Viruzurive.Core.Device;

public interface IUrlOpener
{
    bool CanOpenUrl(string url);

    /// <returns>Whether a browser has been found for the address.</returns>
    bool OpenUrl(string url);
}
