using Viruzurive.Core.Configs;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Tower;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Rewards;

namespace Viruzurive.Bench.Campaign;

/// <summary>Climbs the tower when the entry is free or costs nothing that the player needs, and only for part of the evening.</summary>
internal static class Tower
{
    private const double LeastMinutes = 14;
    private const int Plenty = 3;

    /// <summary>
    /// Whether the player climbs now. An army comes first: the town has told him of it, and after a climb he would have time for the army
    /// alone, not for new land.
    /// </summary>
    public static bool IsWorthIt(Mayor player) =>
        player.minutesLeft >= LeastMinutes
        && !player.game.Get<IArmiesSpawner>().hasSpawnedArmy
        && Gifts.IsOpen(player, CityBuilderAction.Tower)
        && (
            player.game.Get<ITowerStorage>().isTowerStarted
            || player.game.Get<TowerWelcomeModel>().towerStartPriceInResources is var price && (price == 0 || CanSpare(player, price))
        );

    private static bool CanSpare(Mayor player, int price) =>
        Building.Spare(player.game, player.game.Get<IConfigsRepository>().GetConfig<ITowerConfig>("")!.startPrice.currenciesNames.First())
        >= Plenty * price;

    public static void Climb(Mayor player)
    {
        WindowlessGame game = player.game;
        ITowerStorage tower = game.Get<ITowerStorage>();
        if (!tower.isTowerStarted)
            game.Get<TowerWelcomeModel>().StartTower(useRealMoney: false);
        while (tower.isTowerStarted && player.minutesLeft > player.habit.Minutes / 2)
        {
            game.EnterTown();
            TowerLadderModel floor = game.Get<TowerLadderModel>();
            foreach (string hero in floor.GetAttackTeam().ToArray())
                floor.RemoveHeroFromAttackTeam(hero);
            foreach (IHero hero in floor.GetUserHeroes().OrderByDescending(hero => hero.currentLevel))
                floor.TryAddHeroToAttackTeam(hero.id);
            if (floor.GetAttackTeam().Count == 0)
                TowerRun.End(tower);
            else
            {
                floor.StartBattle();
                player.Spend(1 + Conquest.RoundMinutes * game.choices.battle!.rounds);
            }
        }
        game.EnterTown();
        if (!tower.isTowerFinished)
            return;
        TowerEndModel end = new(tower, game.Get<IRewardsModel>(), game.Get<IRewardBuilder>(), game.clock);
        player.diary.Note($"tower {end.achievedLevelNo}");
        end.ShowRewards();
        game.EndFrame();
    }
}
