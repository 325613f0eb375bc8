namespace Viruzurive.PlayerView.MainScreen.Announcements;

/// <summary>Where the pictures of the buttons at the town's left edge lie.</summary>
public sealed class AnnouncementsComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator announcementsIconsLocation => new("Metagame/Sprites/UI/offers");
}
