using Viruzurive.Common.Stores;

namespace Viruzurive.Core.Device;

/// <summary>
/// Names this device once and for all. Where nothing outlives the game's removal, the name is made up at the first start and says nothing
/// of the machine.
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
