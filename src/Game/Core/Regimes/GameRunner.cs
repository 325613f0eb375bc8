/*
 * Owns the service container and takes the game from its first frame to its exit. The first frame
 * makes the object survive scene loads and starts a routine that registers the permanent services,
 * runs the interface loading and initializes the splash. The loading flag is true from the start
 * and falls when that loading reports its end.
 */
using System.Collections;
using Viruzurive.Common.Logging;
using Viruzurive.Engine.Routines;
using Viruzurive.Engine.Screens;
using Viruzurive.Game.Core.Device;
using Viruzurive.Game.Core.Lifetime;
using Viruzurive.Game.Core.Services;
using Viruzurive.Game.Core.Start;
using Viruzurive.Game.Core.Windows;
using Viruzurive.Game.Platform;

namespace Viruzurive.Game.Core.Regimes;

/// <summary>Lives as long as the game: brings it up, and leads from one regime to the next.</summary>
public sealed class GameRunner : ComponentUnderProfiler, IGameStarter, IApplicationPausedEventHandler
{
    public const string MetagameScene = "Metagame";

    /// <summary>
    /// The order in which Destroyed clears the sections. Permanent isn't among them: it goes last,
    /// when the others no longer need it.
    /// </summary>
    private static readonly GameData[] dataOfTheGame = [GameData.Battle, GameData.Warmode, GameData.CityBuilder, GameData.Comics, GameData.Metagame, GameData.Common];

    private Splash? logos;
    private bool isLoading = true;

    public event Action<GameRegime>? OnRegimeExited;
    public event Action<bool>? OnApplicationPaused;
    public event Action? OnGameReloaded;
    public event Action? OnGameExit;

    public required GamePlatform platform { get; init; }
    public required Screen screen { get; init; }
    public required Splash splash { init => logos = value; }

    /// <summary>The container through which the parts of the game find each other.</summary>
    public IGameServicesProvider servicesProvider { get; } = new GameServicesProvider();

    /// <summary>The player waits for something to be loaded.</summary>
    public bool loading => isLoading;

    public void ReloadGame(GameRegime startRegime)
    {
        OnRegimeExited?.Invoke(GameRegime.None);
        OnGameReloaded?.Invoke();
    }

    public void LeaveGame() => world.Quit();

    protected override void FirstFrame()
    {
        world.scenes.SurviveLoads(sceneObject);
        StartRoutine(Start());
    }

    protected override void ApplicationPaused(bool paused) => OnApplicationPaused?.Invoke(paused);

    protected override void Destroyed()
    {
        // Listeners hear of the exit while the container is still filled.
        OnGameExit?.Invoke();
        foreach (GameData section in dataOfTheGame) servicesProvider.Clear(section);
        servicesProvider.Clear(GameData.Permanent);
    }

    private IEnumerator Start()
    {
        // Comes first, because the loading and the splash get their services from this container.
        PermanentServices.Register(servicesProvider, this, platform, screen).RequestUserLocation(null);
        UILoadingOperation interfaceLoading = new(servicesProvider);
        // Subscribed before Run, so that an end reported at once isn't missed. A failure quits the
        // game, and the flag falls either way.
        interfaceLoading.OnCompleted += success =>
        {
            if (!success) LeaveGame();
            isLoading = false;
        };
        interfaceLoading.Run();
        logos!.Initialize(servicesProvider.Require<IInterpreter>(), servicesProvider.Require<IUrlOpener>());
        // Nothing here waits; this makes the method an iterator, which StartRoutine takes.
        yield break;
    }
}
