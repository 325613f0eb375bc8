namespace Viruzurive.PlayerView.SpellBook;

public interface ISpellBookInfoViewLoader
{
    /// <param name="loadedCallback">Called with the dialog, or with none when there is no such dialog.</param>
    void LoadView(Action<ISpellBookInfoView?> loadedCallback);
}
