using Viruzurive.Common.Stores;

namespace Viruzurive.Player.Storage;

public sealed class UserInfoOfflineStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk) : UserInfoStorage(data, disk)
{
    /// <summary>Where the online client keeps the id of its player on this device.</summary>
    private const string OnlineClientUserIdKey = "LULSID";

    private readonly IPreferences preferences = disk.preferences;

    /// <summary>A name of only spaces counts as none, so that the player can choose one.</summary>
    public override string cityName
    {
        get => GetKey("UCN", "").Trim();
        set => SetKey("UCN", value);
    }

    public override string userGameId
    {
        get
        {
            if (GetKey("UOI", "") is { Length: > 0 } id)
                return id;
            string created = CreateNewUserGameId();
            SetKey("UOI", created);
            return created;
        }
    }

    private string CreateNewUserGameId() =>
        preferences.GetText(OnlineClientUserIdKey) is { Length: > 0 } online ? online : Guid.NewGuid().ToString();
}
