using Viruzurive.Common.Stores;

namespace Viruzurive.Core.Device;

public interface IDeviceIdProvider
{
    string deviceId { get; }
}

/// <summary>
/// Gives this device a permanent id. Where no store outlives the game's removal, the id is random and made at the first start.
/// </summary>
public sealed class DeviceIdProvider(IDeviceProtectedLocalStorage localStorage, IPreferences preferences)
    : ObjectUnderProfiler,
        IDeviceIdProvider
{
    private const string DeviceId = "DEVICE_ID";

    public string deviceId
    {
        get
        {
            if (localStorage.GetValue(DeviceId) is { Length: > 0 } kept)
                return kept;
            string id = preferences.GetText(DeviceId);
            if (id.Length == 0)
                preferences.SetText(DeviceId, id = Guid.NewGuid().ToString());
            localStorage.SaveValue(DeviceId, id);
            return id;
        }
    }
}
