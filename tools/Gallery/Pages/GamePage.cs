using Viruzurive.BattleScene;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Platform;
using Viruzurive.Game.Start;

namespace Viruzurive.Gallery.Pages;

/// <summary>The whole game, which starts in the town of a new player.</summary>
public abstract class GamePage : GalleryPage
{
    private const float MostSeconds = 60; // talks before a battle take their time

    /// <summary>Whether the page starts in a new player's first battle instead of the town.</summary>
    protected virtual bool isNewPlayer => false;

    /// <summary>Whether the page starts at the menu of battles instead of the town.</summary>
    protected virtual bool isInMenu => false;

    /// <summary>Whether the developers' tools are available.</summary>
    protected virtual bool isDevelopment => false;

    /// <summary>The clock of the page. It always begins on the same day, since the page would otherwise look different tomorrow.</summary>
    protected virtual TimeProvider clock { get; } = new SetDate(new(2027, 3, 10, 12, 0, 0, TimeSpan.Zero));

    /// <summary>The services that the game has registered for as long as it runs.</summary>
    protected static IGameServicesProvider services => World.current.scenes.Find<GameRunner>()!.servicesProvider;

    public sealed override void Build(Stage stage)
    {
        string? language = Localization.table?.language;
        double Now() => stage.world.time.realNow;
        string folder = Directory.CreateTempSubdirectory("viruzurive-gallery-").FullName;
        GamePlatform platform = new(ContentFolder.Find(), folder, () => OpenSound(Now))
        {
            pictureFolder = Path.Combine(AppContext.BaseDirectory, "pictures"),
            clock = clock,
            isDevelopment = isDevelopment,
        };
        ForgetAtExit(platform);
        if (language is not null)
            platform.texts.language = language;
        GameHost host = new(stage.machine, platform);
        if (isNewPlayer)
        {
            platform.preferences.SetInt("GLANG_SELECTED", 1);
            platform.preferences.SetText("LGSSID", "00-00");
            host.Start(toMenu: false);
            stage.world.scenes.Find<Splash>()?.Skip();
            RunUntil(stage, () => !host.runner.isLoading && SceneManager.Context?.activeUnit is not null);
        }
        else
        {
            Prepare(platform);
            host.Start(toMenu: isInMenu, toCity: !isInMenu);
            RunUntil(stage, () => host.runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        }
        Play(stage);
    }

    /// <summary>Writes the player's earlier progress into the profile before the game starts.</summary>
    protected virtual void Prepare(GamePlatform platform) { }

    /// <summary>Does what the player does before the picture is taken.</summary>
    protected abstract void Play(Stage stage);

    /// <summary>Waits until the battle has been loaded and can be seen.</summary>
    protected static void SeeBattle(Stage stage)
    {
        RunUntil(stage, () => SceneManager.Context?.activeUnit is not null && !stage.world.scenes.Find<GameRunner>()!.isLoading);
        stage.Run(2, framesPerSecond: 20);
    }

    protected static void RunUntil(Stage stage, Func<bool> isTrue)
    {
        for (double end = stage.world.time.realNow + MostSeconds; !isTrue(); stage.machine.Step(.03f, draws: false))
            if (stage.world.time.realNow > end)
                throw new TimeoutException("The game stands still.");
    }
}
