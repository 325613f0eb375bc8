using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;
using Viruzurive.Core.Device.ExpansionFile;
using Viruzurive.Engine.Sound;
using Viruzurive.Engine.Stores;
using Viruzurive.Game.Platform.Online;
using Viruzurive.Game.Start.Starters;
using Viruzurive.PlayerView.Ads;
using Viruzurive.PlayerView.Analytics;
using Viruzurive.PlayerView.Profile.Online;

namespace Viruzurive.Game.Platform;

/// <summary>
/// What the game is given by its platform, besides the screen. None of it needs a screen, so it can be made while the window still opens.
/// </summary>
public sealed class GamePlatform : IDisposable
{
    /// <param name="openSpeakers">Comes last: a window that opens at the same time must not wait for the sound card.</param>
    /// <exception cref="StoreException"/>
    public GamePlatform(ContentFolder content, string userFolder, Func<IAudioDevice> openSpeakers)
    {
        (this.content, this.userFolder) = (content, userFolder);
        preferences = new(userFolder);
        texts = new(content, preferences);
        settings = InstallationSettings.Read(content, userFolder);
        sound = new(content, openSpeakers(), SharedRandomGenerator.self);
        pictureFolder = Path.Combine(userFolder, "pictures");
    }

    public ContentFolder content { get; }

    /// <summary>Where this player's data lie.</summary>
    public string userFolder { get; }

    /// <summary>Where drawn pictures are kept for the next start. All other files in this folder are deleted.</summary>
    public string pictureFolder { get; init; }
    public PreferenceStore preferences { get; }
    public TextSheets texts { get; }
    public InstallationSettings settings { get; }
    public SoundSystem sound { get; }

    public TimeProvider clock { get; init; } = TimeProvider.System;
    public IAnalyticsPlatform analytics { get; init; } = new OfflineServices();

    /// <summary>
    /// Where errors and events are reported. If null, reports go to the page named in the installation's settings, or else to the log.
    /// </summary>
    public IReportServices? reports { get; init; }
    public IOnlineServices online { get; init; } = new OfflineServices();
    public IAdsNetwork ads { get; init; } = new OfflineServices();

    /// <summary>Services for advertisements and paid errands. A desktop has none of them.</summary>
    public IAdsBanner? banner { get; init; }
    public IPaidAdsNetwork? paidAds { get; init; }
    public IOfferWallService? offerWall { get; init; }
    public IRemoteConfigService remoteConfigs { get; init; } = new OfflineServices();

    /// <summary>Whether the game is started by a developer, who gets keys and screens that players don't.</summary>
    public bool isDevelopment { get; init; }

    /// <summary>Where a game server keeps the profiles. Empty for players, whose profile is their own.</summary>
    public string accountsFolder { get; init; } = "";

    /// <summary>The social network in which the device's owner has an account. A desktop has none.</summary>
    public ISocialNetwork? socialNetwork { get; init; }

    /// <summary>The link by which the player has opened the game, if any.</summary>
    public string openingLink { get; init; } = "";

    /// <summary>Downloads part of the game, where a store delivers that as a file of its own.</summary>
    public (IObbDownloader Downloader, IRuntimePermissions Permissions)? expansionFile { get; init; }
    public StarterFactory starters { get; init; } = new();

    public void Dispose()
    {
        preferences.Save();
        preferences.Dispose();
        sound.Dispose();
    }
}
