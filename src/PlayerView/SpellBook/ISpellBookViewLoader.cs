namespace Viruzurive.PlayerView.SpellBook;

public interface ISpellBookViewLoader
{
    /// <param name="loadedCallback">Called with the window, or with none when there is no such window.</param>
    void LoadView(Action<ISpellBookView?> loadedCallback);
}
