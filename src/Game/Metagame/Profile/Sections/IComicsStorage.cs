/*
 * Remembers unlocked comics by id; the contract offers no way to lock them again.
 */
namespace Viruzurive.Game.Metagame.Profile.Sections;

public interface IComicsStorage
{
    bool IsComicsUnlocked(string comicsId);
    void SetComicsUnlocked(string comicsId);
}
