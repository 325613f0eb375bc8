using Viruzurive.Core.Device;

namespace Viruzurive.Player.Storage;

/// <summary>Replaces a mobile device's protected storage on a desktop, which has none: nothing is saved and nothing is found.</summary>
public sealed class DeviceProtectedLocalStorage : ObjectUnderProfiler, IDeviceProtectedLocalStorage
{
    public void SaveValue(string name, string value) { }

    public string? GetValue(string name) => null;
}
