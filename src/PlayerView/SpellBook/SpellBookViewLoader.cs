using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.PlayerView.SpellBook;

public sealed class SpellBookViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider, GameData gameDataSection)
    : ViewLoader<ISpellBookView>(location, servicesProvider, gameDataSection),
        ISpellBookViewLoader
{
    /// <summary>In a battle there is no such screen, and the window stays where it is.</summary>
    protected override void Prepare(ISpellBookView view) => view.SetLinkRoot(servicesProvider.Get<IMetagameView>()?.GetLinkRoot());
}
