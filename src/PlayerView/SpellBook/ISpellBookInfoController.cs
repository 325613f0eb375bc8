namespace Viruzurive.PlayerView.SpellBook;

/// <summary>Leads the dialog in which one spell is unlocked or raised.</summary>
public interface ISpellBookInfoController
{
    /// <summary>The player wants it: the spell, and what its next level costs.</summary>
    event Action<ISpellBookSpellModel, OrderedDictionary<string, int>> OnUnock;
    event Action<ISpellBookSpellModel, OrderedDictionary<string, int>> OnUpgrade;

    void Show(string spellId, ISpellBookModel model);
    void Close();
}
