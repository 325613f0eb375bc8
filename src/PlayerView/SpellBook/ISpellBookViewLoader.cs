namespace Viruzurive.PlayerView.SpellBook;

public interface ISpellBookViewLoader
{
    /// <param name="loadedCallback">Gets none when there is no such window.</param>
    void LoadView(Action<ISpellBookView?> loadedCallback);
}
