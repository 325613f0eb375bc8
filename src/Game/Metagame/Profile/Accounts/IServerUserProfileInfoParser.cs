/*
 * Turns the server's JSON into profile info, or into null, which callers must check for.
 */
namespace Viruzurive.Game.Metagame.Profile.Accounts;

public interface IServerUserProfileInfoParser
{
    IUserProfileInfo? Decode(string serverResponseJson);
}
