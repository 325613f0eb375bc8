using Viruzurive.Core.Device;

namespace Viruzurive.Player.Storage;

/// <summary>A desktop has no such store: nothing is kept, and nothing found.</summary>
public sealed class DeviceProtectedLocalStorage : ObjectUnderProfiler, IDeviceProtectedLocalStorage
{
    public void SaveValue(string name, string value) { }

    public string? GetValue(string name) => null;
}
