/*
 * Turns the server's JSON into a profile's details, or into null when there is none.
 */
namespace Viruzurive.PlayerView.Profile.Accounts;

public interface IServerUserProfileInfoParser
{
    IUserProfileInfo? Decode(string serverResponseJson);
}
