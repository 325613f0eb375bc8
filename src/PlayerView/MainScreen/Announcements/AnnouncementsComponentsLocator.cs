namespace Viruzurive.PlayerView.MainScreen.Announcements;

/// <summary>Where the pictures of the buttons below the town's name lie.</summary>
public sealed class AnnouncementsComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator announcementsIconsLocation => new("Metagame/Sprites/UI/offers");
}
