/*
 * Waits for the start of a long construction, lets a short delay pass and then queues the question
 * about reminders. BuildingUpgradeStarted notes the game time, GameTimeChanged watches the delay,
 * and NewsQueue calls Ask when its turn comes. The noted time is the only state that changes, and
 * Nothing means that no question is waiting.
 */
using Viruzurive.Player.City;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.PlayerView.Messages.Reminders;

/// <summary>
/// Asks the player whether he wants reminders, the first time he sees the town after starting a building that takes a while.
/// </summary>
public sealed class NotificationsAuthorizationRequest : ListeningObject
{
    private const int DelaySeconds = 2,
        Nothing = -1;

    private readonly INotificationAuthorizationStatus notificationAuthorizationStatus;
    private readonly int minBuildingNotificationTime;
    private readonly IClock clock;
    private readonly NewsQueue news;
    /// <summary>
    /// Nothing is -1 and not 0, so that a game time of 0 can still be noted.
    /// </summary>
    private int beforeRequestDelayStartTime = Nothing;

    public NotificationsAuthorizationRequest(
        INotificationAuthorizationStatus notificationAuthorizationStatus,
        int minBuildingNotificationTime,
        ICityBuildingStructure cityBuildingStructure,
        IClock clock,
        NewsQueue news
    )
    {
        this.notificationAuthorizationStatus = notificationAuthorizationStatus;
        this.minBuildingNotificationTime = minBuildingNotificationTime;
        (this.clock, this.news) = (clock, news);
        Listen(
            () => cityBuildingStructure.OnBuildingUpgradeStarted += BuildingUpgradeStarted,
            () => cityBuildingStructure.OnBuildingUpgradeStarted -= BuildingUpgradeStarted
        );
        Listen(() => clock.OnGameTimeChanged += GameTimeChanged, () => clock.OnGameTimeChanged -= GameTimeChanged);
    }

    private void BuildingUpgradeStarted(ICityBuilding building)
    {
        // The shortest time counts too: with a minimum of 600, an end at 1000 qualifies at game
        // time 400. Another long construction during the delay starts it again.
        if (building.lastConstructionEnd - clock.gameTime >= minBuildingNotificationTime && !notificationAuthorizationStatus.authorized)
            beforeRequestDelayStartTime = clock.gameTime;
    }

    private void GameTimeChanged(int gameTime)
    {
        if (beforeRequestDelayStartTime == Nothing || gameTime - beforeRequestDelayStartTime < DelaySeconds)
            return;
        // Cleared before queueing, or each further time change would add the question again. A
        // start at 100 is asked about from 102 on.
        beforeRequestDelayStartTime = Nothing;
        news.Add(Ask);
    }

    private void Ask(Action asked)
    {
        notificationAuthorizationStatus.Authorize("notifications/ID_ASK_ACCESS_BUILDING");
        // Reports to the queue that this item has had its turn.
        asked();
    }
}
