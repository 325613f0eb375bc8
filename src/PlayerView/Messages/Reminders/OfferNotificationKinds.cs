/*
 * Handles the reminders for special offers, one for the next offer and one for the end of the
 * current offer. Both take their times from IOffersProvider and ask again when a new offer
 * appears, since that changes both times. OfferEndNotification also reacts when an offer finishes.
 */
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Messages.Reminders;

/// <summary>Reminds the player when a new special offer is available.</summary>
public sealed class OfferReadyNotification : EventNotification
{
    public const string notificationId = "offer_new";

    private readonly IOffersProvider offersProvider;

    public OfferReadyNotification(NotificationContent content, IClock clock, IOffersProvider offersProvider)
        : base(content, clock)
    {
        this.offersProvider = offersProvider;
        Listen(() => offersProvider.OnNewOfferAvailable += Check, () => offersProvider.OnNewOfferAvailable -= Check);
    }

    /// <summary>
    /// The provider gives the time left, so it serves as the delay without the clock.
    /// </summary>
    public override void CheckNotificationEvent() => DoProcessNotificationRequest(notificationId, offersProvider.timeTillNextOffer);

    protected override bool HoldsAfter(int seconds) => offersProvider.hasActiveOffer;

    private void Check(string offerId) => CheckNotificationEvent();
}

/// <summary>Reminds the player an hour before the special offer ends.</summary>
public sealed class OfferEndNotification : EventNotification
{
    public const string notificationId = "offer_end";

    /// <summary>
    /// Serves as the lead before the end and as the span in which the message holds, so both change
    /// together.
    /// </summary>
    private const int Hour = 3600;

    private readonly IOffersProvider offersProvider;

    public OfferEndNotification(NotificationContent content, IClock clock, IOffersProvider offersProvider)
        : base(content, clock)
    {
        this.offersProvider = offersProvider;
        Listen(() => offersProvider.OnNewOfferAvailable += Check, () => offersProvider.OnNewOfferAvailable -= Check);
        Listen(() => offersProvider.OnOfferFinished += Cancel, () => offersProvider.OnOfferFinished -= Cancel);
    }

    public override void CheckNotificationEvent()
    {
        // With less than an hour left the moment has passed and no request is made. With 5000
        // seconds left the delay is 1400; with exactly 3600 it is 0.
        if (offersProvider.hasActiveOffer && offersProvider.GetOfferTimeTillEnd() >= Hour)
            DoProcessNotificationRequest(notificationId, offersProvider.GetOfferTimeTillEnd() - Hour);
    }

    /// <summary>
    /// Needs an active offer too, as one may finish before the hour is over.
    /// </summary>
    protected override bool HoldsAfter(int seconds) => seconds < Hour && offersProvider.hasActiveOffer;

    private void Check(string offerId) => CheckNotificationEvent();

    /// <summary>
    /// Uses the same id with a delay of 0, so nothing is left to wait for once the offer is over.
    /// </summary>
    private void Cancel(string offerId) => DoProcessNotificationRequest(notificationId, 0);
}
