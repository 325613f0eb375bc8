namespace Viruzurive.PlayerView.SpellBook;

public interface ISpellBookInfoView
{
    event Action OnDestroyed;
    event Action OnUnlock;
    event Action OnUpgrade;

    void Open();
    void Close();

    /// <param name="requirements">What the next level costs.</param>
    void Show(ISpellBookSpellModel spell, OrderedDictionary<string, int> requirements);
}
