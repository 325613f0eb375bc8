using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.PlayerView.SpellBook;

/// <summary>The window of the spell book.</summary>
public interface ISpellBookView
{
    /// <summary>In every frame while it is open.</summary>
    event Action OnUpdate;
    event Action OnDestroyed;
    event Action<string> OnSpellClick;
    event Action<SpellSrc.SpellType> OnTabClick;

    void Open();
    void Close();
    void ShowSpells(ISpellBookOwnerModel owner, ISpellBookSpellModel[] spells, ISpellBookModel model);

    /// <summary>Shows spells of one kind alone. The open tab stays.</summary>
    void SetFilter(SpellSrc.SpellType type);
    void SelectTab(SpellSrc.SpellType type);
    void SetLinkRoot(Transform? linkRoot);

    /// <summary>Whether the owner's elements have changed since they were last shown.</summary>
    bool IsOutdated();
}
