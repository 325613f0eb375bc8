namespace Viruzurive.Player.SpellBook;

/// <summary>For a battle without a profile: no spell of the book is there.</summary>
public sealed class FakeSpellBookStorage : ISpellBookStorage
{
    public int GetSpellLevel(string spellId) => 0;

    public void SetSpellLevel(string spellId, int level) { }

    public bool IsSpellAvailable(string spellId) => false;
}
