/*
 * Keeps the sprites registered for single announcements and answers with the default sprite for
 * ids that were never registered.
 */
using Viruzurive.Engine.Pictures;

namespace Viruzurive.PlayerView.MainScreen.Announcements;

public interface IAnnouncementsIconsRepository
{
    Sprite? GetSpriteFor(string announcementId);
}

/// <param name="defaultSprite">The icon of all announcements that have none of their own.</param>
public sealed class AnnouncementsIconsRepository(Sprite? defaultSprite) : ObjectUnderProfiler, IAnnouncementsIconsRepository
{
    private readonly Dictionary<string, Sprite?> sprites = [];

    /// <summary>
    /// The default depends on the id being absent, not on the sprite: an id registered with null
    /// gives null.
    /// </summary>
    public Sprite? GetSpriteFor(string announcementId) => sprites.TryGetValue(announcementId, out Sprite? own) ? own : defaultSprite;

    /// <summary>
    /// Adding an id a second time throws.
    /// </summary>
    public void AddIconFor(string announcementId, Sprite? sprite) => sprites.Add(announcementId, sprite);
}
