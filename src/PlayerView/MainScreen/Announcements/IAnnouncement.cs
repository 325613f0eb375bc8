using Viruzurive.Engine.Pictures;

namespace Viruzurive.PlayerView.MainScreen.Announcements;

/// <summary>A button below the town's name.</summary>
public interface IAnnouncementInfo
{
    string id { get; }
    Sprite? iconSprite { get; }

    /// <summary>The tag by which lessons find the button.</summary>
    string buttonTag { get; }
    bool showMarker { get; }

    /// <summary>
    /// The announcement's rank: the highest stands at the top. When there are more announcements than buttons, the lowest ones wait.
    /// </summary>
    int rating { get; }

    /// <summary>Whether the button shows a countdown. Buttons without one glint now and then.</summary>
    bool timeLimited { get; }
}

public sealed class AnnouncementInfo : ObjectUnderProfiler, IAnnouncementInfo
{
    /// <summary>The tag of a button that no lesson looks for.</summary>
    public const string Untagged = "Untagged";

    public string id { get; set; } = "";
    public Sprite? iconSprite { get; set; }
    public string buttonTag { get; set; } = Untagged;
    public bool showMarker { get; set; }
    public int rating { get; set; }
    public bool timeLimited { get; set; }
}

/// <summary>Something that wants the player's attention in the town, without opening a window for it.</summary>
public interface IAnnouncement : IReleasable
{
    event Action<IAnnouncementInfo> OnActivated;

    /// <summary>Raised when an announcement's remaining time changes. The arguments are its id and the seconds that are left.</summary>
    event Action<string, int> OnTimeChanged;

    /// <summary>The marker of an announcement has appeared or gone.</summary>
    event Action<string, bool> OnAdditionalActionActivated;
    event Action<string> OnDeactivated;

    /// <returns>Whether the id is one of this source's announcements. If so, it has been opened.</returns>
    bool Open(string announcementId);

    /// <summary>The announcements that are shown at the moment.</summary>
    IEnumerable<IAnnouncementInfo> GetInfo();
}
