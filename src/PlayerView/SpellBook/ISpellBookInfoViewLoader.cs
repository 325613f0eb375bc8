namespace Viruzurive.PlayerView.SpellBook;

public interface ISpellBookInfoViewLoader
{
    /// <param name="loadedCallback">Gets none when there is no such dialog.</param>
    void LoadView(Action<ISpellBookInfoView?> loadedCallback);
}
