namespace Viruzurive.Player.Storage;

public abstract class UserInfoStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        IUserInfoStorage
{
    public const string STORAGE_ID = "user_info";

    protected override IReadOnlyList<string> moments => ["GST"];

    public abstract string userGameId { get; }
    public abstract string cityName { get; set; }

    public long gameStartTime
    {
        get => GetLong("GST", -1);
        set => SetLong("GST", value);
    }
    public bool statisticsWatched
    {
        get => GetFlag("USW");
        set => SetFlag("USW", value);
    }
    public int lastSocialNetworkConnectionSuggestionCityLevel
    {
        get => GetInt("LSNCSCL");
        set => SetInt("LSNCSCL", value);
    }
    public bool isRated
    {
        get => GetFlag("IRT");
        set => SetFlag("IRT", value);
    }
    public string socialNetworkUserId
    {
        get => GetKey("SNI", "");
        set => SetKey("SNI", value);
    }

    public void SetDeepLinkRewardApplied(string url) => SetFlag(url, true);

    public bool GetDeepLinkRewardApplied(string url) => GetFlag(url);
}
