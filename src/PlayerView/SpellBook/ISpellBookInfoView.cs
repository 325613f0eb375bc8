namespace Viruzurive.PlayerView.SpellBook;

public interface ISpellBookInfoView
{
    event Action OnDestroyed;
    event Action OnUnlock;
    event Action OnUpgrade;

    void Open();
    void Close();

    /// <param name="requirements">The currencies that the next level costs, with their amounts.</param>
    void Show(ISpellBookSpellModel spell, OrderedDictionary<string, int> requirements);
}
