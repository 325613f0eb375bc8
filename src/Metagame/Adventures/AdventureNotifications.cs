/*
 * Keeps the player's reminders in step with the adventure. The base class listens to
 * OnStateChanged, asks its subclass through GetInterval how many seconds remain until the
 * reminder, and passes the answer on under the notification's id. The subclasses differ in which
 * state they count from and, in HoldsAfter, in which state the reminder still makes sense.
 */
using Viruzurive.Player.Adventures;
using Viruzurive.PlayerView.Messages.Reminders;

namespace Viruzurive.Metagame.Adventures;

/// <summary>A notification about the adventure. It is scheduled anew whenever the adventure's state changes.</summary>
public abstract class AdventureNotification : EventNotification
{
    private readonly string id;

    protected AdventureNotification(
        string id,
        NotificationContent content,
        IClock clock,
        IAdventure adventure,
        IAdventureScheduler adventureScheduler
    )
        : base(content, clock)
    {
        (this.id, this.adventure, this.adventureScheduler) = (id, adventure, adventureScheduler);
        Listen(() => adventure.OnStateChanged += Check, () => adventure.OnStateChanged -= Check);
    }

    protected IAdventure adventure { get; }
    protected IAdventureScheduler adventureScheduler { get; }

    public sealed override void CheckNotificationEvent()
    {
        // Adventure begins the new phase before it raises OnStateChanged, so the seconds read here
        // already belong to the new state. An interval of 0 matches the pattern and is passed on;
        // only null skips the request.
        if (GetInterval(adventure.state, adventureScheduler.secondsTillAdventureStateEnd) is { } interval)
            DoProcessNotificationRequest(id, interval);
    }

    /// <returns>The seconds until the notification; 0 when there is nothing to be reminded of, null to leave all as it is.</returns>
    protected abstract int? GetInterval(AdventureState state, int secondsTillStateEnd);

    private void Check(AdventureState state) => CheckNotificationEvent();
}

/// <summary>Tells the player that somebody asks for a hero.</summary>
public sealed class AdventureStartNotification(
    NotificationContent content,
    IClock clock,
    IAdventure adventure,
    IAdventureScheduler adventureScheduler
) : AdventureNotification(notificationId, content, clock, adventure, adventureScheduler)
{
    public const string notificationId = "adventure_started";

    /// <summary>
    /// During a pause the next offer comes when the pause ends, so the seconds left are the
    /// interval. While a hero is away there is no offer to announce. In the other states the
    /// request stays untouched.
    /// </summary>
    protected override int? GetInterval(AdventureState state, int secondsTillStateEnd) =>
        state switch
        {
            AdventureState.NotActive => secondsTillStateEnd,
            AdventureState.InProgress => 0,
            _ => null,
        };

    protected override bool HoldsAfter(int seconds) => adventure.state == AdventureState.WaitingForHero;
}

/// <summary>Tells the player that an offer ends soon.</summary>
public sealed class AdventureEndNotification(
    NotificationContent content,
    IClock clock,
    IAdventure adventure,
    IAdventureScheduler adventureScheduler
) : AdventureNotification(notificationId, content, clock, adventure, adventureScheduler)
{
    public const string notificationId = "adventure_end";

    private const int HalfAnHour = 1800;

    /// <summary>
    /// Aims at half an hour before the offer ends. In a pause with 600 seconds left and offers of
    /// 7200, that is 600 + 7200 - 1800 = 6000; in an open offer with 5000 left it is 3200. The test
    /// for less than 1 comes first, because then no phase is running to count from.
    /// </summary>
    protected override int? GetInterval(AdventureState state, int secondsTillStateEnd) =>
        secondsTillStateEnd < 1
            ? 0
            : state switch
            {
                AdventureState.NotActive => secondsTillStateEnd + adventureScheduler.autoEndDuration - HalfAnHour,
                AdventureState.WaitingForHero => secondsTillStateEnd - HalfAnHour,
                _ => 0,
            };

    protected override bool HoldsAfter(int seconds) => seconds < HalfAnHour && adventure.state == AdventureState.WaitingForHero;
}

/// <summary>Tells the player that the hero is back.</summary>
public sealed class AdventureCompletedNotification(
    NotificationContent content,
    IClock clock,
    IAdventure adventure,
    IAdventureScheduler adventureScheduler
) : AdventureNotification(notificationId, content, clock, adventure, adventureScheduler)
{
    public const string notificationId = "adventure_completed";

    /// <summary>
    /// The phase of a hero on his way ends with his return, so its remaining seconds are the
    /// interval; in any other state 0 is given.
    /// </summary>
    protected override int? GetInterval(AdventureState state, int secondsTillStateEnd) =>
        state == AdventureState.InProgress ? secondsTillStateEnd : 0;

    protected override bool HoldsAfter(int seconds) => adventure.state == AdventureState.Completed;
}
