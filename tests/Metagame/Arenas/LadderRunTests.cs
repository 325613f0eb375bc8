/*
 * Plays a ladder run of up to four waves without a window and boils it down to one line of waves
 * won and silver earned. BrokenGame.Compare calls Run with a seed and a flag that says whether the
 * game is killed on the way. Open starts each game on the same folder, so what a reopened game
 * knows of the run comes from what was stored there.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Arenas;
using Viruzurive.Metagame.Arenas.Ladders;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;

namespace Viruzurive.Tests.Metagame.Arenas;

public sealed class LadderRunTests
{
    private const int Now = 1_767_290_400,
        Kills = 100,
        MostWaves = 4;

    /// <summary>
    /// The game is killed during waves and between them. The run must still meet the same enemies with the same wounds, and pay the same
    /// reward once.
    /// </summary>
    [Theory]
    [InlineData(ArenaMode.Survival)]
    [InlineData(ArenaMode.OneVsOne)]
    public void A_run_in_a_hundred_pieces_is_the_same_run(ArenaMode mode) =>
        BrokenGame.Compare(Kills, (seed, isKilled, moments) => Run(mode, seed, isKilled, moments));

    private static string Run(ArenaMode mode, int seed, bool isKilled, List<string> moments)
    {
        using FreshFolder folder = new();
        string id = "";
        using BrokenGame player = new(Open, seed, isKilled, moments);
        foreach (string hero in (string[])["ALDOUS", "WREN", "IRIAM"])
            player.game.Get<IHeroesUnlocker>().Unlock(hero, 25);
        int before = Silver(player.game),
            won = 0;
        id = player
            .game.Get<IArenaModeEventsRepository>()
            .AllEvents.First(provider => provider.mode == mode && provider.closestEvent is { isAccessOpened: true })
            .id;
        bool isLost = false;
        // Only a victory raises the count. Whoever loses the third wave leaves the loop with 2,
        // which is also the wave the storage must name below.
        for (; !isLost && won < MostWaves; won += isLost ? 0 : 1)
        {
            WindowlessLadder run = new(player.game, mode, id);
            IBattleConfig? wave = null;
            // The ladder's fight is only caught here; player.Fight needs its config and fights it
            // afterwards.
            player.game.choices.fights = battle =>
            {
                wave = battle;
                return new(false, 0);
            };
            run.Fight(["ALDOUS", "WREN", "IRIAM"]);
            player.game.choices.fights = null;
            // Each wave has its own seed: with seed 3, the third wave gets 302. Only Survival has
            // a saved team to hand over.
            isLost = !player.Fight(wave!, new(seed * 100 + won), services => new BattleLadderInProgressLoadingOperation(
                services,
                mode,
                BattleInProgress.Read<ArenaModeBattleSave>(services.Require<IPreferences>()),
                mode == ArenaMode.Survival ? BattleInProgress.Read<SurvivalBattleSave>(services.Require<IPreferences>()).userTeam : null
            ));
            if (isKilled)
                player.Reopen();
        }
        IArenaModeStorage storage = player.game.Get<IArenaModeStorage>(mode.ToString());
        Assert.Equal((won, isLost), (storage.GetCurrentWave(id), storage.GetJustFinished(id)));
        // A team that has won all four waves hasn't finished its run, so the run is ended by hand
        // before the prizes are taken.
        storage.SetJustFinished(id, true);
        new WindowlessLadder(player.game, mode, id).TakePrizes();
        if (isKilled)
            player.Reopen();
        // A current wave of -1 means that no run is under way.
        Assert.Equal((-1, won), (storage.GetCurrentWave(id), player.game.Get<IArenaModeStorage>(mode.ToString()).GetBestWave(id)));
        return $"{won} waves, {Silver(player.game) - before} silver";

        WindowlessGame Open()
        {
            WindowlessGame game = new(folder.path, Now);
            // The grade is kept in the folder, so a reopened game returns here and isn't set up
            // twice.
            if (game.Get<ICityBuildingsStateStorage>().GetGradeFor("Colliseum") > 0)
                return game;
            game.Get<ICityBuildingsStateStorage>().SetGradeFor("Colliseum", 1);
            foreach (IArenaModeAccessUnlocker unlocker in game.Get<IArenaModeEventsRepository>().AccessUnlockers)
                unlocker.UnlockAccess();
            return game;
        }
    }

    private static int Silver(WindowlessGame game) => game.Get<ICurrencyRepository>().GetCurrencyAmount("res1");
}
