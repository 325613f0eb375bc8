using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.PlayerView.SpellBook;

public interface ISpellBookViewLoader
{
    /// <param name="loadedCallback">Called with the window, or with none when there is no such window.</param>
    void LoadView(Action<ISpellBookView?> loadedCallback);
}

public sealed class SpellBookViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider, GameData gameDataSection)
    : ViewLoader<ISpellBookView>(location, servicesProvider, gameDataSection),
        ISpellBookViewLoader
{
    /// <summary>Puts the window below the main screen's counters. In a battle there are none, so it stays where it is.</summary>
    protected override void Prepare(ISpellBookView view) => view.SetLinkRoot(servicesProvider.Get<IMetagameView>()?.GetLinkRoot());
}
