/*
 * Starts the watch over the player's absence while the game loads, and sets up reminders for the
 * gifts that he can still get. The activator is reset once before it is registered, and the
 * reminders follow from the storage as that reset leaves it.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.Gifts;
using Viruzurive.PlayerView.Messages.Reminders;

namespace Viruzurive.PlayerView.Gifts.Returners;

public sealed class ReturnersGiftsActivatorLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IReturnersGiftsConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<IReturnersGiftsConfig>("")!;
        IReturnersGiftsStorage storage = servicesProvider.Require<IReturnersGiftsStorage>();
        IClock clock = servicesProvider.Require<IClock>();
        ReturnersGiftActivator activator = new(config, storage, clock);
        // This first reset measures the absence since the last session and can lock a gift. It
        // must come before AddReminders, which skips locked gifts; otherwise the gift that has
        // just become active would get a reminder too.
        activator.ResetTimer();
        servicesProvider.Register(activator, GameData.Common);
        // The scheduler is optional: without it the gifts still work, only without reminders.
        if (servicesProvider.Get<INotificationScheduler>() is not null)
            AddReminders(config, storage, clock);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    private void AddReminders(IReturnersGiftsConfig config, IReturnersGiftsStorage storage, IClock clock)
    {
        IInterpreter interpreter = servicesProvider.Require<IInterpreter>();
        foreach (
            IReturnersGiftParams gift in Enumerable
                .Range(0, config.gitsTotal)
                .Select(config.GetGiftSettingsAt)
                .Where(gift => !storage.IsGiftLocked(gift.id))
        )
            servicesProvider.AddReminders(
                GameData.Common,
                new ReturnersGiftNotification(gift.id, gift.returnTime, interpreter.Translate(gift.notificationMessageId), storage, clock)
            );
    }
}
