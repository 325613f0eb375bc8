namespace Viruzurive.PlayerView.SpellBook;

/// <summary>Controls the dialog in which one spell is unlocked or upgraded.</summary>
public interface ISpellBookInfoController
{
    /// <summary>The player asks to unlock or upgrade a spell. The arguments are the spell and the cost of its next level.</summary>
    event Action<ISpellBookSpellModel, OrderedDictionary<string, int>> OnUnock;
    event Action<ISpellBookSpellModel, OrderedDictionary<string, int>> OnUpgrade;

    void Show(string spellId, ISpellBookModel model);
    void Close();
}
