namespace Viruzurive.PlayerView.SpellBook;

/// <summary>Who casts from the book, and with what.</summary>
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
