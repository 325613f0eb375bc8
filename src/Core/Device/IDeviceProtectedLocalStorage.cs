namespace Viruzurive.Core.Device;

/// <summary>A store that outlives the game's removal, on platforms that have one.</summary>
public interface IDeviceProtectedLocalStorage
{
    void SaveValue(string name, string value);
    string? GetValue(string name);
}
