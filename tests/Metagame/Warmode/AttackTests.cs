/*
 * Plays the way from a chosen province into its battle in a whole running game, with real clicks
 * and drags where these matter and direct calls to the models where they don't. The constructor
 * starts the game in the city, prepares the storage and enters the war map. A test then usually
 * opens the attack window with Open, fills the team by portraits or through WarmodeAttackModel,
 * and presses play with Start. What comes of it is read from the storage, the windows on stage or
 * the fighting units. Windows need game time to open and close, so the short runs between the
 * steps are part of each test.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Hud.Spells;
using Viruzurive.Engine.Input;
using Viruzurive.Metagame.BattleSetup.Boosters;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Metagame.Warmode.Attack;
using Viruzurive.Metagame.Warmode.DoubleExperience;
using Viruzurive.Metagame.Warmode.Healing;
using Viruzurive.Player.Boosters;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.PlayerView.Heroes.Portraits;
using Viruzurive.PlayerView.Money.Payments;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Warmode;

/// <summary>From a province to the battle for it, by clicks and pulls.</summary>
public sealed class AttackTests : IDisposable
{
    /// <summary>
    /// Lies outside the provinces 3 to 6 that the constructor marks as once conquered. A test that
    /// needs it in another condition sets that itself.
    /// </summary>
    private const int Province = 2;

    private readonly FreshFolder folder = new();
    private readonly GameStage game;

    public AttackTests()
    {
        // The preference has to be there before the game starts, hence the callback. The wait that
        // follows keeps the storage from being used while the city still loads.
        game = new(folder.path, toCity: true, before: static preferences => preferences.SetInMap("collection_heroes", "ORLEN_LVL", "5"));
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        for (int id = 3; id < 7; id++)
            storage.SetProvinceWasConquestByUser(id); // whoever lost them fights for money
        storage.mercenaryPaymentPerformed = false;
        game.EnterWarmode();
    }

    private IWarmodeStorage storage => game.Services.Require<IWarmodeStorage>();
    /// <summary>
    /// Looked up anew at each use. It works only while exactly one team view is on stage, so Open
    /// must come first.
    /// </summary>
    private UserTeamView team => game.Stage.world.scenes.FindAll<UserTeamView>().Single();
    /// <summary>
    /// The order is that of the unlocked heroes, and the tests rely on it: they name heroes by
    /// index, up to the fourth.
    /// </summary>
    private string[] heroes => [.. game.Services.Require<IHeroesRepository>().unlockedUserHeroes.Select(hero => hero.id)];

    public void Dispose()
    {
        // The game runs on the folder, so it has to end before the folder goes.
        game.Dispose();
        folder.Dispose();
    }

    /// <summary>He would fight for nothing until his monument grows.</summary>
    [Theory]
    [InlineData(7, "Level 7")]
    [InlineData(8, "Top level: 8")]
    public void Who_learns_nothing_more_says_so_before_the_battle(int level, string title)
    {
        IHero hero = game.Services.Require<IHeroesRepository>().GetHeroBy(heroes[0])!;
        (hero.experience, hero.currentLevel) = (hero.GetPointsForLevel(level), level);
        Open();
        Assert.Equal(title, Portrait(hero.id).title!.level.Get<Label>().text);
        ICityBuildingStructure houses = game.Services.Require<ICityBuildingStructure>();
        // Ending the upgrade early must still count as growth of the monument. At level 8 the
        // title then turns from "Top level: 8" into "Level 8", without the window being opened
        // again; at level 7 it stays as it was.
        houses.UpgradeBuildingLevel(hero.statueName);
        houses.InterruptBuildingUpgrade(hero.statueName);
        Assert.Equal($"Level {level}", Portrait(hero.id).title!.level.Get<Label>().text);
    }

    /// <summary>The hero's card, which opens from here, sells levels.</summary>
    [Fact]
    public void A_new_level_stands_at_once_beneath_the_hero_and_in_the_team()
    {
        IHero hero = game.Services.Require<IHeroesRepository>().GetHeroBy(heroes[0])!;
        Open();
        // Puts the hero into the first place of the team, so that he has two portraits when his
        // level rises. Both must follow the change while the window stays open.
        DoubleClick(Portrait(hero.id));
        hero.currentLevel++;
        string level = $"Level {hero.currentLevel}";
        Assert.Equal(
            [level, level],
            new[] { Portrait(hero.id), team.attackTeam[0] }.Select(portrait => portrait.title!.level.Get<Label>().text)
        );
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(2560, 1440)]
    public void Heroes_come_and_go_by_clicks_and_pulls(int width, int height)
    {
        // The size is changed before the window opens, and every click is aimed at the middle of a
        // portrait, so the same steps must hold for each shape of screen.
        game.Stage.Resize(width, height);
        game.Run(1);
        Open();
        UserHeroAvatar first = Portrait(heroes[0]),
            second = Portrait(heroes[1]);
        game.Stage.Click(MiddleOf(first)); // a single click only asks who he is
        game.RunUntil(() => game.Stage.world.scenes.Find<HeroShortInfoView>() is { state: Viruzurive.Core.Windows.State.Opened });
        game.Stage.Press(Key.Escape);
        // The card needs time to close, or it would still lie over the portraits when the double
        // click comes.
        game.Run(.6f);
        Assert.Empty(storage.GetAttackTeamHeroes());
        DoubleClick(first);
        Assert.Equal([heroes[0], "", ""], storage.GetAttackTeamHeroes());
        game.Stage.Drag(MiddleOf(second), MiddleOf(team.attackTeam[2]));
        Assert.Equal([heroes[0], heroes[1], ""], storage.GetAttackTeamHeroes()); // the first free place, wherever he is dropped

        UserHeroAvatar third = Portrait(heroes[2]);
        // The division is between whole numbers, so the pull is 12 pixels at heights 720 and 768
        // and 24 at 1440: it grows with the screen and stays too short to count.
        game.Stage.Drag(MiddleOf(third), MiddleOf(third) + new Vector2(height / 60, 0)); // not far enough
        DoubleClick(third); // and nothing else is heard until he is back
        Assert.Equal([heroes[0], heroes[1], ""], storage.GetAttackTeamHeroes());
        // Once the portrait is back in its place, clicks and pulls are heard again.
        game.Run(.6f);
        // Pulled out of the team, a hero leaves his place empty and the others don't move up. The
        // next double click therefore fills place 0 and not place 2.
        game.Stage.Drag(MiddleOf(team.attackTeam[0]), MiddleOf(third));
        Assert.Equal(["", heroes[1], ""], storage.GetAttackTeamHeroes());
        DoubleClick(third);
        Assert.Equal([heroes[2], heroes[1], ""], storage.GetAttackTeamHeroes());

        // When the player attacks again, he finds the team as he left it, and no portrait twice.
        game.Stage.Press(Key.Escape);
        game.Run(.5f);
        Open();
        Assert.Equal([heroes[2], heroes[1]], team.attackTeam.Where(place => !place.empty).Select(place => place.sceneObject.name));
        // Heroes in the team keep their place in the list as well, so its active children must
        // number as many as the unlocked heroes, even after the second opening.
        Assert.Equal(heroes.Length, team.userHeroes.children.Count(child => child.sceneObject.active));
    }

    [Fact]
    public void Into_a_full_team_nobody_else_comes()
    {
        foreach (string hero in heroes)
            game.Services.Require<IHeroesRepository>().GetHeroBy(hero)!.currentLevel = 15; // then others offer themselves
        Open();
        foreach (string hero in heroes.Take(3))
            DoubleClick(Portrait(hero));
        // Copied before the further attempts, so that the last check compares with the full team
        // as it was.
        string[] before = [.. storage.GetAttackTeamHeroes()];
        Assert.Equal(heroes.Take(3), before);
        IWidget attack = ((IWidgetsStatusProvider)UIManager.main).topWidget!;
        foreach (Component other in (Component[])[Portrait(heroes[3]), team.mercenariesItem!])
        {
            DoubleClick(other);
            game.Run(.5f);
            // Neither a fourth hero nor the mercenaries may open a window of their own over the
            // attack while the team is full.
            Assert.Same(attack, ((IWidgetsStatusProvider)UIManager.main).topWidget);
        }
        game.Stage.Drag(MiddleOf(Portrait(heroes[3])), MiddleOf(team.attackTeam[1])); // nor does he take somebody's place
        Assert.Equal(before, storage.GetAttackTeamHeroes());
    }

    [Fact]
    public void Whoever_clicks_twice_on_a_wounded_hero_is_asked_once_and_answers_himself()
    {
        storage.SetHeroHealth(heroes[0], 3);
        Open();
        // The place is measured once, so the second click lands on the same spot even if something
        // has opened there. After .15 seconds it must neither answer the question nor ask it
        // again.
        Vector2 place = MiddleOf(Portrait(heroes[0]));
        game.Stage.Click(place);
        game.Run(.15f);
        game.Stage.Click(place);
        game.Run(.6f);
        // An untouched team may be stored as an empty list or as empty places. The padding turns
        // both into three empty names, while a hero who had slipped in would still show.
        Assert.Equal(["", "", ""], storage.GetAttackTeamHeroes().DefaultIfEmpty("").Concat(["", ""]).Take(3));
        Assert.Equal(3, storage.GetHeroHealth(heroes[0]));
    }

    /// <summary>In the beginning fallen heroes recover for free at the battle's start, so they aren't offered for healing.</summary>
    [Fact]
    public void Only_who_stays_wounded_is_offered_for_healing_before_a_battle()
    {
        Open();
        WarmodeAttackModel model = game.Services.Require<WarmodeAttackModel>();
        foreach (string hero in heroes.Take(3))
            model.TryAddHeroToAttackTeam(hero);
        storage.SetHeroHealth(heroes[0], 0);
        storage.SetHeroHealth(heroes[1], 3);
        // Health 0 is left out because such a hero recovers by himself, and the third hero was
        // never hurt. Only the one with 3 points left remains.
        Assert.Equal([heroes[1]], model.GetAttackTeamDamagedHeroes().Select(hero => hero.id));
    }

    [Fact]
    public void Whoever_thinks_until_his_wounded_are_well_reads_so_and_is_offered_no_healing()
    {
        storage.SetHeroHealth(heroes[0], 3);
        storage.SetHeroHealth(heroes[1], 3);
        Open();
        WarmodeAttackModel model = game.Services.Require<WarmodeAttackModel>();
        // With three in the team, no question about a free place comes before the one about
        // healing.
        foreach (string hero in heroes.Take(3))
            model.TryAddHeroToAttackTeam(hero);
        Start();
        game.Run(.6f);
        HeroesHealingView question = game.Stage.world.scenes.FindAll<HeroesHealingView>().Single();
        IHeroesHealthProvider health = game.Services.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
        // The heroes are healed behind the open question. One healed of two changes nothing in it;
        // only when the second is well do the text and the paid button follow.
        health.HealHero(heroes[0]);
        Assert.Equal(("default/ID_HEAL_TEAM_ABOUT", true), (question.about.key, question.paidButton.sceneObject.active));
        health.HealHero(heroes[1]);
        Assert.Equal(("default/ID_HEAL_TEAM_WELL", false), (question.about.key, question.paidButton.sceneObject.active));
        // The way into battle stays open although nobody is wounded any more.
        game.Click("default/ID_FIGHT_WOUNDED");
        game.RunUntil(() => game.Runner.currentRegime == GameRegime.Battle, 60);
    }

    [Fact]
    public void Double_experience_can_be_had_at_once_for_gold()
    {
        ICurrencyRepository purse = game.Services.Require<ICurrencyRepository>();
        IHeroesRepository roster = game.Services.Require<IHeroesRepository>();
        foreach (string hero in heroes.Take(3))
            roster.GetHeroBy(hero)!.currentLevel = 15; // a city of 45
        X2ExpAnnouncementController offer = game.Services.Require<X2ExpAnnouncementController>();
        offer.Activate();
        // Activating the offer doesn't give the double experience yet; it has to be bought.
        Assert.False(offer.IsAvailable());
        purse.AddIncome(UniversalIncome.Of("gold", 200), notify: false, playSound: false);
        // Counted after the income, so the difference is the price alone. The income is given
        // under the name gold, while the price is read under res2.
        int before = purse.GetCurrencyAmount("res2");
        offer.OnX2ExpTouched();
        game.Run(.6f);
        game.Stage.world.scenes.FindAll<InGamePaymentView>().Single().BuyClicked();
        game.Run(.3f);
        Assert.True(offer.IsAvailable());
        Assert.InRange(before - purse.GetCurrencyAmount("res2"), 199, 200); // each second of the wait makes it cheaper
    }

    /// <summary>Six questions may stand between a province and its battle. Whoever says no to one loses nothing and can go on.</summary>
    [Theory]
    [InlineData("nobody", "ui/ID_OK")]
    [InlineData("heal one")]
    [InlineData("heal the team")]
    [InlineData("one place is free", "ui/ID_NO")]
    [InlineData("mercenary")]
    [InlineData("hire", "ui/ID_NO")]
    [InlineData("boosters")]
    public void Whoever_thinks_better_of_it_keeps_team_purse_and_storage(string question, string? no = null)
    {
        string wounded = heroes[0];
        if (question.StartsWith("heal", StringComparison.Ordinal))
            storage.SetHeroHealth(wounded, 3);
        IBoostersStorage boosters = game.Services.Require<IBoostersStorage>();
        // Only the case about boosters lets their window come. In the others it would stand as a
        // further question on the way to battle.
        boosters.firstTimeShown = question == "boosters";
        Open();
        WarmodeAttackModel model = game.Services.Require<WarmodeAttackModel>();
        // The team's size decides which question comes: none gives "nobody", two leave a place
        // free, and three get past both. For "heal one" the team stays empty, because the double
        // click on the portrait is what brings the hero in.
        int going = question switch
        {
            "nobody" or "heal one" or "mercenary" or "hire" => 0,
            "one place is free" => 2,
            _ => 3,
        };
        foreach (string hero in heroes.Take(going))
            model.TryAddHeroToAttackTeam(hero);
        // The heroes went in through the model and not by clicks, so the view is told to catch up.
        game.Services.Require<AttackController>().UpdateAttackTeamView();
        if (question == "hire")
            storage.selectedMercenaryId = "FARMHAND_3";
        // Taken after all preparations and before the question, so any difference later comes from
        // asking and refusing.
        string before = State();

        if (question == "heal one")
            DoubleClick(Portrait(wounded));
        else if (question is "mercenary" or "hire")
            model.UseMercenary(_ => Assert.Fail("Nobody was hired."));
        else
            Start();
        game.Run(.6f);
        // A question must be standing here. Had the battle begun to load, there would be nothing
        // left to refuse.
        Assert.False(game.Runner.isLoading);
        if (no is not null)
            game.Click(no);
        else
            game.Stage.Press(Key.Escape);
        game.Run(.6f);
        if (question == "heal one")
        {
            // The hero stays in the team, still wounded.
            Assert.Equal(wounded, model.GetAttackTeam().Single());
            // Refusing to heal leaves him in the team, but the state was recorded with nobody in
            // it, so he is taken out before the comparison.
            model.RemoveHeroFromAttackTeam(wounded);
        }
        Assert.Equal(before, State());

        // After the player has said no, the next attack must work as if nothing had happened.
        foreach (string hero in heroes.Take(3))
            model.TryAddHeroToAttackTeam(hero);
        // Takes the wound away, since a hero with 3 points would bring the healing question up
        // again and the battle wouldn't start.
        storage.SetHeroHealth(wounded, -1);
        boosters.firstTimeShown = false;
        if (question == "boosters")
            Open();
        Start();
        game.RunUntil(() => game.Runner.currentRegime == GameRegime.Battle, 60);
    }

    [Fact]
    public void A_small_town_has_one_booster_and_reads_when_the_others_come()
    {
        game.Services.Require<IBoostersStorage>().firstTimeShown = true;
        Open();
        WarmodeAttackModel model = game.Services.Require<WarmodeAttackModel>();
        foreach (string hero in heroes.Take(3))
            model.TryAddHeroToAttackTeam(hero);
        Start();
        game.RunUntil(() => game.Stage.world.scenes.Find<BoostersView>() is { state: Viruzurive.Core.Windows.State.Opened });
        BoostersView window = game.Stage.world.scenes.Find<BoostersView>()!;
        // Only the first booster is free; the other five show the label that tells of their lock.
        Assert.Equal([false, true, true, true, true, true], window.boosters.Select(static booster => booster.lockedLabel.isActive));
        game.Click("boosters/ID_START");
        game.RunUntil(() => game.Runner.currentRegime == GameRegime.Battle, 60);
    }

    [Fact]
    public void A_thing_of_might_and_a_booster_raise_what_the_hero_has_in_battle()
    {
        IHero hero = game.Services.Require<IHeroesRepository>().GetHeroBy(heroes[0])!;
        IInventoryRepository things = game.Services.Require<IInventoryRepository>();
        // The thing must raise might by more than 0, or the comparison with the bare hero would
        // prove nothing.
        IInventory thing = things.availableInventories.Select(id => things.GetInventory(id)!).First(thing => thing.bonuses.mightBonus > 0);
        // Measured before the thing is put on, as the later sum starts from this value.
        int bare = hero.GetFinalMight(true, game.Services.Require<HeroPropertiesHelper>());
        hero.SetInventoryAt(0, thing);
        game.Services.Require<IBoostersStorage>().firstTimeShown = true;
        game.Services.Require<IBoostersStorage>().SetBoosterUnlocked(1, true);
        game.Services.Require<IBoostersStorage>().SetBoosterBought(1, true);
        Open();
        WarmodeAttackModel model = game.Services.Require<WarmodeAttackModel>();
        foreach (string id in heroes.Take(3))
            model.TryAddHeroToAttackTeam(id);
        Start();
        game.Run(.5f);
        IBoostersModel boosters = game.Services.Require<IBoostersModel>();
        boosters.BuyBooster(1);
        // Asking twice must leave the booster activated once.
        boosters.BuyBooster(1);
        Assert.Equal([1], boosters.boostersPack.activatedIndexes);
        game.Click("boosters/ID_START");
        game.RunUntil(() => SceneManager.Context?.control is not null, 60);
        int might = hero.GetFinalMight(true, game.Services.Require<HeroPropertiesHelper>());
        Unit fighter = SceneManager.Match!.team1.units.Single(unit => unit.name == hero.id);
        // The thing adds its bonus to the hero himself, the booster only to the fighter: 12
        // percent more, rounded up. A might of 101 would give 113.12 and so 114.
        Assert.Equal((bare + thing.bonuses.mightBonus, (int)MathF.Ceiling(might * 1.12f)), (might, fighter.might));
        // The HUD's description of a spell must take the hero's might into account.
        Spell strike = fighter.spells.First(spell => spell.operations.Any(operation => operation.stat == Stat.Hp));
        // The spell works on health, so its text depends on the might behind it. Setting the
        // fighter back to his bare might must change the words.
        string raised = SpellsLocalizationHelper.GetSpellTooltipText(fighter, strike);
        fighter.might = bare;
        Assert.NotEqual(raised, SpellsLocalizationHelper.GetSpellTooltipText(fighter, strike));
        // The booster was marked as bought before the battle, and going into it uses it up.
        Assert.False(game.Services.Require<IBoostersStorage>().BoosterBought(1));
    }

    [Fact]
    public void Land_that_nobody_holds_is_taken_without_a_battle()
    {
        storage.SetProvinceWasConquestByUser(Province);
        // Without defenders no team is needed either: Start is pressed with nobody chosen, and the
        // land changes hands while the game stays on the map and loads nothing.
        storage.SetProvinceEnemyDefenders(Province, null);
        Open();
        Start();
        game.Run(1);
        Assert.Equal(
            (true, GameRegime.Warmode, false),
            (storage.GetProvinceBelongToUser(Province), game.Runner.currentRegime, game.Runner.isLoading)
        );
    }

    /// <summary>
    /// No game time is run between the two clicks here, unlike the slower pair on the wounded hero.
    /// </summary>
    private void DoubleClick(Component portrait)
    {
        game.Stage.Click(MiddleOf(portrait));
        game.Stage.Click(MiddleOf(portrait));
    }

    private void Open()
    {
        IAttackController controller = game.Services.Require<IAttackController>();
        // The controller has to know the province before it is activated. This skips the click on
        // the map, and the run afterwards gives the window time to open.
        controller.SetVictimProvince(game.Victim(game.Services.Require<IProvincesProvider>().GetProvinceBy(Province)!));
        controller.Activate(cancelledCallback: null);
        game.Run(.6f);
    }

    private void Start()
    {
        // Calls the button's handler directly, so it doesn't matter what lies over the button, but
        // exactly one attack view must be on stage. The run is short; callers who expect a window
        // must wait longer.
        game.Stage.world.scenes.FindAll<AttackView>().Single().OnPlayButtonClicked();
        game.Run(.1f);
    }

    /// <summary>
    /// Puts team, purse and storage into one text, so a single comparison finds any change among
    /// them. Empty places are left out, so a team of three empty names equals an empty list. Of the
    /// heroes' health only that of the first is included, the one whom the tests wound.
    /// </summary>
    private string State() =>
        string.Join(
            '|',
            [
                .. storage.GetAttackTeamHeroes().Where(id => id.Length > 0),
                .. game
                    .Services.Require<ICurrencyRepository>()
                    .GetSupportedCurrencies()
                    .Select(currency => $"{game.Services.Require<ICurrencyRepository>().GetCurrencyAmount(currency)}"),
                $"{storage.GetHeroHealth(heroes[0])}",
                storage.selectedMercenaryId,
                $"{storage.mercenaryPaymentPerformed}",
                $"{storage.GetWinStreak()}",
                $"{storage.GetProvinceBelongToUser(Province)}",
            ]
        );

    /// <summary>
    /// Searches the list of all heroes, not the places of the team, and fails if the name isn't
    /// there. A portrait in the team is reached through attackTeam instead.
    /// </summary>
    private UserHeroAvatar Portrait(string hero) =>
        team.userHeroes.children.First(child => child.sceneObject.name == hero).sceneObject.Get<UserHeroAvatar>();

    private static Vector2 MiddleOf(Component portrait) => portrait.sceneObject.rectangle.worldMiddle;
}
