/*
 * Reads and sets the levels of spells, and tells which are available.
 */
namespace Viruzurive.Player.SpellBook;

public interface ISpellBookStorage
{
    int GetSpellLevel(string spellId);
    void SetSpellLevel(string spellId, int level);
    bool IsSpellAvailable(string spellId);
}
