/*
 * Plays the full game in the city and checks what gold buys on a hero's card: packs of levels and
 * another choice of gifts. A test gives WREN gold or a level through the game's services, opens
 * her card and then clicks as a player would, running frames so that windows can open and close.
 * Level, gift points and gold are read from the game again at each use, so values for comparison
 * must be taken before the step under test. The limits that depend on a monument are checked
 * before and after it is built.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.PlayerView.Heroes.LevelUp;
using Viruzurive.PlayerView.Heroes.Premium;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.PlayerView.Heroes;

/// <summary>What is for sale on a hero's card.</summary>
public sealed class PremiumTests : IDisposable
{
    /// <summary>
    /// The prices the test expects, in gold: for the pack at index 1, and for a second new choice
    /// of gifts.
    /// </summary>
    private const int ForThreeLevels = 160,
        ForAnotherChoice = 30;

    private readonly FreshFolder folder = new();
    private readonly GameStage game;

    public PremiumTests()
    {
        game = new(folder.path, toCity: true);
        // The card and its services belong to the city, so nothing is asked of them until that
        // regime has finished loading.
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Run(.5f);
    }

    /// <summary>
    /// Reads the present amount each time. Keep it in a local before a purchase to have something
    /// to compare with.
    /// </summary>
    private int Gold => game.Services.Require<ICurrencyRepository>().GetCurrencyAmount("res2");
    private IHero Wren => game.Services.Require<IHeroesRepository>().GetHeroBy("WREN")!;

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Three_levels_are_bought_and_their_gifts_chosen_again_the_first_time_for_nothing()
    {
        game.Services.Require<IRewardBuilder>()
            .BuildFrom(["{'currency':{'gold':1000}}"])
            .Apply(new RewardApplyWithoutEffectsParametersConfig(), ignoreLimits: true, null, null);
        // Taken after the reward, so the difference below is the price alone.
        int gold = Gold;
        int gifts = Gifts();
        ShowCard();
        game.Click("default/ID_HERO_LEVEL_UP");
        game.Run(.5f);
        HeroPremiumLevelUpAttemptsSelectorView packs = game.Services.Require<HeroPremiumLevelUpAttemptsSelectorView>();
        // The middle pack holds three levels and lifts her from 1 to 4. It is addressed by its
        // index twice, once in the list and once in the call.
        packs.packItems[1].BuyButtonClicked(1);
        TakeGifts(3);
        // The label is compared as well, because the card has to show the new level without being
        // opened again.
        Assert.Equal(
            (4, gifts + 3, gold - ForThreeLevels, "4"),
            (Wren.currentLevel, Gifts(), Gold, game.Services.Require<HeroFullInfoView>().levelPanel.level.text)
        );

        // The first new choice is free and the second costs 30. Gold is read again in each round,
        // so each price is checked by itself.
        foreach (int price in (int[])[0, ForAnotherChoice])
        {
            gold = Gold;
            game.Click("default/ID_HERO_REROLL");
            game.Click("ui/ID_YES");
            game.Run(.1f);
            // Right after the player agrees, the three chosen points are gone while the level
            // stays 4. They return as the gifts are taken again.
            Assert.Equal((4, gifts, gold - price), (Wren.currentLevel, Gifts(), Gold));
            TakeGifts(3);
            Assert.Equal((4, gifts + 3), (Wren.currentLevel, Gifts()));
        }
    }

    [Fact]
    public void Levels_that_were_earned_come_before_those_that_are_bought()
    {
        game.Services.Require<IRewardBuilder>()
            .BuildFrom(["{'currency':{'gold':1000}}"])
            .Apply(new RewardApplyWithoutEffectsParametersConfig(), ignoreLimits: true, null, null);
        // Two earned levels, 2 and 3, wait when the button is clicked.
        Wren.experience = Wren.GetPointsForLevel(3);
        ShowCard();
        game.Click("default/ID_HERO_LEVEL_UP");
        TakeGifts(2);
        Assert.Equal("3", game.Services.Require<HeroFullInfoView>().levelPanel.level.text);
        // No second click is needed: the packs come by themselves once the earned levels are
        // taken. The first pack holds one level, which leads from 3 to 4.
        game.Services.Require<HeroPremiumLevelUpAttemptsSelectorView>().packItems[0].BuyButtonClicked(0);
        TakeGifts(1);
        Assert.Equal(4, Wren.currentLevel);
    }

    /// <summary>At his limit a hero learns nothing more. Whoever pays to get there knows it.</summary>
    [Theory]
    [InlineData(1, "up to level 2|up to level 4|up to level 6", false)]
    [InlineData(5, "up to level 6|up to the limit, 8|10 is above the limit", true)]
    public void Whoever_buys_levels_sees_the_limit(int level, string reached, bool isWarned)
    {
        (Wren.experience, Wren.currentLevel) = (Wren.GetPointsForLevel(level), level);
        ShowCard();
        game.Click("default/ID_HERO_LEVEL_UP");
        game.Run(.5f);
        HeroPremiumLevelUpAttemptsSelectorView packs = game.Services.Require<HeroPremiumLevelUpAttemptsSelectorView>();
        // The packs hold 1, 3 and 5 levels. From level 5 they lead to 6, 8 and 10, and without a
        // monument the limit is 8, so the second just reaches it and the third goes beyond.
        Assert.Equal(reached, string.Join('|', packs.packItems.Select(static item => item.reach.text)));
        Assert.Equal(isWarned, packs.limitNote.sceneObject.active && packs.limitNote.text.Contains("Acorn", StringComparison.Ordinal));
        BuildMonument();
        // The window stays open while the monument is built, so its texts must follow the new
        // limit. From level 5 the last pack now reaches 10.
        Assert.Equal($"up to level {level + 5}", packs.packItems[2].reach.text);
    }

    [Fact]
    public void The_open_card_asks_for_no_monument_that_stands()
    {
        (Wren.experience, Wren.currentLevel) = (Wren.GetPointsForLevel(8), 8);
        ShowCard();
        game.Run(.5f);
        Label needed = game.Services.Require<HeroFullInfoView>().levelPanel.monument;
        Assert.NotEmpty(needed.text);
        BuildMonument();
        // No frame has run since the monument was built, so the label has to be cleared in the
        // course of the upgrade itself.
        Assert.Empty(needed.text);
    }

    [Fact]
    public void Whoever_is_at_the_top_reads_it_where_others_buy_levels()
    {
        (Wren.experience, Wren.currentLevel) = (Wren.GetPointsForLevel(Wren.levelMax), Wren.levelMax);
        ShowCard();
        game.Click("default/ID_HERO_LEVEL_UP");
        game.Run(.5f);
        Assert.Contains($"{Wren.levelMax}", ((MessageDialog)game.Services.Require<IMessageDialog>()).messageText.text);
        // Get may return null where Require insists on a result, which makes it the one to use for
        // a window that must not be there.
        Assert.Null(game.Services.Get<HeroPremiumLevelUpAttemptsSelectorView>());
    }

    [Theory]
    [InlineData(12, "default/ID_BUILD_STATE_FOR_LEVEL_UP_MESSAGE_FORMAT")]
    [InlineData(29, "default/ID_HERO_MAX_LEVEL_ACHIEVED")]
    public void Whoever_wants_too_many_levels_reads_why_not(int level, string reason)
    {
        // Written straight to the storage, because the builder needs just the hero's level and no
        // open card.
        game.Services.Require<IHeroesStorage>().SetHeroLevel("WREN", level);
        string told = new HeroPremiumLevelUpAttemptsPackUnlockConditionDescriptionBuilder(
            game.Services.Require<IConfigsRepository>().GetConfig<IHeroLevelsConfig>("")!,
            game.Services.Require<IConfigsRepository>().GetConfig<ICityBuildingsConfig>(""),
            game.Services.Require<IInterpreter>()
        ).GetUnlockConditionDescription(Wren, new(5, "", "gold", 1));
        // The text is a format with places for values, so the part before the first brace is what
        // can be compared.
        Assert.StartsWith(Localization.Loc(reason).Split('{')[0], told);
    }

    /// <summary>
    /// Starts the next grade and ends its construction at once, so no time has to pass. Despite the
    /// word "interrupt", the grade is kept: the limit is higher directly afterwards.
    /// </summary>
    private void BuildMonument()
    {
        ICityBuildingStructure houses = game.Services.Require<ICityBuildingStructure>();
        houses.UpgradeBuildingLevel(Wren.statueName);
        houses.InterruptBuildingUpgrade(Wren.statueName);
    }

    private void ShowCard() =>
        game
            .Services.Require<IHeroInfoDisplay>()
            .ShowFullInfo(
                new(
                    Wren,
                    game.Services.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER),
                    true,
                    false,
                    false,
                    false,
                    true,
                    true
                )
            );

    private int Gifts() => HeroesTests.PointsOf(Wren);

    /// <summary>
    /// Takes the first gift of each waiting level. The window must be open before the choice and
    /// must have left that state before the next round, or the same window would be taken for the
    /// next one.
    /// </summary>
    private void TakeGifts(int count)
    {
        for (int i = 0; i < count; i++)
        {
            // Get is used here since the window may not exist yet.
            game.RunUntil(() => game.Services.Get<HeroesLevelUpView>() is { state: State.Opened });
            game.Services.Require<HeroesLevelUpView>().OnFirstParameterClick();
            game.Run(.4f);
            game.Click("default/ID_TAKE_GIFT");
            game.RunUntil(() => game.Services.Require<HeroesLevelUpView>().state != State.Opened);
            game.Run(1.6f);
        }
    }
}
