/*
 * Loads the battle's pause as a coroutine. Perform starts loading the zoom settings; their
 * callback starts loading the pause window, and that one's callback, Finish, builds the
 * controller, registers the services and ends the wait. The services that Finish requires, such as
 * the audio player, the preferences and the dialogs, must be registered beforehand.
 */
using Viruzurive.Common.Stores;

namespace Viruzurive.BattleScene.Pause;

public sealed class PauseLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : ObjectUnderProfiler,
        ILoadingOperation
{
    private readonly PauseComponentsLocator componentsLocator = new();
    private bool running;

    public event Action? OnFailed;

    public IEnumerator Perform()
    {
        // Set before the loading starts, so that a callback which comes at once can clear it and
        // the loop below ends without waiting.
        running = true;
        Load<ZoomSettingsView>(componentsLocator.zoomSettingsPrefabLocation, "zoom settings", zoomView =>
        {
            ZoomSettingsModel zoomModel = new();
            ZoomSettingsController zoomController = new(zoomView, zoomModel);
            servicesProvider.Register(zoomView, GameData.Battle);
            servicesProvider.Register(zoomModel, GameData.Battle);
            // Nested because the pause controller needs the zoom controller, which is handed to
            // Finish and isn't registered as a service.
            Load<PauseView>(componentsLocator.viewPrefabLocation, "pause view", view => Finish(view, zoomController));
        });
        while (running)
            yield return null;
    }

    private void Finish(PauseView view, ZoomSettingsController zoomController)
    {
        PauseModel model = new(servicesProvider.Require<IAudioPlayer>(), servicesProvider.Require<IPreferences>());
        // The constructor subscribes to the view and, if there is a battle scene, already copies
        // the stored fast-turns setting into GameService.
        PauseController controller = new(view, model);
        controller.SetQuestionDialog(servicesProvider.Require<IQuestionDialog>());
        controller.SetMessageDialog(servicesProvider.Require<IMessageDialog>());
        controller.SetZoomSettingsController(zoomController);
        servicesProvider.Register(view, GameData.Battle);
        servicesProvider.Register(model, GameData.Battle);
        servicesProvider.Register(controller, GameData.Battle);
        // Added once, after both prefabs are there, and not in steps for each.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        running = false;
    }

    /// <summary>
    /// Puts the loaded prefab under the UI manager's transform and passes the instance on. If there
    /// is no template, the player gets a message, and OnFailed is raised from that message's
    /// callback.
    /// </summary>
    private void Load<T>(ComponentLocator location, string what, Action<T> loaded)
        where T : class =>
        new PrefabLoader<T>(location.path, servicesProvider.Require<IAssetsProvider>(location.bundle)).Load(template =>
        {
            if (template is not null)
                loaded(template.Instantiate(servicesProvider.Require<Transform>(SubsystemIdentity.UI_MANAGER)));
            else
                servicesProvider
                    .Require<IMessageDialog>()
                    .ShowMessage($"Cannot load {what} prefab from bundle {location.bundle} at {location.path}.", () => OnFailed?.Invoke());
        });
}
