/*
 * Builds the quests' view, model and controller from registered services and joins them. The view
 * comes first, because the model takes it as the source of reward effects; the model then gets its
 * managers before the controller receives both. View and controller are registered under
 * GameData.CityBuilder, and the work is done in one step before the single yield.
 */
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Quests;

namespace Viruzurive.Metagame.Quests;

public sealed class QuestsViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        // Without a CityBuilderView the marker is null, and the view then skips the badge.
        QuestsView view = new(
            new QuestDialogLoader(new QuestsComponentsLocator().dialogLocation, servicesProvider),
            servicesProvider.Get<CityBuilderView>()?.FindMarker(CityBuilderAction.Quest)
        );
        servicesProvider.Register(view, GameData.CityBuilder);
        QuestsModel model = new(view);
        // The order of Kinds fixes the quests' indices, since the model numbers them by the order
        // in which managers are added.
        foreach (string kind in QuestsLoadingOperation.Kinds)
            model.AddManager(servicesProvider.Require<IQuestsManager>(kind));
        IMessageDialog messages = servicesProvider.Require<IMessageDialog>();
        QuestsController controller = new(
            model,
            view,
            servicesProvider.Require<IAudioPlayer>(),
            servicesProvider.Require<IClock>(),
            messages,
            servicesProvider.Require<ITutorialStorage>(),
            servicesProvider.Require<ICityBuildingStructure>()
        );
        servicesProvider.Register(controller, GameData.CityBuilder);
        // Without the town there is no house or button that could open this.
        servicesProvider.Get<CityBuilderController>()?.AddSupportedAction(controller);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}

public sealed class QuestsComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator dialogLocation => new("Metagame/UI/Widgets/QuestsWidget");
}

public interface IQuestDialogLoader
{
    void LoadView(Action<QuestsDialog?> loadedCallback);
}

public sealed class QuestDialogLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<QuestsDialog>(location, servicesProvider, GameData.CityBuilder),
        IQuestDialogLoader;
