namespace Viruzurive.PlayerView.Profile.Accounts;

/// <summary>The details of a profile that help the player to choose between two.</summary>
public interface IUserProfileInfo
{
    string userId { get; }
    string cityName { get; }
    int cityLevel { get; }
    int goldTotal { get; }
}
