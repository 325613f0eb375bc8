namespace Viruzurive.Player.Storage;

/// <summary>The player and the account that the profile belongs to.</summary>
public interface IUserInfoStorage
{
    /// <summary>The player's id. It is created when it is first read, and then saved.</summary>
    string userGameId { get; }

    /// <summary>Milliseconds since 1970 UTC; -1 before the first start.</summary>
    long gameStartTime { get; set; }
    string cityName { get; set; }
    void SetDeepLinkRewardApplied(string url);
    bool GetDeepLinkRewardApplied(string url);
    bool statisticsWatched { get; set; }
    int lastSocialNetworkConnectionSuggestionCityLevel { get; set; }
    bool isRated { get; set; }

    /// <summary>The account that keeps a copy of the profile; empty when there is none.</summary>
    string socialNetworkUserId { get; set; }
}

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
