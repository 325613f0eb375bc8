/*
 * Handles what a player does with his heroes outside battle. TakeLevels chooses gifts by their
 * impact, LearnTwice pays gold to start double experience early, and SendAway collects a finished
 * adventure and starts the next one. Each method checks the game's state itself and charges time
 * only when it has acted.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Device;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Adventures;
using Viruzurive.Metagame.Adventures.Goals;
using Viruzurive.Metagame.Warmode.DoubleExperience;
using Viruzurive.Player.Adventures;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Money;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Heroes.LevelUp;

namespace Viruzurive.Bench.Campaign;

/// <summary>Chooses the rewards of new levels, and sends idle heroes on adventures.</summary>
internal static class Heroes
{
    /// <summary>
    /// As many of the highest heroes as this stay at home for battles.
    /// </summary>
    private const int Team = 3;
    private const double Easily = 1.25;

    /// <summary>
    /// Throws if no gift has this name.
    /// </summary>
    public static double WorthOf(string gift) => HeroGift.Find(gift)!.Impact;

    public static void TakeLevels(Mayor player)
    {
        WindowlessGame game = player.game;
        HeroesLevelUpModel levels = new(
            game.Get<IHeroesRepository>(),
            game.Get<IHeroesStorage>(),
            game.Get<HeroPropertiesHelper>(),
            game.Get<IInterpreter>(),
            game.Get<IHeroesStatistics>(),
            game.Get<IRandom<float>>()
        );
        while (levels.hasUpgradedHeroes)
        {
            // Read anew on each pass, because every upgrade moves on to the next offer. On equal
            // impact the first gift wins.
            IUpgradedHeroInfo offer = levels.pendingHeroInfo!;
            levels.UpgradeHero(offer.firstGift.Impact >= offer.secondGift.Impact ? 0 : 1);
            player.Spend(.1);
        }
    }

    /// <summary>Starts the hours of double experience now, if the player can easily pay for it.</summary>
    public static void LearnTwice(Mayor player)
    {
        IX2ExpAnnouncementController hours = player.game.Get<IX2ExpAnnouncementController>();
        if (!player.game.Get<IX2ExpAnnouncementUnlockTrigger>().raised || hours.IsAvailable())
            return;
        IX2ExpConfigProvider settings = player.game.Get<IX2ExpConfigProvider>();
        // The price falls with the waiting time: a skip cost of 100 with 3 of 12 hours left is 25.
        // At 1.25 times that he needs 31.25, so 32 gold is enough and 31 isn't. The cast keeps the
        // fraction.
        double price = (double)settings.skipCost * player.game.Get<IX2ExpAnnouncementTimeProvider>().GetTimeLeft() / settings.config.delay;
        if (player.game.Get<ICurrencyRepository>().GetCurrencyAmount(CurrencyIds.Gold) < Easily * price)
            return;
        hours.OnX2ExpTouched();
        player.Spend(.1);
    }

    /// <summary>Sends heroes who have nothing else to do on adventures.</summary>
    public static void SendAway(Mayor player)
    {
        WindowlessGame game = player.game;
        IAdventure adventure = game.Get<IAdventure>();
        if (adventure.state == AdventureState.Completed)
        {
            game.Get<IAdventureTaskRewardPresenter>().ApplyReward();
            player.Spend(.2);
        }
        // The state is read again, since taking the reward above can make the adventure ready for
        // another hero in the same visit.
        if (adventure.state != AdventureState.WaitingForHero || game.Get<IAdventureTaskGoalProvider>().currentGoal is not { } goal)
            return;
        // With three heroes or fewer the bench is empty and nobody leaves.
        IHero[] bench = [.. game.Get<IHeroesRepository>().unlockedUserHeroes.OrderByDescending(hero => hero.currentLevel).Skip(Team)];
        if (!bench.Any(goal.restrictions.Satisfy))
            return;
        game.Get<IAdventureTask>().SelectHero();
        player.Spend(.3);
    }
}
