/*
 * Lets other code read the device's identifier without depending on the platform.
 */
namespace Viruzurive.Core.Device;

public interface IDeviceIdProvider
{
    string deviceId { get; }
}
