/*
 * Builds the quests view of the town and what stands behind it in one loading step. Perform makes
 * the view, fills a model with a manager for each kind in QuestsLoadingOperation.Kinds and hands
 * both to a controller. The tavern upgrade handler is registered beside them and shares the
 * controller's message dialog. The locator and the loader at the end say where the dialog comes
 * from and tie it to the city builder scope.
 */
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Engine.Frames;
using Viruzurive.Game.Metagame.City;
using Viruzurive.Game.Metagame.Quests.Slots;

namespace Viruzurive.Game.Metagame.Quests.Window;

public sealed class QuestsViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        // If the scene has no tagged object, the view gets a null marker and loading goes on.
        QuestsView view = new(new QuestDialogLoader(new QuestsComponentsLocator().dialogLocation, servicesProvider), World.current.scenes.FindWithTag(QuestsView.MarkerTag)?.Find<EventMarker>());
        servicesProvider.Register(view, GameData.CityBuilder);
        QuestsModel model = new(view);
        // Managers are looked up by kind, so each kind must have been registered under its own
        // name before this step.
        foreach (string kind in QuestsLoadingOperation.Kinds) model.AddManager(servicesProvider.Require<IQuestsManager>(kind));
        IMessageDialog messages = servicesProvider.Require<IMessageDialog>();
        servicesProvider.Register(new QuestsController(model, view, servicesProvider.Require<IAudioPlayer>(), servicesProvider.Require<IClock>(), messages,
            servicesProvider.Require<ITutorialStorage>()), GameData.CityBuilder);
        servicesProvider.Register(new TavernUpgradeHandler(servicesProvider.Require<IQuestsStorage>(), servicesProvider.Require<ICityBuildingStructure>(),
            servicesProvider.Require<IWidgetsStatusProvider>(), messages), GameData.CityBuilder);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        // All the work above runs in one go, before this first yield.
        yield return Wait.EndOfFrame;
    }
}

public sealed class QuestsComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator dialogLocation => new("Metagame/UI/Widgets/QuestsWidget");
}

public sealed class QuestDialogLoader(ComponentLocator location, IGameServicesProvider servicesProvider) : ViewLoader<QuestsDialog>(location, servicesProvider, GameData.CityBuilder);
