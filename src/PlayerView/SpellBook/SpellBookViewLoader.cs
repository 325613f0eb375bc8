using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.PlayerView.SpellBook;

public sealed class SpellBookViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider, GameData gameDataSection)
    : ViewLoader<ISpellBookView>(location, servicesProvider, gameDataSection),
        ISpellBookViewLoader
{
    /// <summary>Outside battles, the window hangs below the main screen's counters. In a battle it stays where it is.</summary>
    protected override void Prepare(ISpellBookView view) => view.SetLinkRoot(servicesProvider.Get<IMetagameView>()?.GetLinkRoot());
}
