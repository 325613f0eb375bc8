/*
 * Remembers which stories are unlocked; there is no way to lock one again.
 */
namespace Viruzurive.Game.Metagame.Messages.Comics;

public interface IComicsStorage
{
    bool IsComicsUnlocked(string comicsId);
    void SetComicsUnlocked(string comicsId);
}
