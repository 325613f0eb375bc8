/*
 * Remembers which comics are unlocked; the contract offers no way to lock one again.
 */
namespace Viruzurive.Player.Messages;

public interface IComicsStorage
{
    bool IsComicsUnlocked(string comicsId);
    void SetComicsUnlocked(string comicsId);
}
