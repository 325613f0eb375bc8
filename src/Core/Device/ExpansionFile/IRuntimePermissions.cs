/*
 * Checks and requests permissions by name; a request reports its outcome through callbacks.
 */
namespace Viruzurive.Core.Device.ExpansionFile;

public interface IRuntimePermissions
{
    bool IsGranted(string permission);
    void Request(string permission, Action<string> granted, Action<string> denied, Action<string> deniedForEver);
}
