/*
 * Compares a tower fight played in one go with the same fight broken off and resumed from its
 * save. BrokenGame.Compare is given Fight, which prepares a climb at the wanted floor, catches the
 * battle that the tower would begin, and lets BrokenGame play it. The steps go into the list of
 * moments, and the return value tells who won.
 */
using Viruzurive.Common.Routines;
using Viruzurive.Common.Stores;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Tower;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Tower;

namespace Viruzurive.Tests.Metagame.Tower;

/// <summary>A fight for a floor that is interrupted again and again by the game's end must go exactly like an uninterrupted one.</summary>
public sealed class InterruptedFloorTests
{
    /// <summary>
    /// A fixed start time, so that the clock makes no difference between the two ways of playing.
    /// </summary>
    private const int Now = 1_767_290_400,
        Kills = 60;

    private static readonly string[] team = ["ALDOUS", "WREN", "IRIAM"];

    [Fact]
    public void A_fight_in_pieces_is_the_same_fight() => BrokenGame.Compare(Kills, Fight);

    private static bool Fight(int floor, bool isKilled, List<string> moments)
    {
        using FreshFolder folder = new();
        using BrokenGame player = new(() => new(folder.path, Now), seed: floor, isKilled, moments);
        foreach (string hero in team)
            player.game.Get<IHeroesUnlocker>().Unlock(hero, 10);
        ITowerStorage climb = player.game.Get<ITowerStorage>();
        TowerRun.Start(climb, player.game.Get<IConfigsRepository>().GetConfig<ITowerConfig>("")!, "");
        climb.towerLevel = floor;
        IBattleConfig? fight = null;
        // Only the battle's configuration is wanted here. The handler keeps it and answers at
        // once, so nothing is played until player.Fight below.
        player.game.choices.fights = begun =>
        {
            fight = begun;
            return new(false, 0);
        };
        new BattleTowerInProgressLoadingOperation(player.game.services, new(team)).Perform().RunCoroutineWithoutYields();
        // Taken away again, or the real fight would be caught as well.
        player.game.choices.fights = null;
        // The last argument rebuilds the loading step from the save. It reads from the services it
        // is handed, as those of the broken game are no longer the right ones.
        bool isWon = player.Fight(fight!, new(floor), static services => new BattleTowerInProgressLoadingOperation(
            services,
            BattleInProgress.Read<TowerBattleSave>(services.Require<IPreferences>())
        ));
        // A save that outlived the fight would make the next start resume a battle that is already
        // decided.
        Assert.False(BattleInProgress.Exists(player.game.Get<IPreferences>()));
        return isWon;
    }
}
