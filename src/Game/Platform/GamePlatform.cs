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

/// <summary>What the game is given besides its screen. None of it needs one, so that it can be made while the window still opens.</summary>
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

    /// <summary>Where drawn pictures are kept for the next start. Others' files in it are deleted.</summary>
    public string pictureFolder { get; init; }
    public PreferenceStore preferences { get; }
    public TextSheets texts { get; }
    public InstallationSettings settings { get; }
    public SoundSystem sound { get; }

    public TimeProvider clock { get; init; } = TimeProvider.System;
    public IAnalyticsPlatform analytics { get; init; } = new OfflineServices();

    /// <summary>None: the page of the installation's settings, or else the log.</summary>
    public IReportServices? reports { get; init; }
    public IOnlineServices online { get; init; } = new OfflineServices();
    public IAdsNetwork ads { get; init; } = new OfflineServices();

    /// <summary>Whoever shows advertisements over battles, pays for them, or gives errands. A desktop has none of them.</summary>
    public IAdsBanner? banner { get; init; }
    public IPaidAdsNetwork? paidAds { get; init; }
    public IOfferWallService? offerWall { get; init; }
    public IRemoteConfigService remoteConfigs { get; init; } = new OfflineServices();

    /// <summary>Somebody works on the game: he gets keys and screens that players don't.</summary>
    public bool isDevelopment { get; init; }

    /// <summary>Where a game server keeps the profiles. Empty for players, whose profile is their own.</summary>
    public string accountsFolder { get; init; } = "";

    /// <summary>In which this device's owner has an account. A desktop has none.</summary>
    public ISocialNetwork? socialNetwork { get; init; }

    /// <summary>By which the player has opened the game, if he has.</summary>
    public string openingLink { get; init; } = "";

    /// <summary>Only where a store delivers part of the game as a file of its own.</summary>
    public (IObbDownloader Downloader, IRuntimePermissions Permissions)? expansionFile { get; init; }
    public StarterFactory starters { get; init; } = new();

    public void Dispose()
    {
        preferences.Save();
        preferences.Dispose();
        sound.Dispose();
    }
}
