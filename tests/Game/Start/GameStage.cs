using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Common.Content;
using Viruzurive.Common.Stores;
using Viruzurive.Engine.Sound;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Platform;
using Viruzurive.Game.Start;
using Viruzurive.Game.Start.Starters;
using Viruzurive.PlayerView.Profile.Online;

namespace Viruzurive.Tests.Game.Start;

/// <summary>The whole game on a stage, in a folder that a test may keep over restarts.</summary>
internal sealed class GameStage : IDisposable
{
    private readonly GamePlatform platform;
    private readonly MovedTime? time;

    /// <param name="starts">Whether the game starts; false for a test that loads a scene by itself.</param>
    /// <param name="hasTrailers">Whether trailers can be watched. Rewards may then come with the question whether to double them.</param>
    public GameStage(
        string folder,
        StarterFactory? starters = null,
        bool toMenu = false,
        bool starts = true,
        Action<IPreferences>? before = null,
        ContentFolder? content = null,
        bool isDevelopment = false,
        bool toCity = false,
        bool hasTrailers = false,
        TimeProvider? clock = null,
        string accountsFolder = "",
        ISocialNetwork? socialNetwork = null
    )
    {
        Stage = new();
        string settings = Path.Combine(folder, "settings.json");
        if (!hasTrailers && !File.Exists(settings))
            File.WriteAllText(settings, """{"trailers":"none"}""");
        clock ??= new MovedTime(MovedTime.today);
        time = clock as MovedTime;
        time?.Follow(() => Stage.world.time.realNow);
        platform = new(content ?? ContentFolder.Find(), folder, () => new SilentDevice(() => Stage.world.time.realNow))
        {
            pictureFolder = Path.Combine(AppContext.BaseDirectory, "pictures"),
            starters = starters ?? new(),
            isDevelopment = isDevelopment,
            clock = clock,
            accountsFolder = accountsFolder,
            socialNetwork = socialNetwork,
        };
        try
        {
            before?.Invoke(Preferences);
            Host = new(Stage.machine, platform);
            if (starts)
                Host.Start(toMenu, toCity);
        }
        catch (Exception fault)
        {
            // The test never gets this object, so nobody else could release the screen, and later tests would wait for it for ever.
            Host?.Dispose();
            Stage.Dispose();
            platform.Dispose();
            throw new InvalidOperationException(string.Join('\n', ["The game didn't start.", .. LoggedErrors.Take()]), fault);
        }
    }

    public Stage Stage { get; }
    public GameHost Host { get; }
    public GameRunner Runner => Host.runner;
    public IGameServicesProvider Services => Runner.servicesProvider;
    public IPreferences Preferences => platform.preferences;
    public SoundSystem Sound => platform.sound;

    public void SkipLogos() => Stage.world.scenes.Find<Splash>()?.Skip();

    /// <summary>Runs the game until the condition is met. Nothing is drawn meanwhile, which is much quicker.</summary>
    public void RunUntil(Func<bool> isTrue, float mostSeconds = 20, Func<string>? missing = null)
    {
        for (double end = Stage.world.time.realNow + mostSeconds; !isTrue(); Stage.machine.Step(.03f, draws: false))
            if (Stage.world.time.realNow > end)
                throw new TimeoutException(missing?.Invoke() ?? $"It did not come true within {mostSeconds} seconds.");
    }

    public void Run(float seconds)
    {
        for (double end = Stage.world.time.realNow + seconds; Stage.world.time.realNow < end; )
            Stage.machine.Step(.03f, draws: false);
    }

    /// <summary>Waits until a click reaches the button with this text's key, and clicks it.</summary>
    public void Click(string key)
    {
        RunUntil(() => Stage.FindButtons(key).Any(), missing: () => Stage.TellNotFound(key));
        Run(.3f);
        Button? free = null;
        RunUntil(() => (free = Stage.FindFreeButton(key)) is not null);
        Stage.Click(free!.rectangle.worldMiddle);
    }

    public void Dispose()
    {
        time?.Follow(null);
        Host.Dispose();
        Stage.Dispose();
        platform.Dispose();
        // The game may have ended in the middle of a battle. The next game on this thread must not find that battle.
        CurrentBattle.SetMatch(null);
        CurrentBattle.SetInjection(null);
    }
}
