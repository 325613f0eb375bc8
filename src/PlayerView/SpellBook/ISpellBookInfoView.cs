namespace Viruzurive.PlayerView.SpellBook;

public interface ISpellBookInfoView
{
    event Action OnDestroyed;
    event Action OnUnlock;
    event Action OnUpgrade;

    void Open();
    void Close();

    /// <param name="requirements">The currencies that the next level costs, with their amounts.</param>
    /// <param name="hindrance">What has to be done before that level can be bought; none while nothing has.</param>
    void Show(ISpellBookSpellModel spell, OrderedDictionary<string, int> requirements, string? hindrance);
}
