/*
 * Offers the server's user id and whether the profile is new.
 */
namespace Viruzurive.Player.Online;

public interface IGameServerUserIdProvider
{
    string gameServerUserId { get; }
    bool profileJustCreated { get; }
}
