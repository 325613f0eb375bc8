namespace Viruzurive.PlayerView.Profile.Accounts;

/// <summary>A profile's card.</summary>
public interface IUserProfileInfo
{
    string userId { get; }
    string cityName { get; }
    int cityLevel { get; }
    int goldTotal { get; }
}
