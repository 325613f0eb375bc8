/*
 * Builds the reminder services, registers them as common data and adds the first reminders, those
 * for a long absence. Perform does this in one step and then yields once. Say is handed to the
 * notification centre as its way to show a request inside the game, and runs only later.
 */
using Viruzurive.BattleScene;
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Screens;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.PlayerView.Messages.Reminders;

/// <summary>Creates the reminders' services. Features that load later add their own reminders.</summary>
public sealed class NotificationsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        INotificationsConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<INotificationsConfig>("")!;
        IClock clock = servicesProvider.Require<IClock>();
        DesktopNotificationAuthorizationStatus status = new(
            servicesProvider.Require<IPreferences>(),
            servicesProvider.Require<IQuestionDialog>()
        );
        DesktopNotificationCenter center = new(clock, servicesProvider.Require<IApplicationPausedEventHandler>(), Say)
        {
            screen = servicesProvider.Get<Screen>(),
        };
        // Needs the centre and the status, since its constructor subscribes to both.
        NotificationScheduler scheduler = new(center, status, clock);
        NotificationFactory factory = new(config, clock, servicesProvider.Require<IInterpreter>());
        servicesProvider.Register<INotificationCenter>(center, GameData.Common);
        servicesProvider.Register<INotificationAuthorizationStatus>(status, GameData.Common);
        // Must be registered before the loop below, because AddReminders requires the scheduler
        // from the same provider.
        servicesProvider.Register<INotificationScheduler>(scheduler, GameData.Common);
        servicesProvider.Register<INotificationFactory>(factory, GameData.Common);
        // One reminder for each configured interval. The index starts at 0, while the ids in the
        // settings start at 1.
        for (int i = 0; i < config.returnToGameNotificationIntervals.Count; i++)
            servicesProvider.AddReminders(GameData.Common, factory.CreateReturnToGameNotification(i));
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    /// <summary>Shows a reminder over the town or the map.</summary>
    /// <returns>False during battles and the first lessons, which have no room for it.</returns>
    private bool Say(INotificationRequest request)
    {
        // A missing tutorial storage does not block the message; only one that reports unfinished
        // lessons does.
        if (SceneManager.Get is not null || servicesProvider.Get<ITutorialStorage>() is { mainTutorialCompleted: false })
            return false;
        // Fetched once for each message, while topWidget is read anew at every test, so the toast
        // notices windows that open or close while it waits.
        IWidgetsStatusProvider? widgets = servicesProvider.Get<IWidgetsStatusProvider>();
        new PrefabLoader<ReminderToast>(
            ReminderToastTemplate.Path,
            servicesProvider.Require<IAssetsProvider>(SubsystemIdentity.RESOURCES_ASSET_BUNDLE)
        ).Load(template =>
        {
            ReminderToast toast = template!.Instantiate(servicesProvider.Require<Transform>(SubsystemIdentity.UI_MANAGER));
            servicesProvider.Register(toast, SubsystemIdentity.RELEASABLE, GameData.Common);
            // The toast holds back until a metagame view is on top, and also while there is no
            // widgets provider. It asks isOutdated only if it had to wait.
            toast.Say(request.message, request.largeIcon, () => widgets?.topWidget is IMetagameView, () => request.isOutdated);
        });
        // Means that the message was accepted, not that it has been seen: the toast may still wait
        // or be dropped as outdated.
        return true;
    }
}
