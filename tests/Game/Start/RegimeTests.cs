using Viruzurive.BattleScene;
using Viruzurive.Metagame.Arenas.Gladiators;

namespace Viruzurive.Tests.Game.Start;

public sealed class RegimeTests : IDisposable
{
    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Ten_laps_through_all_regimes_leave_nothing_behind()
    {
        SampleStarters starters = new();
        using GameStage game = new(folder.path, starters, toMenu: true);
        Arrive(game, GameRegime.CityBuilder);
        Lap(game);
        string first = Census.Take(game);
        starters.Started.Clear();
        for (int lap = 0; lap < 10; lap++)
            Lap(game);

        Assert.Equal(first, Census.Take(game));
        // War mode keeps what the city has loaded, a battle throws it away.
        Assert.Equal(["War", "SampleBattle", "City+"], starters.Started.Take(3));
    }

    // Code that waits for a window to close often opens the next one. It must know by then that the player leaves the town, or that window
    // would stay open over the battle.
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_regime_hears_that_it_ends_before_its_windows_close(bool forBattle)
    {
        using GameStage game = new(folder.path, new SampleStarters(), toMenu: true);
        Arrive(game, GameRegime.CityBuilder);
        List<string> heard = [];
        game.Runner.OnRegimeExited += regime => heard.Add($"{regime} ends");
        game.Services.Require<IMessageDialog>().ShowMessage("A gift", () => heard.Add("closed"));
        game.Run(1);
        if (forBattle)
            game.Runner.StartBattleRegime(null!);
        else
            game.Runner.ReloadGame(GameRegime.CityBuilder);
        Assert.Equal(["CityBuilder ends", "closed"], heard);
    }

    /// <summary>The game may have to load anew at any moment, for a saved game that has been fetched or for a new language.</summary>
    [Theory]
    [InlineData(GameRegime.Battle)]
    [InlineData(GameRegime.Warmode)]
    public void A_reload_ends_whatever_is_being_loaded(GameRegime loaded)
    {
        using GameStage game = new(folder.path, toMenu: true);
        Arrive(game, GameRegime.CityBuilder);
        foreach (int frames in (int[])[0, 1, 3, 7, 15, 30])
        {
            if (loaded == GameRegime.Battle)
                game.Runner.StartGladiatorRegime(GladiatorFight.SetUp(new("", ["WREN"], ["ALDOUS"], "")));
            else
                game.Runner.StartWarmodeRegime();
            for (int frame = 0; frame < frames; frame++)
                game.Stage.Step();
            game.Runner.ReloadGame(GameRegime.CityBuilder);
            Arrive(game, GameRegime.CityBuilder);
            game.Run(2);
            Assert.Equal((frames, GameRegime.CityBuilder, null), (frames, game.Runner.currentRegime, SceneManager.Get));
        }
    }

    [Fact]
    public void A_battle_that_begins_while_the_curtain_falls_goes_on()
    {
        using GameStage game = new(folder.path, new SampleStarters(), toMenu: true);
        Arrive(game, GameRegime.CityBuilder);
        game.Runner.StartWarmodeRegime();
        game.Runner.StartBattleRegime(null!);
        Arrive(game, GameRegime.Battle);
        game.Run(2);
        Assert.Equal(GameRegime.Battle, game.Runner.currentRegime);
    }

    private static void Lap(GameStage game)
    {
        game.Runner.StartWarmodeRegime();
        Arrive(game, GameRegime.Warmode);
        game.Runner.StartBattleRegime(null!);
        Arrive(game, GameRegime.Battle);
        game.Runner.EnterRegime(GameRegime.CityBuilder);
        Arrive(game, GameRegime.CityBuilder);
    }

    private static void Arrive(GameStage game, GameRegime regime)
    {
        game.RunUntil(() => game.Runner.currentRegime == regime && !game.Runner.isLoading);
        game.Run(1);
    }
}
