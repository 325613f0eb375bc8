using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.PlayerView.SpellBook;

/// <summary>The window of the spell book.</summary>
public interface ISpellBookView
{
    /// <summary>Raised in every frame while the window is open.</summary>
    event Action OnUpdate;
    event Action OnDestroyed;
    event Action<string> OnSpellClick;
    event Action<SpellSrc.SpellType> OnTabClick;

    void Open();
    void Close();
    void ShowSpells(ISpellBookOwnerModel owner, ISpellBookSpellModel[] spells, ISpellBookModel model);

    /// <summary>Shows only the spells of one kind. The open tab stays selected.</summary>
    void SetFilter(SpellSrc.SpellType type);
    void SelectTab(SpellSrc.SpellType type);
    void SetLinkRoot(Transform? linkRoot);

    /// <summary>Whether the owner's elements have changed since they were last shown.</summary>
    bool IsOutdated();
}
