/*
 * Assembles the spell book's model and controller around a storage and a repository, and registers
 * them for one game data section together with a BattleSpellBook. Apart from the storage, services
 * fetched with Get are passed on even when they are null. The progress is added last, so an
 * exception on the way leaves it unchanged.
 */
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.SpellBook;
using Viruzurive.Player.Statistics;

namespace Viruzurive.PlayerView.SpellBook;

/// <summary>Creates the spell book for one regime. Its owner and spells are added when the regime itself starts.</summary>
public sealed class SpellBookLoadingOperation(IGameServicesProvider servicesProvider, GameData gameDataSection, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly SpellBookComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        ISpellBookStorage? storage = servicesProvider.Get<ISpellBookStorage>();
        if (storage is null)
        {
            Log.Warning("SpellBookLoadingOperation ~ spell book storage not found, fake storage was created");
            // The model and the BattleSpellBook are given this same object, so both work on one
            // storage.
            storage = new FakeSpellBookStorage();
        }
        IConfigsRepository configs = servicesProvider.Require<IConfigsRepository>();
        ISpellBookRepository repository = configs.GetConfig<ISpellBookRepository>("") ?? new SpellBookConfigLoader.SpellBookRepository([]);
        ICurrencyRepository? currencies = servicesProvider.Get<ICurrencyRepository>();
        ICityBuildingStructure? buildings = servicesProvider.Get<ICityBuildingStructure>();
        // InitWith returns the interface, so the model is kept in a variable of its own to be
        // passed on with its concrete type.
        SpellBookModel model = new(repository, storage);
        model.InitWith(currencies).InitWith(buildings).InitWith(configs.GetConfig<IGameConfig>(""));
        // The info controller is found only if it is registered by now, so
        // SpellBookInfoLoadingOperation has to run before this operation.
        SpellBookController controller = new SpellBookController(
            new SpellBookViewLoader(componentsLocator.viewPrefabLocation, servicesProvider, gameDataSection),
            model
        )
            .InitWith(servicesProvider.Get<ISpellBookInfoController>())
            .InitWith(servicesProvider.Get<IMessageDialog>())
            .InitWith(buildings)
            .InitWith(servicesProvider.Get<IAudioPlayer>())
            .InitWith(servicesProvider.Get<ISpellBookStatistics>())
            .InitWith(servicesProvider.Get<IAnalyticsTracker>());
        // Registering waits until all parts are set up, so a lookup can't return a half-built one.
        servicesProvider.Register(model, gameDataSection);
        servicesProvider.Register(repository, gameDataSection);
        servicesProvider.Register(controller, gameDataSection);
        servicesProvider.Register(new BattleSpellBook(controller, model, repository, storage), gameDataSection);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
