using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using Viruzurive.Art.Titles;
using Viruzurive.Common.Pictures;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Start;
using Viruzurive.Metagame.Skirmish;
using Viruzurive.Player.City;

namespace Viruzurive.Game.Platform;

/// <summary>The running game, put together from a machine and what the platform gives: in a window, in a test, or in the gallery.</summary>
public sealed class GameHost : IDisposable
{
    /// <summary>The names under which the log reports how long the game took to reach each moment.</summary>
    public const string FirstPicture = "first picture";
    public const string Menu = "menu";

    /// <summary>The moment at which the town has been loaded and takes input.</summary>
    public const string City = "city";

    /// <summary>The moment at which a battle has been reached. Its time counts from the tap on the menu's button.</summary>
    public const string Battle = "battle";

    private const int IconSide = 96;
    private const string FullScreen = "FULL_SCREEN";

    private GameRunner? started;

    public GameHost(Machine machine, GamePlatform platform)
    {
        (this.machine, this.platform) = (machine, platform);
        world.resources.content = platform.content;
        machine.AddGameResources(platform.pictureFolder);
        world.resources.Add<ITemplate>(new SoundTemplates(platform.sound, MachineExtensions.AllTemplates()));
        world.resources.Add(new SongClips(platform.sound.library));
        Localization.table = platform.texts;
        world.hooks.OnSave += EndFrame;
        GameScenes.Register(machine, platform);
    }

    public Machine machine { get; }
    public GamePlatform platform { get; }
    public World world => machine.world;

    /// <summary>The object that runs the game. Its services are those of the whole game.</summary>
    public GameRunner runner => started ?? throw new InvalidOperationException("The game has not been started.");

    /// <param name="toCity">Whether to go straight to the city, past the logos and all that a new player meets first.</param>
    /// <param name="toMenu">Whether to go straight to the menu of battles that stands in the city's place.</param>
    public void Start(bool toMenu = false, bool toCity = false)
    {
        platform.starters.opensMenu = toMenu;
        toCity |= toMenu;
        if (toCity)
            StartUp.KnowThePlayer(platform.preferences, platform.clock);
        world.scenes.Load(StartScene.Name);
        started = world.scenes.Find<GameRunner>();
        if (toCity)
            world.scenes.Find<Splash>()?.Skip();
    }

    /// <summary>Plays in real time until the player leaves.</summary>
    /// <param name="mostSeconds">The seconds after which the game ends by itself; without them it runs until the player leaves.</param>
    /// <param name="toBattle">Whether to go on from the menu straight into its scenario.</param>
    public void Run(float? mostSeconds = null, bool toBattle = false)
    {
        if (platform.preferences.GetBool(FullScreen))
            machine.screen.isFullScreen = true;
        machine.screen.OnFullScreenSwitched += full => platform.preferences.SetBool(FullScreen, full);
        GameLoop loop = new(machine) { IsHurrying = () => runner.isLoading || GameFlow.Instance is { isLoading: true } };
        if (mostSeconds is { } end)
            world.hooks.OnInput += () =>
            {
                if (world.time.realNow >= end)
                    loop.End();
            };
        machine.Step(0);
        ReportTime(FirstPicture);
        PictureBaker.Redraw(world.answers, static () => true, static () => Logos.PaintIcon(IconSide), machine.screen.SetIcon);
        IEnumerator watch = WatchArrivals(toBattle);
        world.hooks.OnInput += () => watch.MoveNext();
        loop.Run();
    }

    /// <exception cref="IOException">The picture of the game is empty.</exception>
    public void TakePicture(string pngFile)
    {
        machine.Draw();
        using PixelSheet seen = machine.screen.Read();
        ReadOnlySpan<uint> pixels = MemoryMarshal.Cast<byte, uint>(seen.Bytes);
        if (!pixels.ContainsAnyExcept(pixels[0]))
            throw new IOException("The game's picture is empty.");
        machine.screen.Save(pngFile);
    }

    public void Dispose()
    {
        if (started.Exists())
            started.sceneObject.DestroyNow();
        world.hooks.OnSave -= EndFrame;
        Localization.table = null;
    }

    /// <summary>
    /// Reports the time at which each place has been reached. It waits one frame more, since what has been loaded is seen only when the
    /// next frame begins.
    /// </summary>
    private IEnumerator WatchArrivals(bool toBattle)
    {
        while (runner is not { currentRegime: not GameRegime.None, isLoading: false })
            yield return null;
        yield return null;
        if (!platform.starters.opensMenu)
        {
            while (
                runner is not { currentRegime: GameRegime.CityBuilder, isLoading: false }
                || runner.servicesProvider.Get<ICityBuilderStatusProvider>() is not { activated: true }
            )
                yield return null;
            ReportTime(City);
            yield break;
        }
        ReportTime(Menu);
        if (!toBattle)
            yield break;
        long tapped = Stopwatch.GetTimestamp();
        runner.servicesProvider.Require<UiMainMenu>().ScenarioEventTap();
        while (GameFlow.Instance is not { isLoading: false })
            yield return null;
        yield return null;
        Report(Battle, Stopwatch.GetElapsedTime(tapped));
    }

    private void ReportTime(string what)
    {
        using Process self = Process.GetCurrentProcess();
        Report(what, platform.clock.GetLocalNow() - self.StartTime);
    }

    private static void Report(string what, TimeSpan waited) =>
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"GameHost ~ {what} after {waited.TotalMilliseconds:0} ms"));

    private void EndFrame()
    {
        platform.preferences.Save();
        platform.sound.Update();
    }
}
