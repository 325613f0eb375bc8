/*
 * Fills the service container with what lives as long as the game, each entry marked
 * GameData.Permanent. Register takes ready parts from the platform, builds the rest from them, and
 * hands some objects to several services, such as the preferences and the protected storage.
 * StartUp calls it once sign-in has ended or run out of time, and the steps after it look up their
 * services in the same container.
 */
using Viruzurive.Common.Chance;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Screens;
using Viruzurive.Game.Platform;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Profile.Languages;
using Viruzurive.PlayerView.Profile.Platform;
using Viruzurive.Server.Accounts;

namespace Viruzurive.Game.Start;

/// <summary>Registers the services that exist as long as the game runs.</summary>
internal static class PermanentServices
{
    /// <returns>The service for the player's location. It hasn't asked yet where he is.</returns>
    public static UserGeoLocation Register(IGameServicesProvider services, GameRunner runner, GamePlatform platform, Screen screen)
    {
        World world = runner.world;
        Add(platform.preferences);
        Add(platform.clock);
        Add(platform.texts);
        Add(platform.settings);
        Add(platform.remoteConfigs);
        Add(SavesFolder.Choose(platform.settings, platform.userFolder, platform.clock));
        // The banner, the offer wall, the accounts folder and the social network are registered
        // only where the platform has them, so code that looks for one must reckon with finding
        // none.
        if (platform.banner is { } banner)
            Add(banner);
        if (platform.offerWall is { } offerWall)
            Add(offerWall);
        if (platform.accountsFolder.Length > 0)
            Add(new AccountsFolder(platform.accountsFolder));
        if (platform.socialNetwork is { } network)
            Add(network);
        Add(new DeveloperTools(platform.isDevelopment, platform.userFolder));
        Add(new OpeningLink(platform.openingLink, platform.userFolder));

        // One instance serves both as a service and inside DeviceIdProvider; the tuner is likewise
        // shared with the location service.
        DeviceProtectedLocalStorage protectedStorage = new();
        LocalizationTuner tuner = new(platform.texts);
        Add(TasksScheduler.Create());
        // This one is registered under a name, which Add has no parameter for.
        services.Register(
            new AssetsProvider(new ResourcesAssetsLoader(playMode: true)),
            SubsystemIdentity.RESOURCES_ASSET_BUNDLE,
            GameData.Permanent
        );
        Add(new LocalizationTableInterpreter(platform.texts));
        Add(new IntRandom(SharedRandomGenerator.self));
        Add(new FloatRandom(SharedRandomGenerator.self));
        Add(new UrlOpener(screen));
        Add(new PlaylistAudioPlayer(platform.sound, platform.preferences));
        Add(tuner);
        Add(protectedStorage);
        Add(new DeviceIdProvider(protectedStorage, platform.preferences));
        Add(new PaymentsStorage());
        Add(runner);
        Add(new GameVersion());
        Add(screen);
        Add(DeviceSleepLogic.Create(screen));
        Add(new MailRuEmailSender(platform.settings.mailHost, world.answers));
        Add(new CoroutineStarter());
        Add(new WebRequest(world.answers));
        // The location gets a request object of its own, with its own timeout, apart from the
        // general one registered above.
        UserGeoLocation location = new(
            platform.settings.geoLocationHost,
            new WebRequest(world.answers, UserGeoLocation.TimeoutSeconds),
            tuner
        );
        Add(location);
        return location;

        void Add<T>(T service)
            where T : class => services.Register(service, GameData.Permanent);
    }
}
