using Viruzurive.Metagame.Events.Window;
using Viruzurive.Player.Events;
using Viruzurive.PlayerView.MainScreen.Announcements;

namespace Viruzurive.Metagame.Events;

/// <summary>
/// The button of the game events below the town's name. It appears as soon as the town is large enough, and its marker says that
/// something can be taken.
/// </summary>
public sealed class GameEventsAnnouncement : ListeningObject, IAnnouncement
{
    public const string ANNOUNCEMENT_ID = "GAME_EVENTS";

    /// <summary>The tag by which the lesson finds the button.</summary>
    public const string ButtonTag = "GameEventsButton";

    private const int Rating = int.MaxValue - 2; // only what is cheaper for a short time hangs above it

    private readonly IGameEventsModeUnlockCondition unlockCondition;
    private readonly IGameEventsList gameEventsList;
    private readonly IGameEventsNotificationMarker marker;
    private readonly AnnouncementInfo info;

    public event Action<IAnnouncementInfo>? OnActivated;
    public event Action<string, bool>? OnAdditionalActionActivated;

    public event Action<string, int> OnTimeChanged
    {
        add { }
        remove { }
    }

    public event Action<string> OnDeactivated
    {
        add { }
        remove { }
    }

    public GameEventsAnnouncement(
        IGameEventsModeUnlockCondition unlockCondition,
        IGameEventsList gameEventsList,
        IAnnouncementsIconsRepository iconsRepository,
        IGameEventsNotificationMarker marker
    )
    {
        (this.unlockCondition, this.gameEventsList, this.marker) = (unlockCondition, gameEventsList, marker);
        info = new()
        {
            id = ANNOUNCEMENT_ID,
            iconSprite = iconsRepository.GetSpriteFor(ANNOUNCEMENT_ID),
            buttonTag = ButtonTag,
            rating = Rating,
        };
        Listen(() => marker.OnStateChanged += MarkerStateChanged, () => marker.OnStateChanged -= MarkerStateChanged);
        if (!unlockCondition.satisfied)
            Listen(() => unlockCondition.OnSatisfied += ModeUnlocked, () => unlockCondition.OnSatisfied -= ModeUnlocked);
    }

    public bool Open(string announcementId)
    {
        if (announcementId != ANNOUNCEMENT_ID)
            return false;
        gameEventsList.Show();
        return true;
    }

    public IEnumerable<IAnnouncementInfo> GetInfo() => unlockCondition.satisfied ? [Now()] : [];

    private AnnouncementInfo Now()
    {
        info.showMarker = marker.visible;
        return info;
    }

    private void ModeUnlocked() => OnActivated?.Invoke(Now());

    private void MarkerStateChanged(bool visible)
    {
        info.showMarker = visible;
        if (unlockCondition.satisfied)
            OnAdditionalActionActivated?.Invoke(ANNOUNCEMENT_ID, visible);
    }
}
