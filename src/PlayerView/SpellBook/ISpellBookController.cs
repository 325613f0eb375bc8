using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.PlayerView.SpellBook;

/// <summary>Controls the window of the spell book.</summary>
public interface ISpellBookController
{
    event Action OnOpen;

    /// <summary>Raised when a spell may have been unlocked or upgraded.</summary>
    event Action OnChanged;

    /// <param name="spellType">The tab; NORMAL keeps the one that is open.</param>
    void Show(SpellSrc.SpellType spellType);
    void Close();
    ISpellBookController InitWith(ISpellBookSpellModel[] spells);
    ISpellBookController InitWith(ISpellBookOwnerModel ownerModel);
    bool IsAvailableInBattle();
    int GetSpellbookActivities();

    /// <summary>Opens the book, or tells what the city needs before.</summary>
    void TryToShow(SpellSrc.SpellType spellType);
    void TryToShow(string buildingName);
}
