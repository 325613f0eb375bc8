/*
 * Assembles the models, controllers and view loaders of the hero cards during loading and
 * registers them under the given data section. The short card's operation belongs before the full
 * card's, because the latter requires an IHeroShortInfoController for the HeroInfoDisplay it
 * builds. Figures are prepared in two rounds, so that neither loading nor the first card waits for
 * them: the unlocked heroes soon after the common start, and all of the user's heroes once a full
 * card has opened. Services fetched with Require are needed for the cards to work, while those
 * fetched with Get may be missing.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Figures;
using Viruzurive.Engine.Frames;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Heroes.Definitions;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Health;

namespace Viruzurive.PlayerView.Heroes.Cards;

public sealed class HeroShortInfoViewLoadingOperation(
    IGameServicesProvider servicesProvider,
    GameData gameDataSection,
    float progressFactor
) : LoadingOperationWithoutFailResult
{
    private readonly HeroesComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        IInterpreter interpreter = servicesProvider.Require<IInterpreter>();
        HeroShortInfoModel model = new(
            interpreter,
            new CommandDescriptionInterpreter(interpreter),
            servicesProvider.Require<HeroPropertiesHelper>(),
            CompanyWords.Of(servicesProvider)
        );
        servicesProvider.Register(
            new HeroShortInfoController(
                model,
                new HeroShortInfoViewLoader(componentsLocator.shortInfoViewPrefabLocation, servicesProvider, gameDataSection)
            ),
            gameDataSection
        );
        // The whole share is added in one step after registration, so progress does not count work
        // that is still to be done.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}

public interface IHeroFullInfoViewLoader
{
    /// <summary>
    /// The callback may receive null, so a caller has to be ready to go on without a view.
    /// </summary>
    void LoadView(Action<IHeroFullInfoView?> loadedCallback);
}

public sealed class HeroFullInfoViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider, GameData gameDataSection)
    : ViewLoader<IHeroFullInfoView>(location, servicesProvider, gameDataSection),
        IHeroFullInfoViewLoader
{
    protected override void Prepare(IHeroFullInfoView view)
    {
        // Only the concrete window has these properties and the opening event; another
        // implementation of the interface is left as it is.
        if (view is not HeroFullInfoView window)
            return;
        window.infoWidget = servicesProvider.Get<IInfoWidget>();
        window.analyticsTracker = servicesProvider.Get<IAnalyticsTracker>();
        window.OnFullyOpened += PrepareOthers;

        // A player who opens one card will look at others too, so the figures of all heroes and skins are prepared.
        void PrepareOthers(IWidget opened)
        {
            // Unsubscribing first makes this run once for each prepared view. The extended
            // repository is preferred, the plain one is used when it is missing, and with neither
            // nothing is prepared.
            window.OnFullyOpened -= PrepareOthers;
            (
                servicesProvider.Get<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY)
                ?? servicesProvider.Get<IHeroesRepository>()
            )?.userHeroes.PrepareFigures();
        }
    }
}

public sealed class HeroFullInfoViewLoadingOperation(IGameServicesProvider servicesProvider, GameData gameDataSection, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly HeroesComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        IInterpreter interpreter = servicesProvider.Require<IInterpreter>();
        HeroDescriptionCutter cutter = new(interpreter.Translate("default/ID_HERO_BIOGRAPHY_TO_BE_CONTINUE"));
        servicesProvider.Register(cutter, gameDataSection);
        // Shared by the model and the validator. The model copes with null: a refused slot change
        // then simply shows no message.
        IMessageDialog? messages = servicesProvider.Get<IMessageDialog>();
        IInventoryRepository? inventories = servicesProvider.Get<IInventoryRepository>();
        HeroFullInfo.Builder builder = new(
            interpreter,
            cutter,
            new CommandDescriptionInterpreter(interpreter),
            inventories,
            servicesProvider.Get<IHeroesRepository>(),
            servicesProvider.Require<HeroPropertiesHelper>(),
            servicesProvider.Require<IHeroesMaxLevelsProvider>(),
            servicesProvider.Require<IHeroKindredLevelsRepository>()
        );
        HeroFullInfoModel model = new(
            builder,
            interpreter,
            messages,
            servicesProvider.Get<IInventoryInfoProvider>(),
            servicesProvider.Get<IInventoryConnector>(),
            new InventoryChangeValidator(
                servicesProvider.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER),
                messages
            ),
            servicesProvider.Get<IHeroSkinSelector>()
        );
        // The city structure is passed as a method, not as a result, so the lookup happens when
        // the controller calls it and can find a structure registered after this point.
        HeroFullInfoController controller = new(
            model,
            new HeroFullInfoViewLoader(componentsLocator.fullInfoViewPrefabLocation, servicesProvider, gameDataSection),
            servicesProvider.Get<IHeroInventoryAttachingHandler>(),
            inventories,
            servicesProvider.Get<ICityBuildingStructure>
        );
        servicesProvider.Register(controller, gameDataSection);
        // Registered on its own as well, because the selector and the request events are not part
        // of IHeroFullInfoModel. No selector is set here, so equipment cannot be changed until one
        // is supplied through SetInventorySelector.
        servicesProvider.Register(model, gameDataSection);
        // Only the common section starts this, so loading another section does not repeat it. The
        // routine runs beside the loading, and Perform does not wait for its three seconds.
        if (gameDataSection == GameData.Common && servicesProvider.Get<IHeroesRepository>() is { } heroes)
            World.current.routines.Start(null, heroes.PrepareFiguresOnceArrived());
        servicesProvider.Register(
            new HeroInfoDisplay(
                servicesProvider.Require<IHeroShortInfoController>(),
                controller,
                servicesProvider.Require<IHeroesStorage>()
            ),
            gameDataSection
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}

/// <summary>
/// Asks for figures in a single request whose characters are joined by commas: "a" and "b" become
/// "a,b". A character's name therefore must not contain a comma itself.
/// </summary>
internal static class HeroFigures
{
    private const float SecondsToArrive = 3;

    /// <summary>
    /// Prepares the heroes' figures shortly after the start. So they delay neither the loading of the game nor the first card.
    /// </summary>
    public static IEnumerator PrepareFiguresOnceArrived(this IHeroesRepository heroes)
    {
        yield return Wait.Seconds(SecondsToArrive);
        // The list is read after the wait, so it reflects the heroes unlocked by then and not
        // those at the start.
        heroes.unlockedUserHeroes.PrepareFigures();
    }

    /// <summary>Draws the heroes' figures into the cache while the game goes on.</summary>
    public static void PrepareFigures(this IEnumerable<IHero> heroes) =>
        World.current.resources.Prepare<FigureCast>(string.Join(',', heroes.Select(static hero => hero.character)));
}
