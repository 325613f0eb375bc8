namespace Viruzurive.PlayerView.SpellBook;

public interface ISpellBookInfoView
{
    event Action OnDestroyed;
    event Action OnUnlock;
    event Action OnUpgrade;

    void Open();
    void Close();

    /// <param name="requirements">The currencies that the next level costs, with their amounts.</param>
    /// <param name="hindrance">What has to be done before the next level can be bought; none when nothing stands in its way.</param>
    void Show(ISpellBookSpellModel spell, OrderedDictionary<string, int> requirements, string? hindrance);
}
