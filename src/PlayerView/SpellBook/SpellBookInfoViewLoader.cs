using Viruzurive.Player.Money;

namespace Viruzurive.PlayerView.SpellBook;

public sealed class SpellBookInfoViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider, GameData gameDataSection)
    : ViewLoader<ISpellBookInfoView>(location, servicesProvider, gameDataSection),
        ISpellBookInfoViewLoader
{
    protected override void Prepare(ISpellBookInfoView view)
    {
        if (view is SpellBookInfoView made)
            made.InitWith(servicesProvider.Require<ISpellBookModel>()).InitWith(servicesProvider.Get<ICurrencyRepository>());
    }
}
