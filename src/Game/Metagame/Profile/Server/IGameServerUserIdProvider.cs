/*
 * Gives the user's id on the game server and tells whether the profile is newly created.
 */
namespace Viruzurive.Game.Metagame.Profile.Server;

public interface IGameServerUserIdProvider
{
    string gameServerUserId { get; }
    bool profileJustCreated { get; }
}
