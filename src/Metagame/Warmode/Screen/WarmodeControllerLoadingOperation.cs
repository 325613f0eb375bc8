/*
 * Builds the war mode's view, model and controller and registers all three. CreateView makes the
 * view and gives it the grid, the fog and the dialogs; CreateController builds the model around
 * that view and then the controller around both. The services it requires must be registered
 * before, among them the graphics, the grid, the fog and the helper controllers. The controller
 * isn't activated here, so its provinces stay unfilled until Activate is called.
 */
using Viruzurive.Core.Device;
using Viruzurive.Core.Screens;
using Viruzurive.Metagame.Warmode.ArmyInfo;
using Viruzurive.Metagame.Warmode.Attack;
using Viruzurive.Metagame.Warmode.DoubleExperience;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Metagame.Warmode.Map.Grid;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Online;
using Viruzurive.Player.Quests.Tasks;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.SpellBook;

namespace Viruzurive.Metagame.Warmode.Screen;

/// <summary>Puts the campaign's screen together from what the operations before it have loaded.</summary>
public sealed class WarmodeControllerLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        WarmodeView view = CreateView(servicesProvider.Require<IWarmodeGraphics>().warmodeViewPrefab);
        // Registered before CreateController runs, so that what is built there can find the view
        // among the services.
        servicesProvider.Register(view, GameData.Warmode);
        servicesProvider.Register(CreateController(view), GameData.Warmode);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    // The figures of the enemy army on the map, which is shown by its own heroes.
    private string[] ArmyOnMap() =>
        servicesProvider.Require<IWarmodeStorage>().GetActiveArmy() is not { } army
            ? []
            :
            [
                .. servicesProvider
                    .Require<IConfigsRepository>()
                    .GetConfig<IEnemyArmiesConfig>("")!
                    .GetHeroes(army.armyId)
                    .Select(servicesProvider.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY).GetHeroBy)
                    .OfType<IHero>()
                    .Select(hero => hero.character),
            ];

    private WarmodeView CreateView(IViewTemplate<WarmodeView> template)
    {
        WarmodeView view = template.Instantiate(servicesProvider.Require<Transform>(SubsystemIdentity.UI_MANAGER));
        view.SetTouchProvider(servicesProvider.Require<ITouchProvider>());
        view.SetGrid(servicesProvider.Require<IProvincesGrid>());
        view.SetForOfWar(servicesProvider.Require<IFogOfWar>());
        view.SetDialogs(servicesProvider.Require<IMessageDialog>(), servicesProvider.Require<IQuestionDialog>());
        BezierProvincesGrid grid = servicesProvider.Require<BezierProvincesGrid>();
        // The method is passed, not its result: the grid gets the figures of the army that is
        // active when it asks. Without an active army the list is empty, and ids for which the
        // repository has no hero are dropped.
        grid.armyOnMap = ArmyOnMap;
        view.pointedProvince.Follow(
            grid,
            servicesProvider.Require<IFogOfWar>(),
            servicesProvider.Require<IProvincesProvider>(),
            servicesProvider.Require<IInputStatusProvider>()
        );
        // The view becomes the first child of the UI manager's transform, and its own scale is set
        // to 1 whatever the template had.
        view.transform.SetAsFirstSibling();
        view.transform.localScale = Vector3.One;
        servicesProvider.AddSaleLabels(view);
        return view;
    }

    private WarmodeController CreateController(WarmodeView view)
    {
        // The builder takes the view as well as the services, so the view has to exist first.
        WarmodeModel model = new WarmodeModel.Builder(servicesProvider, view)
            .With(servicesProvider.Require<IConnectionStateHandler>())
            .With(servicesProvider.Require<IProvincesProvider>())
            .With(servicesProvider.Require<ICityBuilderRegimeStarter>())
            .With(servicesProvider.Require<IProvincesIncomeChangeHandler>())
            .Build(servicesProvider);
        servicesProvider.Require<ICityNameChangingProvider>().SetMetagameModel(model);
        servicesProvider.Register(model, GameData.Warmode);

        WarmodeController controller = new(
            model,
            view,
            servicesProvider.Require<IInterpreter>(),
            servicesProvider.Require<IInputBlocker>()
        );
        // The helpers are set only now because the setters attach handlers of the finished
        // controller to them. SetX2ExpAnnouncementController also activates its helper at once.
        controller.SetAttackController(servicesProvider.Require<IAttackController>());
        controller.SetArmyInfoController(servicesProvider.Require<IArmyInfoController>());
        controller.SetAudioPlayer(servicesProvider.Require<IAudioPlayer>());
        controller.SetSettingsController(servicesProvider.Require<ISettingsController>());
        controller.SetSpellbookController(servicesProvider.Require<ISpellBookController>());
        controller.SetX2ExpAnnouncementController(servicesProvider.Require<IX2ExpAnnouncementController>());
        SpellBookSpellMetagameModel.FillBook(servicesProvider);
        return controller;
    }
}
