using Viruzurive.Core.Device;

namespace Viruzurive.Game.Metagame.Profile.Loading;

/// <summary>A desktop has no such store: nothing is kept, and nothing found.</summary>
public sealed class DeviceProtectedLocalStorage : ObjectUnderProfiler, IDeviceProtectedLocalStorage
{
    public void SaveValue(string name, string value)
    {
    }

    public string? GetValue(string name) => null;
}
