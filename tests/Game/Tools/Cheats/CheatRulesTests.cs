/*
 * Checks how the cheats put a time into words, and how they move a hero. The second test starts a
 * game without a window in a fresh folder, sets the first unlocked hero to the row's values,
 * applies the steps in order and compares him and the count of upgrades with what the row expects.
 */
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Game.Tools.Cheats;
using Viruzurive.Game.Tools.Cheats.Views;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Statistics;

namespace Viruzurive.Tests.Game.Tools.Cheats;

public sealed class CheatRulesTests
{
    /// <summary>
    /// 90061 is 86400 + 3600 + 60 + 1, one of each part. Parts of zero are left out, and the
    /// negative time has no parts, only its total in seconds.
    /// </summary>
    [Theory]
    [InlineData(90061, "Total add 1 days 1 hours 1 minutes 1 seconds or 90061 seconds")]
    [InlineData(3600, "Total add 1 hours or 3600 seconds")]
    [InlineData(3660, "Total add 1 hours 1 minutes or 3660 seconds")]
    [InlineData(-3600, "Total add or -3600 seconds")]
    public void Time_is_told_in_its_parts(int seconds, string told) => Assert.Equal(told, TimeCheatsView.Describe(seconds));

    /// <summary>
    /// The columns: level, luck and might before; the cheats that are used; level, luck and might afterwards; and how many levels the
    /// statistics have counted.
    /// </summary>
    [Theory]
    [InlineData(5, 3, 4, "luck+", 6, 4, 4, 1)]
    [InlineData(5, 3, 4, "luck+ luck-", 5, 3, 4, 1)]
    [InlineData(int.MaxValue, 3, 4, "luck+", int.MaxValue, 3, 4, 0)]
    [InlineData(1, 3, 4, "luck- might-", 1, 3, 4, 0)]
    [InlineData(4, 3, 0, "might- luck-", 3, 2, 0, 0)]
    public void A_hero_moves_within_his_bounds(
        int level,
        int luck,
        int might,
        string steps,
        int levelAfter,
        int luckAfter,
        int mightAfter,
        int upgrades
    )
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, gameTime: 1_700_000_000);
        IHero hero = game.Get<IHeroesRepository>().unlockedUserHeroes.First();
        IUserStatistics statistics = game.Get<IUserStatistics>();
        // int.MaxValue in a row stands for the highest level, whatever the hero's is. The expected
        // level is cut in the same way.
        hero.currentLevel = Math.Min(level, hero.levelMax);
        hero.SetLuck(luck);
        hero.SetMight(might);
        // "luck+ luck-" goes from level 5 to 6 and back, yet one upgrade stays counted. Taking
        // might from a hero who has 0 changes nothing, not even his level.
        foreach (string step in steps.Split(' '))
        {
            bool raises = step.EndsWith('+');
            IAppliedHeroCheat cheat = step.StartsWith("luck", StringComparison.Ordinal)
                ? new UpgradeHeroLuckCheat(raises)
                : new UpgradeHeroMightCheat(raises);
            cheat.ApplyTo(hero, statistics);
        }
        new UpgradeHeroExperienceCheat(increaseParameter: false).ApplyTo(hero, statistics); // there is none to take
        Assert.Equal(
            (Math.Min(levelAfter, hero.levelMax), luckAfter, mightAfter, 0),
            (hero.currentLevel, hero.GetLuck(false), hero.GetMight(false), hero.experience)
        );
        Assert.Equal(upgrades, statistics.heroesUpgradesTotal);
    }
}
