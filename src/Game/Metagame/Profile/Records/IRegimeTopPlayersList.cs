/*
 * Loads the top players of one regime, with an optional callback for the result.
 */
namespace Viruzurive.Game.Metagame.Profile.Records;

public interface IRegimeTopPlayersList
{
    void Load(TopPlayersListLoadedDelegate? loadedCallback);
}
