/*
 * Checks what battles in the campaign change for the player: owners of provinces, streaks,
 * currencies, experience, wounds, and strength brought into the fight. A windowless game on a
 * fresh folder is made for every case, with a clock that moves when told to. Some tests report
 * results directly to ProvinceBattleResult or to the participants, others set up or play battles
 * through WindowlessBattles. Lesson replaces the campaign's sources of prices, doubling and
 * mercenaries with values that a test chooses.
 */
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Simulation;
using Viruzurive.Common.Content;
using Viruzurive.Common.Stores;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.BattleSetup.Boosters;
using Viruzurive.Metagame.Warmode.Battles;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Storehouse;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Tests.Metagame.Warmode;

/// <summary>
/// What a battle for a province leaves behind. Province 1 gives 40 silver and 15 wood to whoever conquers it, and 10 silver to whoever
/// doesn't.
/// </summary>
public sealed class ProvinceBattleTests : IDisposable
{
    /// <summary>
    /// The amounts are what a new game's purse holds. Expected values are written as gains on top
    /// of them.
    /// </summary>
    private const int Now = 1_767_290_400,
        StartSilver = 200,
        StartWood = 40;

    private readonly FreshFolder folder = new();
    private readonly WindowlessGame game;

    /// <summary>
    /// The test framework makes a new instance for each case, so no case sees what another one won
    /// or lost.
    /// </summary>
    public ProvinceBattleTests() => game = new(folder.path, Now);

    private IWarmodeStorage Storage => game.Get<IWarmodeStorage>();
    private (int Silver, int Wood) Purse =>
        (game.Get<ICurrencyRepository>().GetCurrencyAmount("res1"), game.Get<ICurrencyRepository>().GetCurrencyAmount("res4"));

    /// <summary>
    /// The game works in the folder, so it has to be closed before the folder goes.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    // W a victory, L a defeat, S a surrender, A an army comes to the province, H an hour passes.
    [Theory]
    [InlineData("W", 1, true, 430, 36)]
    [InlineData("LLW", 1, true, 440, 36)] // a second consolation needs some time
    [InlineData("LHHHHHHHHHHHHHHHHHHHHHHHHL", -2, false, 20, 0)]
    [InlineData("WL", -1, true, 440, 36)]
    [InlineData("WW", 2, true, 430, 36)] // it was his before
    [InlineData("S", -1, false, 0, 0)]
    [InlineData("AW", 0, false, 0, 0)] // the army is gone, and the province whose it was
    [InlineData("AL", 0, false, 0, 0)]
    [InlineData("AWW", 1, true, 430, 36)]
    [InlineData("WAW", 2, true, 430, 36)]
    public void A_battle_changes_whose_the_province_is_and_what_he_has(string happens, int streak, bool isOwned, int silver, int wood)
    {
        // Province and result are fetched once and used for all steps, so they must follow changes
        // of owner and army between them.
        IProvince province = game.Get<IProvincesProvider>().GetProvinceBy(1)!;
        ProvinceBattleResult result = new(game.services, province);
        foreach (char step in happens)
            switch (step)
            {
                case 'W':
                    // The first win brings 430 silver and 36 wood; a win on land that is already
                    // the player's adds nothing.
                    result.Win(objects: null);
                    break;
                case 'L':
                    // A defeat brings 10 silver if enough time has passed since the last: LLW ends
                    // at 430 + 10, while two defeats with many hours between them bring 20.
                    result.Lose();
                    break;
                case 'S':
                    result.GiveUp();
                    break;
                case 'A':
                    // A win against an army on land that isn't the player's leaves owner, streak
                    // and purse alone, so AWW needs a second win to conquer. On his own land it
                    // does count for the streak, as WAW shows.
                    Storage.SetActiveArmy(1, "TURNIP_LEVY");
                    break;
                case 'H':
                    game.clock.Pass(3600);
                    break;
            }
        // The streak is signed: wins count up from zero and defeats down, and a change of luck
        // starts again at 1 or -1.
        Assert.Equal(
            (streak, isOwned, StartSilver + silver, StartWood + wood),
            (Storage.GetWinStreak(), province.belongToUser, Purse.Silver, Purse.Wood)
        );
        // Each army in the cases is beaten except the one in AL, where the battle is lost.
        Assert.Equal(happens.Count(step => step == 'A') - (happens == "AL" ? 1 : 0), game.Get<IUserStatistics>().armiesDefeated);
    }

    [Fact]
    public void What_finds_no_room_is_said_and_the_rest_comes_in()
    {
        ICurrencyRepository purse = game.Get<ICurrencyRepository>();
        int limit = game.Get<IResourcesStorageCapacityProvider>().GetGlobalResourceLimit("res1");
        // Fills the purse to 30 below the limit, so that of the 430 silver won 400 find no room.
        purse.AddIncome(UniversalIncome.Of("res1", limit - StartSilver - 30), notify: false, playSound: false);
        ProvinceBattleResult result = new(game.services, game.Get<IProvincesProvider>().GetProvinceBy(1)!);
        result.Win(objects: null);
        Assert.Equal((limit, StartWood + 36), Purse);
        Assert.Contains("400 <sprite", result.lackOfRoom, StringComparison.Ordinal);
        // The reward still names the whole 430, not the 30 that came in.
        Assert.Equal(430, result.rewardInfo!.GetRewardAmountAt(0));
    }

    // The columns: who strikes (-1 for poison), what the enemy is worth, whether experience is doubled, whether the third hero had already
    // died, and what each of the three heroes has learned.
    [Theory]
    [InlineData(0, 10, false, false, 6, 2, 2)]
    [InlineData(2, 10, false, false, 1, 2, 7)]
    [InlineData(0, 7, true, false, 9, 2, 3)] // 14: 7 for the blow, 3 for the living, 4 for all
    [InlineData(0, 10, false, true, 7, 2, 1)]
    [InlineData(-1, 10, false, false, 2, 4, 4)] // poison
    public void Everybody_learns_from_a_kill_and_most_whoever_strikes(
        int killer,
        int price,
        bool isDouble,
        bool isLastDead,
        params int[] learned
    )
    {
        IHero[] team = [.. game.Get<IHeroesRepository>().unlockedUserHeroes.Take(3)];
        int[] before = [.. team.Select(hero => hero.experience)];
        Lesson participants = new(this, team, price, isDouble);
        // This death comes before the log is opened, so the lines below belong to the enemy's
        // death alone. It earns the team nothing, and the dead hero still gets his share of what
        // all receive.
        if (isLastDead)
            participants.HeroKilled(Lesson.Enemy, team[2].id);
        using HeardLog log = new();
        string killerId = killer < 0 ? "" : team[killer].id;
        participants.HeroKilled(killerId, Lesson.Enemy);
        Assert.Equal(
            [$"    Killer: {killerId}", $"    Victim: {Lesson.Enemy}", $"    Total experience value: {(isDouble ? 2 * price : price)}"],
            log.lines.Skip(1).Take(3)
        );
        // The shares add up to the whole price, with nothing lost in rounding: 6 + 2 + 2 = 10, and
        // with 7 doubled 9 + 2 + 3 = 14.
        Assert.Equal(learned, team.Select((hero, i) => hero.experience - before[i]));
        Assert.Equal(learned, team.Select(hero => participants.GetEarnedExperience(hero.id)));
        // A death by poison has no killer and isn't counted among the player's kills.
        Assert.Equal(killer < 0 ? 0 : 1, game.Get<IUserStatistics>().killedHeroesTotal);
        // The factor applies to what was earned in this battle, not to all experience: a hero who
        // got 6 ends up 12 above his start.
        participants.MultiplyEarnedExperience(2);
        Assert.Equal(learned.Select(earned => 2 * earned), team.Select((hero, i) => hero.experience - before[i]));
    }

    [Fact]
    public void Nobody_learns_more_than_his_monument_allows_and_mercenaries_learn_nothing()
    {
        IHero[] team = [.. game.Get<IHeroesRepository>().unlockedUserHeroes.Take(2)];
        int most = team[0].GetPointsForLevel(game.Get<IHeroesMaxLevelsProvider>().GetHeroMaxLevel(team[0].id)),
            hired = team[1].experience;
        // Three points below the limit, so a kill worth 100 can give him just 3. The earned amount
        // must say 3 as well, and not the share he would have had.
        team[0].experience = most - 3;
        Lesson participants = new(this, team, price: 100, mercenary: team[1].id);
        participants.HeroKilled(team[0].id, Lesson.Enemy);
        Assert.Equal(
            (most, 3, true, hired, 0),
            (
                team[0].experience,
                participants.GetEarnedExperience(team[0].id),
                participants.IsHeroReachMaxLevel(team[0].id),
                team[1].experience,
                participants.GetEarnedExperience(team[1].id)
            )
        );
    }

    [Fact]
    public void Whole_battles_leave_wounds_that_heal_and_a_reward_and_nothing_to_go_on_with()
    {
        using WindowlessBattles battles = new(game);
        ICityBuildingStructure houses = game.Get<ICityBuildingStructure>();
        houses.UpgradeBuildingLevel("Heal");
        houses.InterruptBuildingUpgrade("Heal");
        IHeroesHealthProvider health = game.Get<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
        IReadOnlyList<string> team = battles.attack.team;
        int before = team.Sum(id => game.Get<IHeroesRepository>().GetHeroBy(id)!.experience);
        IProvince[] targets = [.. battles.attack.targets.Take(2)];
        // Both sums are taken before the battles, since conquering changes the heroes' experience
        // and the provinces' owner.
        int worth = targets
            .SelectMany(target => target.GetEnemyDefenders())
            .Sum(id => game.Get<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY).GetHeroBy(id)!.priceForKill);
        Assert.All(targets, target => Assert.True(battles.Fight(target, seed: 5)));

        Assert.All(targets, target => Assert.True(target.belongToUser));
        // Whoever struck the blows, the team together gains exactly what all defenders were worth.
        Assert.Equal(worth, team.Sum(id => game.Get<IHeroesRepository>().GetHeroBy(id)!.experience) - before);
        Assert.False(BattleInProgress.Exists(game.Get<IPreferences>()));

        IProvince farAway = game.Get<IProvincesProvider>().GetProvinceBy(13)!;
        // With one point of health left to each hero the next battle is sure to be lost with this
        // seed.
        foreach (string id in team)
            Storage.SetHeroHealth(id, 1);
        // The tuple is evaluated from left to right, so the owner is read after the battle has
        // been fought.
        Assert.Equal((false, false), (battles.Fight(farAway, seed: 5), farAway.belongToUser));
        Assert.All(team, id => Assert.Equal(0, health.GetHeroHealth(id)));
        // Heroes without health drop out of the team that can attack.
        Assert.Empty(battles.attack.team);
        game.clock.Pass(7 * 24 * 3600);
        // After a week nobody is left to be healed: time alone has closed the wounds.
        Assert.DoesNotContain(team, id => health.CanHealHero(id));
    }

    [Fact]
    public void What_a_hero_wears_and_takes_along_counts_in_the_battle()
    {
        using WindowlessBattles battles = new(game);
        IHero hero = game.Get<IHeroesRepository>().GetHeroBy(battles.attack.team[0])!;
        IInventoryRepository equipment = game.Get<IInventoryRepository>();
        int before = MightInBattle(boosters: null);
        // The thing must add might, or the comparison below would hold even if equipment were
        // ignored.
        IInventory thing = equipment
            .availableInventories.Select(id => equipment.GetInventory(id)!)
            .First(thing => thing.bonuses.mightBonus > 0);
        hero.SetInventoryAt(0, thing);
        int worn = MightInBattle(boosters: null);
        Assert.Equal(before + thing.bonuses.mightBonus, worn);
        BoostersPack pack = new();
        pack.AddBooster(BoosterType.Attack, 50, 0);
        // A booster of 50 means half as much again, rounded up, on top of what is worn: 101 would
        // become 152.
        Assert.Equal((int)MathF.Ceiling(worn * 1.5f), MightInBattle(pack));

        // Sets up a battle and reads the first hero's might without playing it. The boosters go
        // into the injection before SetUp, and Initialize comes before the battle is made, because
        // the units take their values from it.
        int MightInBattle(BoostersPack? boosters)
        {
            WarmodeInjection injection = new(game.Get<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY));
            injection.SetBoostersPack(boosters);
            IBattleConfig config = battles.attack.SetUp(battles.attack.targets.First(), injection);
            injection.Initialize(game.services);
            BotBattle battle = new(config.ToLevel(), GroundJson.Load(ContentFolder.Find(), config.mapName), new(1), injection);
            int might = battle.match.team1.units[0].might;
            battle.Release();
            return might;
        }
    }

    [Fact]
    public void What_the_player_takes_along_strengthens_no_enemy_of_his_mercenarys_kind()
    {
        using WindowlessBattles battles = new(game);
        IProvince target = battles.attack.targets.First();
        // Using a kind that also defends the province puts the same hero on both sides, so a
        // booster tied to the hero's name alone would strengthen the enemy too.
        string kind = target.GetEnemyDefenders().First();
        (int own, int enemy) = Fight(boosters: null);
        BoostersPack pack = new();
        pack.AddBooster(BoosterType.Hitpoints, 50, 0);
        (int ownStronger, int enemyAsBefore) = Fight(pack);
        Assert.True(ownStronger > own);
        Assert.Equal(enemy, enemyAsBefore);

        (int Own, int Enemy) Fight(BoostersPack? boosters)
        {
            WarmodeInjection injection = new(game.Get<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY));
            injection.SetBoostersPack(boosters);
            BattleConfig attack = battles.attack.SetUp(target, injection);
            attack.playerHeroesIds = [kind];
            // The player's team has been replaced after SetUp, so the injection has to be told the
            // teams again before it is initialized.
            injection.SetTeams(attack.playerHeroesIds, attack.enemyHeroesIds);
            IBattleConfig config = attack;
            injection.Initialize(game.services);
            BotBattle battle = new(config.ToLevel(), GroundJson.Load(ContentFolder.Find(), config.mapName), new(1), injection);
            (int, int) health = (battle.match.team1.units[0].maxhp, battle.match.team2.units.First(unit => unit.name == kind).maxhp);
            battle.Release();
            return health;
        }
    }

    // A chapter's last battle is one of them: the next chapter begins only on the map.
    [Theory]
    [InlineData(0, 3, false)]
    [InlineData(0, 4, true)]
    [InlineData(0, -1, true)]
    [InlineData(1, 0, true)]
    public void Whoever_knows_the_game_by_now_may_be_asked_how_he_likes_it(int chapter, int province, bool isAsked)
    {
        Storage.currentChapter = chapter;
        IProvincesProvider land = game.Get<IProvincesProvider>();
        // A province of -1 in the cases stands for the highest id in the chapter, whatever that
        // is.
        int id = province < 0 ? land.availableProvincesIds.Max() : province;
        WarmodeInjection injection = new(game.Get<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY));
        injection.SetAttackedProvince(land.GetProvinceBy(id)!);
        injection.SetTeams(["FARMHAND"], ["FARMHAND"]);
        injection.Initialize(game.services);
        injection.ProcessSuccessBattleResult(static _ => { });
        // In chapter 0 the question comes after province 4 but not after 3; in chapter 1 province
        // 0 is enough.
        Assert.Equal((isAsked, $"province{id}"), (injection.canBeRatedAfterBattle, injection.rateMeParameters));
    }

    /// <summary>Gives experience as in the campaign, but the test sets what an enemy is worth.</summary>
    private sealed class Lesson(ProvinceBattleTests test, IHero[] team, int price, bool isDouble = false, string mercenary = "")
        : MetagameBattleParticipants(
            test.game.Get<IUserStatistics>(),
            team,
            [test.game.Get<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY).GetHeroBy(Enemy)!],
            test.game.Get<IHeroesMaxLevelsProvider>()
        )
    {
        public const string Enemy = "FARMHAND";

        protected override bool heroesCanGetExperience => true;
        protected override bool doubleExperienceMode => isDouble;

        /// <summary>
        /// The same price for any hero, before doubling, which the base class adds: the log shows
        /// 14 for a price of 7.
        /// </summary>
        protected override int GetPriceForKill(IHero hero) => price;

        protected override bool IsHeroMercenary(string heroId) => heroId == mercenary;
    }
}
