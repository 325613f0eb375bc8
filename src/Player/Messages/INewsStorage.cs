/*
 * Remembers per news id whether it was watched; the mark can be taken back.
 */
namespace Viruzurive.Player.Messages;

public interface INewsStorage
{
    bool GetNewWatched(string newId);
    void SetNewWatched(string newId, bool watched);
}
