namespace Viruzurive.PlayerView.SpellBook;

/// <summary>The owner of the spell book, who casts its spells and pays for them with elements.</summary>
public interface ISpellBookOwnerModel : IReleasable
{
    int fire { get; }
    int air { get; }
    int earth { get; }
    int water { get; }
    bool battleMode { get; }

    bool CanUseAnySpell();
    SpellBookOwnerAnswer CanUseSpell(string spellId);
    void SpellClick(string spellId);
}
