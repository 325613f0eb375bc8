/*
 * Gives the game one running clock that uses the services of the latest loading. The saved user
 * data and the device's time first go through the system storage's Mend; then a GameTimer in the
 * scene is redirected, or a new one is created and its clock registered. Perform needs the
 * storages, the save chunks and the net mode factory to be registered already.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Engine.Frames;
using Viruzurive.Player.Online;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.PlayerView.Profile.Clocks;

/// <summary>
/// Starts the game's clock. If a clock still runs from an earlier loading, it continues with the profile that has just been loaded.
/// </summary>
public sealed class TimerLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IUserInfoStorage userInfoStorage = servicesProvider.Require<IUserInfoStorage>();
        ISystemInfoStorage systemInfoStorage = servicesProvider.Require<ISystemInfoStorage>();
        TimeProvider deviceTime = servicesProvider.Require<TimeProvider>();
        // Comes before the timer is given the storage, so the clock starts with what Mend leaves
        // there.
        systemInfoStorage.Mend(
            servicesProvider.Require<ILocalSaveChunk[]>().OfType<UserDataStorage>(),
            deviceTime.GetUtcNow().ToUnixTimeSeconds()
        );
        IServerTimeProvider provider = servicesProvider.Require<INetModeEntitiesFactory>().CreateServerTimeProvider(servicesProvider);
        // Reusing the found timer keeps a second loading from adding another one to the scene.
        if (World.current.scenes.Find<GameTimer>() is { } running)
            running.Follow(provider, userInfoStorage, systemInfoStorage);
        else
        {
            GameTimer timer = GameTimer.Create();
            // The preferences are passed only if DeveloperTools are registered and offered; a
            // missing service fails the pattern too and gives null.
            timer.Initialize(
                provider,
                userInfoStorage,
                systemInfoStorage,
                deviceTime,
                servicesProvider.Get<DeveloperTools>() is { areOffered: true } ? servicesProvider.Require<IPreferences>() : null
            );
            servicesProvider.Register(timer.clock, GameData.Permanent);
        }
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield break;
    }
}
