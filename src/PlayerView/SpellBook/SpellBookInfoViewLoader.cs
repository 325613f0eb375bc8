/*
 * Loads the spell info dialog and, in Prepare, gives it the spell book model, which must be
 * registered by then, and the currency repository, which may be missing.
 */
using Viruzurive.Player.Money;

namespace Viruzurive.PlayerView.SpellBook;

public interface ISpellBookInfoViewLoader
{
    /// <param name="loadedCallback">Called with the dialog, or with none when there is no such dialog.</param>
    void LoadView(Action<ISpellBookInfoView?> loadedCallback);
}

public sealed class SpellBookInfoViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider, GameData gameDataSection)
    : ViewLoader<ISpellBookInfoView>(location, servicesProvider, gameDataSection),
        ISpellBookInfoViewLoader
{
    protected override void Prepare(ISpellBookInfoView view)
    {
        // Another implementation of the interface gets nothing from here.
        if (view is SpellBookInfoView made)
            made.InitWith(servicesProvider.Require<ISpellBookModel>()).InitWith(servicesProvider.Get<ICurrencyRepository>());
    }
}
