/*
 * Exposes the identifier of the device as a read-only string.
 */
namespace Viruzurive.Game.Core.Device;

public interface IDeviceIdProvider
{
    string deviceId { get; }
}
