/*
 * Starts the whole game with a silent sound device on a stage whose time the test controls. The
 * folder belongs to the test, so a second game can be started on what the first one saved.
 */
using Viruzurive.Common.Content;
using Viruzurive.Engine.Sound;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Core.Regimes;
using Viruzurive.Game.Core.Services;
using Viruzurive.Game.Platform;

namespace Viruzurive.Tests.Game.Core.Start;

/// <summary>The whole game on a stage, in a folder that a test may keep over restarts.</summary>
internal sealed class GameStage : IDisposable
{
    private readonly GamePlatform platform;

    public GameStage(string folder)
    {
        Stage = new();
        // The device asks for the stage's time at each call, so sound keeps pace with the stepped
        // frames.
        platform = new(ContentFolder.Find(), folder, new SilentDevice(() => Stage.world.time.realNow))
        {
            pictureFolder = Path.Combine(AppContext.BaseDirectory, "pictures"),
        };
        Host = new(Stage.machine, platform);
        Host.Start();
    }

    public Stage Stage { get; }
    public GameHost Host { get; }
    public GameRunner Runner => Host.runner;
    public IGameServicesProvider Services => Runner.servicesProvider;

    public void Dispose()
    {
        // The host runs on both the stage and the platform, so it is closed before them.
        Host.Dispose();
        Stage.Dispose();
        platform.Dispose();
    }
}
