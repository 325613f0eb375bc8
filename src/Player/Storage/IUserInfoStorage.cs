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
