using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.Common.Vectors;
using Viruzurive.Core.Windows;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.Arenas.Hall;
using Viruzurive.Metagame.Arenas.Ladders;
using Viruzurive.Metagame.Arenas.Window;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Arenas;

/// <summary>Runs on the screen, by the clicks that a player makes.</summary>
public sealed class LadderTests
{
    private const string Built = """{"Colliseum_GL":"1","Tower_GL":"1"}""";

    /// <summary>He wins a wave and goes on, wins another and stops, comes back, and gives up. Wherever the game was killed on the way, it pays once.</summary>
    [Theory]
    [InlineData(ArenaMode.Survival)]
    [InlineData(ArenaMode.OneVsOne)]
    public void Wherever_a_run_is_killed_it_goes_on_and_pays_once(ArenaMode mode)
    {
        using FreshFolder folder = new();
        KeptMoments<Moment> moments;
        int before;
        using (GameStage game = Enter(folder.path))
        {
            foreach (string hero in (string[])["ALDOUS", "WREN", "IRIAM"]) game.Services.Require<IHeroesUnlocker>().Unlock(hero, 20);
            before = Silver(game);
            IArenaModeEvent opening = FindOpen(game, mode);
            moments = new(game, folder.path, () => Look(game, mode, opening.id));
            game.Services.Require<ArenaController>().ShowView("");
            game.Run(.6f);
            opening.Start(null);
            LadderModel ladder = game.Services.Require<LadderModel>(mode.ToString());
            foreach (IHero hero in ladder.GetUserHeroes().Take(ladder.teamSize).ToArray()) ladder.TryAddHeroToAttackTeam(hero.id);
            ladder.StartBattle();
            RunToTurn(game);
            Unit[] first = [.. SceneManager.Match!.team1.units];
            if (mode == ArenaMode.Survival) Kill(first[0]);
            Unit wounded = first[^1];
            wounded.hp -= 40;
            (int hp, IntVector2 pos) = (wounded.hp, wounded.pos);
            WinWave(game);
            game.Click("ui/ID_NO");
            RunToTurn(game);
            Unit again = SceneManager.Match!.team1.units.Single(unit => unit.name == wounded.name);
            Assert.Equal(mode == ArenaMode.Survival ? (2, true, pos) : (1, false, pos), (SceneManager.Match.team1.units.Count, again.hp < hp + 20, again.pos));

            WinWave(game);
            game.Click("ui/ID_YES");
            game.RunUntil(() => UIManager.main is IWidgetsStatusProvider { topWidget: ArenaModeView }, 60);   // the event comes by itself
            game.Click("arena/ID_CONTINUE");
            game.Click("ui/ID_ATTACK");
            RunToTurn(game);
            BattleInjection.current!.InterruptBattle();
            Take(game);
        }
        using KeptMoments<Moment> _ = moments;
        Assert.Equal((-1, 2), (moments.all[^1].State.Wave, moments.all[^1].State.Best));
        int reward = moments.all[^1].State.Silver - before;
        Assert.True(reward > 0 && moments.all.Count >= 8, $"{reward} for {moments.all.Count} steps");
        foreach ((Moment left, string place) in moments.all)
        {
            using GameStage game = Enter(place);
            Moment found = Look(game, mode, left.Id)!;
            Assert.Equal((left, left.Wave), (left, found.IsOver ? left.Wave : found.Wave));
            if (BattleInProgress.Exists(game.Preferences)) Assert.Equal(left.Wave, Storage(game, mode).GetCurrentWave(left.Id));
            if (!found.IsOver) continue;
            if (found.Wave >= 0) Take(game);
            Assert.Equal((left, before + reward), (left, Silver(game)));
        }
    }

    internal static GameStage Enter(string folder)
    {
        GameStage game = new(folder, toMenu: true, before: static preferences =>
        {
            if (preferences.GetText("collection_buildings").Length == 0) preferences.SetText("collection_buildings", Built);
        });
        game.RunUntil(() => !game.Runner.isLoading && (game.Runner.currentRegime == GameRegime.CityBuilder || SceneManager.Context?.control is not null), 60);
        return game;
    }

    private static Moment? Look(GameStage game, ArenaMode mode, string id)
    {
        if (game.Services.Get<IArenaModeStorage>(mode.ToString()) is not { } storage || game.Services.Get<ICurrencyRepository>() is null || storage.GetLastGameTime(id) == 0) return null;
        return new(id, storage.GetCurrentWave(id), storage.GetBestWave(id), storage.GetJustFinished(id) || storage.GetCurrentWave(id) < 0, BattleInProgress.Exists(game.Preferences), Silver(game));
    }

    private static IArenaModeStorage Storage(GameStage game, ArenaMode mode) => game.Services.Require<IArenaModeStorage>(mode.ToString());
    internal static int Silver(GameStage game) => game.Services.Require<ICurrencyRepository>().GetCurrencyAmount("res1");

    private static IArenaModeEvent FindOpen(GameStage game, ArenaMode mode) =>
        game.Services.Require<IArenaModeEventsRepository>().AllEvents.First(provider => provider.mode == mode && provider.closestEvent is { isAccessOpened: true }).closestEvent!;

    private static void RunToTurn(GameStage game) => game.RunUntil(() => SceneManager.Context is { control: not null, winner: null } && !game.Runner.isLoading, 60);

    private static void WinWave(GameStage game)
    {
        foreach (Unit enemy in SceneManager.Match!.team2.units.ToArray()) Kill(enemy);
        game.Run(.1f);
        SceneManager.UiGameHud!.TurnEndInstant();
    }

    private static void Kill(Unit unit)
    {
        SceneContext context = SceneManager.Context!;
        unit.hp = 0;
        StepRecorder.Record(context.match, () => GameService.GameControl.RegisterDeath(context, unit, unit.team.opposite.units[0]));
        GameService.DoSave();
    }

    /// <summary>What the run was worth, once the town has shown how far it came.</summary>
    private static void Take(GameStage game)
    {
        game.RunUntil(() => game.Runner is { isLoading: false, currentRegime: GameRegime.CityBuilder }, 60);
        game.Click("ui/ID_TAKE");
        game.Run(1.5f);
        game.Click("ui/ID_TAKE");
        game.Run(.5f);
    }

    private sealed record Moment(string Id, int Wave, int Best, bool IsOver, bool Fights, int Silver);
}
