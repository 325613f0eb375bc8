/*
 * Turns the parsed announcement parameters into a lookup from an announcement's id to the name of
 * its icon. The loader fills the lookup entry by entry in CreateConfig, and readers then use it
 * through IAnnouncementsConfig. The default name is kept beside the lookup and is never mixed into
 * its answers.
 */
using Viruzurive.Common.Content;

namespace Viruzurive.PlayerView.MainScreen.Announcements;

/// <param name="announcementsDefaultIconName">The icon of all announcements that have none of their own.</param>
public sealed record AnnouncementsParametersConfig(string announcementsDefaultIconName, AnnouncementIconParameters[] announcementsIcons);

public sealed record AnnouncementIconParameters([IdOf<Kind.Announcement>] string announcementId, string iconSpriteName);

public interface IAnnouncementsConfig
{
    string announcementDefaultIconName { get; }

    /// <summary>The ids of the announcements that have an icon of their own.</summary>
    IEnumerable<string> announcementsWithIcons { get; }

    /// <returns>The icon's name; none when the announcement has no icon of its own.</returns>
    string? GetAnnouncementSpriteIcon(string announcementId);
}

public sealed class AnnouncementsConfigLoader(string configPath, IAssetsProvider assetsProvider, IRemoteConfigLoader? remoteConfigLoader)
    : GameConfigLoaderBase<AnnouncementsParametersConfig>(configPath, assetsProvider, remoteConfigLoader)
{
    protected override IConfig CreateConfig(AnnouncementsParametersConfig parameters)
    {
        AnnouncementsConfig config = new(parameters.announcementsDefaultIconName);
        // An empty array is fine: the config then has only the default name, and each lookup gives
        // null.
        foreach (AnnouncementIconParameters icon in parameters.announcementsIcons)
            config.AddIconFor(icon.announcementId, icon.iconSpriteName);
        return config;
    }

    public sealed class AnnouncementsConfig(string defaultIconName) : BaseConfig(remoteConfigLoader: null), IAnnouncementsConfig
    {
        private readonly Dictionary<string, string> icons = [];

        public string announcementDefaultIconName => defaultIconName;
        public IEnumerable<string> announcementsWithIcons => icons.Keys;

        /// <summary>
        /// An unknown id gives null and not the default name, so a caller can tell the two cases
        /// apart and must choose the default itself.
        /// </summary>
        public string? GetAnnouncementSpriteIcon(string announcementId) => icons.GetValueOrDefault(announcementId);

        /// <summary>
        /// Each id may occur once. If two entries name the same id, the second throws, even when
        /// both name the same icon, and CreateConfig fails with it.
        /// </summary>
        public void AddIconFor(string announcementId, string iconSpriteName)
        {
            if (!icons.TryAdd(announcementId, iconSpriteName))
                throw new ContentException($"announcementsIcons names {announcementId} twice.");
        }
    }
}
