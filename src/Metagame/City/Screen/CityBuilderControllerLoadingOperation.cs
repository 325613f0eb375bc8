/*
 * Builds the city screen in one loading step: first the view from its template, then the model,
 * then the controller that ties them together. View, model and controller are registered under the
 * city's key so that later steps can find them. The services required here, including a view for
 * each configured house, must be registered beforehand. The step ends by adding its share to the
 * progress indicator.
 */
using Viruzurive.Core.Device;
using Viruzurive.Core.Screens;
using Viruzurive.Metagame.City.Houses;
using Viruzurive.Player.City;
using Viruzurive.Player.Numbers;
using Viruzurive.PlayerView.Equipment.Skins;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.City.Screen;

/// <summary>Puts the city's screen together. The windows that houses open are added afterwards.</summary>
public sealed class CityBuilderControllerLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        CityBuilderView view = CreateView(servicesProvider.Require<ICityGraphics>().cityBuilderViewPrefab);
        CreateController(servicesProvider.Require<IConfigsRepository>().GetConfig<ICityBuildingsConfig>("")!, view);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    /// <summary>
    /// The view gets its dialogs, touch source and durations before it is registered, so whoever
    /// looks it up finds it equipped.
    /// </summary>
    private CityBuilderView CreateView(IViewTemplate<CityBuilderView> template)
    {
        CityBuilderView view = template.Instantiate(servicesProvider.Require<Transform>(SubsystemIdentity.UI_MANAGER));
        view.touchProvider = servicesProvider.Require<ITouchProvider>();
        view.questionDialog = servicesProvider.Require<IQuestionDialog>();
        view.messageDialog = servicesProvider.Require<IMessageDialog>();
        view.SetSpeedUpButtonVisibleDuration(
            servicesProvider.Require<IConfigsRepository>().GetConfig<IGameConfig>("")!.speedUpAppearanceDuration
        );
        view.announcementsPanel.SetChance(servicesProvider.Require<IRandom<float>>());
        // As first child of the UI root, the city comes before its siblings in the order of
        // children.
        view.transform.SetAsFirstSibling();
        servicesProvider.Register(view, GameData.CityBuilder);
        servicesProvider.Register(view.transform, SubsystemIdentity.CITY_BUILDER_VIEW, GameData.CityBuilder);
        servicesProvider.AddSaleLabels(view);
        return view;
    }

    private void CreateController(ICityBuildingsConfig houses, CityBuilderView view)
    {
        CityBuilderModel model = new CityBuilderModel.Builder(servicesProvider).Build(servicesProvider);
        servicesProvider.Register(model, GameData.CityBuilder);
        // The constructor already subscribes to view and model, so the setters below follow at
        // once, before any event can find a collaborator missing.
        CityBuilderController controller = new(model, view);
        controller.SetAudioPlayer(servicesProvider.Require<IAudioPlayer>());
        controller.SetInterpreter(servicesProvider.Require<IInterpreter>());
        controller.SetSettingsController(servicesProvider.Require<ISettingsController>());
        controller.SetNewHeroNotification(servicesProvider.Require<INewHeroNotification>());
        controller.SetAnalyticsTracker(servicesProvider.Require<IAnalyticsTracker>());
        servicesProvider.Register(controller, GameData.CityBuilder);
        // Houses are added after the setters and in the order of the config. The name in the
        // config must match the one under which the house's view was registered.
        for (int i = 0; i < houses.buildingsTotal; i++)
            controller.AddBuilding(servicesProvider.Require<ICityBuildingView>(houses.GetCityBuildingConfigAt(i).GetName()));
        // The view starts with no action buttons; AddSupportedAction passes it the growing set as
        // windows are added.
        view.ShowActions([]);
        // Skins are optional: without a registered skin controller this step is passed over.
        servicesProvider.Get<IHeroSkinController>()?.Attach(controller, servicesProvider.Require<ICityBuildingStructure>());
    }
}
