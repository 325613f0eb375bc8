/*
 * Keeps one reminder for one returners' gift: each change of the stored session end time makes the
 * request again with the full duration.
 */
using Viruzurive.Player.Gifts;
using Viruzurive.PlayerView.Messages.Reminders;

namespace Viruzurive.PlayerView.Gifts.Returners;

/// <summary>Reminds an absent player that a gift waits. Its time is put off as long as he plays.</summary>
public sealed class ReturnersGiftNotification : EventNotification
{
    private readonly string giftId;
    private readonly int duration;
    private readonly IReturnersGiftsStorage storage;

    public ReturnersGiftNotification(string giftId, int duration, string message, IReturnersGiftsStorage storage, IClock clock)
        : base(new(message, "", "", largeIcon: "osbert"), clock)
    {
        (this.giftId, this.duration, this.storage) = (giftId, duration, storage);
        Listen(
            () => storage.OnSessionEndTimeChanged += CheckNotificationEvent,
            () => storage.OnSessionEndTimeChanged -= CheckNotificationEvent
        );
    }

    /// <summary>
    /// The suffix sets the request's key apart from the bare gift id.
    /// </summary>
    public override void CheckNotificationEvent() => DoProcessNotificationRequest(giftId + "_RETURNERS", duration);

    /// <summary>
    /// The seconds don't matter here: the answer is true only while this very gift is the active
    /// one in the storage.
    /// </summary>
    protected override bool HoldsAfter(int seconds) => storage.activeGiftId == giftId;
}
