/*
 * Runs a windowless game on a temporary folder and checks how heroes are unlocked, gain levels and
 * choose gifts, how high monuments let them rise and how their stories are cut. Tests reach the
 * game through small properties that ask its services anew, so they go on working after a test has
 * closed the game and opened another on the same folder. Gaining experience leaves levels waiting,
 * and the level-up model hands them out one at a time with a pair of gifts. A hero's progress is
 * mostly measured by the sum of his gift points, which grows by one with a level.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Device;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.PlayerView.Heroes.LevelUp;
using Viruzurive.PlayerView.Heroes.Premium;

namespace Viruzurive.Tests.PlayerView.Heroes;

public sealed class HeroesTests : IDisposable
{
    private readonly FreshFolder folder = new();
    /// <summary>
    /// Not readonly, because the restart tests dispose it and put a new game on the same folder in
    /// its place. Dispose closes whichever game came last.
    /// </summary>
    private WindowlessGame game;

    public HeroesTests()
    {
        // The number is the game's present time, which the monument test relies on when it sets
        // ends of construction before or after it.
        game = new(folder.path, 1_800_051_200);
    }

    /// <summary>
    /// Looked up at each use, so that after a restart it belongs to the new game and not to the
    /// disposed one.
    /// </summary>
    private IHeroesRepository heroes => game.Get<IHeroesRepository>();
    private IHeroesStorage storage => game.Get<IHeroesStorage>();
    /// <summary>
    /// Each use builds a new model. A test that walks through several levels with one model must
    /// keep it in a local variable, while a test that wants the offer read afresh uses the property
    /// again.
    /// </summary>
    private HeroesLevelUpModel levels =>
        new(
            heroes,
            storage,
            game.Get<HeroPropertiesHelper>(),
            game.Get<IInterpreter>(),
            game.Get<IHeroesStatistics>(),
            game.Get<IRandom<float>>()
        );

    public void Dispose()
    {
        // The game goes first, since it works on the folder that is removed next.
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Three_heroes_are_there_from_the_start_and_twelve_wait()
    {
        Assert.Equal(["WREN", "ALDOUS", "IRIAM"], heroes.unlockedUserHeroes.Select(hero => hero.id));
        Assert.Equal(15, heroes.userHeroes.Count());
        Assert.True(heroes.GetHeroBy("squire") is { isBot: true, unlocked: true, currentLevel: 4 });

        List<int> told = [];
        heroes.OnHeroLevelChanged += hero => told.Add(hero.currentLevel);
        GivenHeroesUnlocker gifts = new(game.Get<IHeroesUnlocker>(), heroes);
        // An unknown id must neither throw nor raise the event. The list of told levels at the end
        // would show it.
        gifts.Unlock("nobody", 5);
        IHero morel = heroes.GetHeroBy("MOREL")!;
        int born = PointsOf(morel);
        gifts.Unlock("MOREL", 3);
        // From level 1 to level 3 there are two steps, and each brings one gift point without
        // anybody choosing.
        Assert.Equal(born + 2, PointsOf(morel));
        Assert.Equal((3, 14), (morel.currentLevel, morel.experience));
        morel.experience = 500;
        gifts.Unlock("MOREL", 2); // nobody falls back
        // Experience alone lifts achievedLevel, here to 12, while currentLevel stays at 3 until
        // the levels are taken.
        Assert.Equal((3, 500, 12), (morel.currentLevel, morel.experience, morel.achievedLevel));
        // The jump from 1 to 3 is told once with the final level, not as 2 and then 3. The later
        // call with a lower level tells nothing.
        Assert.Equal([3], told);
    }

    [Fact]
    public void Somebody_who_no_longer_exists_is_kept_and_missed_by_nobody()
    {
        storage.SetHeroLevel("LOST_IN_AN_UPDATE", 7);
        // The unknown hero stands at index 0, before WREN at 1, so a battle has to get past him to
        // find somebody who can fight.
        game.Get<IWarmodeStorage>().SetAttackTeamHero("LOST_IN_AN_UPDATE", 0);
        game.Get<IWarmodeStorage>().SetAttackTeamHero("WREN", 1);
        // The second round matters: it loads what a game wrote that had itself already met the
        // unknown id, so an entry dropped on loading or saving would be noticed.
        for (int restart = 0; restart < 2; restart++)
        {
            game.EndFrame();
            game.Dispose();
            game = new(folder.path, 1_800_051_200);
            Assert.Equal(["WREN", "ALDOUS", "IRIAM"], heroes.unlockedUserHeroes.Select(hero => hero.id));
            Assert.Equal(7, storage.GetHeroLevel("LOST_IN_AN_UPDATE"));
            using WindowlessBattles battles = new(game);
            Assert.True(battles.Fight(battles.attack.targets.First(), seed: 5));
        }
    }

    [Fact]
    public void The_gifts_on_offer_outlive_a_restart_and_none_comes_twice_in_a_row()
    {
        IHero wren = heroes.GetHeroBy("WREN")!;
        int before = PointsOf(wren);
        // Experience for level 9 leaves eight levels waiting, from 2 to 9.
        wren.experience = wren.GetPointsForLevel(9);
        string first = Pair(levels);
        game.EndFrame();
        game.Dispose();
        // Another seed would most likely draw another pair. If the pair is the same, it was read
        // from the folder and not drawn again.
        game = new(folder.path, 1_800_051_200, seed: 77);
        // The earlier object belongs to the closed game and would not follow the upgrades made
        // below.
        wren = heroes.GetHeroBy("WREN")!;
        HeroesLevelUpModel model = levels;
        Assert.Equal(first, Pair(model));
        string? last = null;
        for (int level = 2; level <= 9; level++)
        {
            IUpgradedHeroInfo info = model.pendingHeroInfo!;
            Assert.Equal(level, info.newLevel);
            Assert.NotEqual(info.firstGift, info.secondGift);
            Assert.DoesNotContain(last, new[] { info.firstGift.name, info.secondGift.name });
            // Even levels take the first gift with index 0, odd levels the second with index 1, so
            // both sides are tried. The next pair must not hold the gift just taken; the one that
            // was turned down may return.
            last = (level % 2 == 0 ? info.firstGift : info.secondGift).name;
            model.UpgradeHero(level % 2);
        }
        Assert.False(model.hasUpgradedHeroes);
        Assert.Equal((9, 8), (wren.currentLevel, game.Get<IHeroesStatistics>().heroesUpgradesTotal));
        Assert.Equal(before + 8, PointsOf(wren));

        static string Pair(HeroesLevelUpModel model) => $"{model.pendingHeroInfo!.firstGift.name} {model.pendingHeroInfo.secondGift.name}";
    }

    [Fact]
    public void A_choice_brings_one_point_of_what_was_chosen()
    {
        IHero wren = heroes.GetHeroBy("WREN")!;
        // One waiting level for each gift: with N gifts the hero needs level N + 1, because he
        // starts at 1.
        wren.experience = wren.GetPointsForLevel(HeroGift.All.Length + 1);
        for (int chosen = 0; chosen < HeroGift.All.Length; chosen++)
        {
            // The other gift is the next one in the list, and the remainder brings the last one
            // round to index 0. The two sides thus differ, and taking the wrong one would raise
            // the wrong points.
            storage.SetHeroFirstUpgradedParameter("WREN", HeroGift.All[(chosen + 1) % HeroGift.All.Length].name);
            storage.SetHeroSecondUpgradedParameter("WREN", HeroGift.All[chosen].name);
            int[] before = [.. HeroGift.All.Select(gift => gift.Get(wren))];
            levels.UpgradeHero(1);
            Assert.Equal(before.Select((points, i) => points + (i == chosen ? 1 : 0)), HeroGift.All.Select(gift => gift.Get(wren)));
        }
    }

    /// <summary>
    /// A single zero would shut a gift out for that hero, as the draw follows the weights.
    /// </summary>
    [Fact]
    public void Each_hero_may_be_offered_each_gift() =>
        Assert.All(heroes.userHeroes, hero => Assert.All(HeroGift.All, gift => Assert.NotEqual(0, gift.WeightFor(hero))));

    [Fact]
    public void First_gifts_follow_their_weights()
    {
        // With this many draws the standard deviation of a share is at most 0.005, so the
        // tolerance of .02 leaves four of them and chance hardly ever breaks the test.
        const int Draws = 10_000;
        IHero wren = heroes.GetHeroBy("WREN")!;
        Dictionary<string, int> drawn = [];
        wren.experience = wren.GetPointsForLevel(2);
        for (int i = 0; i < Draws; i++)
        {
            storage.SetHeroFirstUpgradedParameter("WREN", "");
            // The property makes a new model for each draw, so one remembered offer is not counted
            // over and over.
            string gift = levels.pendingHeroInfo!.firstGift.name;
            drawn[gift] = drawn.GetValueOrDefault(gift) + 1;
        }
        float sum = HeroGift.All.Sum(Weight);
        foreach (HeroGift gift in HeroGift.All)
            Assert.Equal(Weight(gift) / sum, drawn.GetValueOrDefault(gift.name) / (float)Draws, .02f);

        // The expected share is this sum divided by the sum for all gifts. A gift with 3 out of
        // 30, say, should come in about 1,000 of the 10,000 draws.
        int Weight(HeroGift gift) => gift.Weight(wren.heroRace!) + gift.Weight(wren.heroClass!) + gift.Weight(wren.heroKindred!);
    }

    [Fact]
    public void Gifts_can_be_chosen_again_without_a_change_of_level()
    {
        IHero wren = heroes.GetHeroBy("WREN")!;
        int before = PointsOf(wren);
        wren.experience = wren.GetPointsForLevel(5);
        HeroesLevelUpModel model = levels;
        while (model.hasUpgradedHeroes)
            model.UpgradeHero(0);
        // Takes back the chosen gifts but not the level: the hero stays at 5, has his first points
        // again and has four choices to repeat.
        new HeroDefaultStateSetter(storage, game.Get<IConfigsRepository>().GetConfig<IHeroesConfig>("")!).SetDefaultStateFor(wren);
        Assert.Equal((4, before), (wren.rerollLevelsTotal, PointsOf(wren)));
        List<int> asked = [];
        while (model.hasUpgradedHeroes)
        {
            asked.Add(model.pendingHeroInfo!.newLevel);
            model.UpgradeHero(1);
        }
        // Repeated choices count up from level 2 although currentLevel is 5 all the while.
        Assert.Equal([2, 3, 4, 5], asked);
        Assert.Equal(5, wren.currentLevel);
        Assert.Equal(before + 4, PointsOf(wren));
    }

    /// <summary>New levels may wait to be shown, and the hero may change meanwhile.</summary>
    [Fact]
    public void A_level_that_waits_follows_its_hero()
    {
        IHero wren = heroes.GetHeroBy("WREN")!;
        wren.experience = wren.GetPointsForLevel(2);
        // The model is made while level 2 waits and is kept on purpose. It has to notice the
        // changes below by itself.
        HeroesLevelUpModel model = levels;
        // The gift of level 6 overtakes the experience, which was enough for level 2, so nothing
        // waits any more.
        new GivenHeroesUnlocker(game.Get<IHeroesUnlocker>(), heroes).Unlock("WREN", 6);
        Assert.False(model.hasUpgradedHeroes);
        wren.experience = wren.GetPointsForLevel(7);
        Assert.Equal((true, 7), (model.hasUpgradedHeroes, model.pendingHeroInfo!.newLevel));
        new HeroDefaultStateSetter(storage, game.Get<IConfigsRepository>().GetConfig<IHeroesConfig>("")!).SetDefaultStateFor(wren);
        // Both kinds now wait: level 7 from experience and the choices to be repeated. The
        // repeated ones come first, beginning with 2.
        Assert.Equal((true, 2), (model.hasUpgradedHeroes, model.pendingHeroInfo.newLevel));
    }

    [Fact]
    public void Whoever_joined_on_a_high_level_still_knows_what_he_brought_along()
    {
        IHero sigrun = heroes.GetHeroBy("SIGRUN")!;
        int born = PointsOf(sigrun);
        new GivenHeroesUnlocker(game.Get<IHeroesUnlocker>(), heroes).Unlock("SIGRUN", 22);
        sigrun.experience = sigrun.GetPointsForLevel(24);
        HeroesLevelUpModel model = levels;
        while (model.hasUpgradedHeroes)
            model.UpgradeHero(0);
        new HeroDefaultStateSetter(storage, game.Get<IConfigsRepository>().GetConfig<IHeroesConfig>("")!).SetDefaultStateFor(sigrun);
        Assert.Equal((24, 2), (sigrun.currentLevel, sigrun.rerollLevelsTotal));
        // He joined at 22 with 21 points beyond his first ones and chose two more for levels 23
        // and 24. The reset takes back those two and leaves the 21.
        Assert.Equal(born + 21, PointsOf(sigrun));
    }

    /// <summary>
    /// Counts points over all gifts, whichever were chosen, so tests can compare totals without
    /// knowing what was drawn. PremiumTests uses it too.
    /// </summary>
    internal static int PointsOf(IHero hero) => HeroGift.All.Sum(gift => gift.Get(hero));

    /// <summary>
    /// The limit is 8 plus 4 for each finished grade. Grade 2 gives 16, and still 16 while the next
    /// grade is being built; once its end is no later than the game's time, it counts as grade 3
    /// and gives 20.
    /// </summary>
    [Theory]
    [InlineData(0, false, 0, 8)]
    [InlineData(2, false, 0, 16)]
    [InlineData(2, true, 1_800_051_300, 16)]
    [InlineData(2, true, 1_800_051_200, 20)]
    public void A_monument_says_how_high_a_hero_may_rise(int grade, bool isBuilding, int end, int expected)
    {
        ICityBuildingsStateStorage buildings = game.Get<ICityBuildingsStateStorage>();
        buildings.SetGradeFor("StatueFeat", grade);
        buildings.SetInConstruction("StatueFeat", isBuilding);
        buildings.SetConstructionEnd("StatueFeat", end);
        Assert.Equal(expected, game.Get<IHeroesMaxLevelsProvider>().GetHeroMaxLevel("WREN"));
    }

    /// <summary>The monument of the damned raises one of them at a time.</summary>
    [Theory]
    [InlineData("CORVIN", 1, true, "city/ID_STATUEDAMNED_3")]
    [InlineData("VELL", 1, false, "city/ID_STATUEDAMNED_2")]
    [InlineData("RINGER", 1, false, "city/ID_STATUEDAMNED_5")]
    [InlineData("RINGER", 5, true, "")]
    public void A_hero_hears_only_of_the_monument_that_raises_him(string hero, int grade, bool isRaised, string next)
    {
        game.Get<ICityBuildingsStateStorage>().SetGradeFor("StatueDamned", grade);
        // This local hides the property of the same name, which makes level-up models.
        IHeroesMaxLevelsProvider levels = game.Get<IHeroesMaxLevelsProvider>();
        // A hero can be raised already and still have a further grade to wait for, as CORVIN at
        // grade 1 does. The id is empty when no later grade raises him.
        Assert.Equal((isRaised, next), (levels.IsRaisedByStatue(hero), levels.GetRaisingMonumentId(hero)));
    }

    /// <summary>
    /// Parts open at the level in their tag, and the first closed one is announced by its level if
    /// something is shown before it. Once a story has a valid tag, text before the first one is
    /// dropped, so "A&lt;lvl=5&gt;B" gives "B". A tag without a number is plain text.
    /// </summary>
    [Theory]
    [InlineData("All of it.", 1, "All of it.")]
    [InlineData("<lvl=1>A<lvl=5>B<lvl=9>C", 3, "A<br>more at 5")]
    [InlineData("<lvl=1>A<lvl=5>B<lvl=9>C", 5, "AB<br>more at 9")]
    [InlineData("<lvl=1>A<lvl=5>B<lvl=9>C", 9, "ABC")]
    [InlineData("A<lvl=5>B", 5, "B")]
    [InlineData("<lvl=4>A", 3, "")]
    [InlineData("<lvl=1>A<lvl=x>B", 3, "A<lvl=x>B")]
    public void A_story_goes_on_as_the_hero_rises(string story, int level, string expected) =>
        Assert.Equal(expected, new HeroDescriptionCutter("more at {0}").CutDescription(story, level));
}
