/*
 * Remembers by id which news were watched; the flag can be set back.
 */
namespace Viruzurive.Game.Metagame.Profile.Sections;

public interface INewsStorage
{
    bool GetNewWatched(string newId);
    void SetNewWatched(string newId, bool watched);
}
