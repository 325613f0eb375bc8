/*
 * Plays quests without windows, on a clock that the tests move themselves. In the storage, "L",
 * "T" and "D" are the places of the linear, limited and daily quests, each with a manager of its
 * own. Tests write into storage or statistics, often restart the game on the same folder, and then
 * ask the manager what it makes of that. DoEverything fulfils whatever a quest may ask for, and
 * Restart shows what has really been saved.
 */
using Viruzurive.Game.Metagame.City;
using Viruzurive.Game.Metagame.Economy;
using Viruzurive.Game.Metagame.Economy.Rewards;
using Viruzurive.Game.Metagame.Equipment;
using Viruzurive.Game.Metagame.Heroes;
using Viruzurive.Game.Metagame.Profile.Sections;
using Viruzurive.Game.Metagame.Quests;
using Viruzurive.Game.Metagame.Quests.Lists;
using Viruzurive.Game.Metagame.Quests.Slots;
using Viruzurive.Game.Metagame.Quests.Statistics;
using Viruzurive.Game.Start.Windowless;

namespace Viruzurive.Tests.Game.Metagame.Quests;

public sealed class QuestTests : IDisposable
{
    private const int Start = 1_700_000_000, Day = 86_400;

    private readonly FreshFolder folder = new();
    /// <summary>
    /// Restart puts another game here, so services are looked up at each use. One kept from before
    /// a restart would belong to a game already disposed of.
    /// </summary>
    private WindowlessGame game;

    public QuestTests() => game = new(folder.path, Start);

    private IQuestsStorage Storage => game.Get<IQuestsStorage>();
    private IUserStatistics Statistics => game.Get<IUserStatistics>();
    private IQuestsManager Linear => game.Get<IQuestsManager>(SubsystemIdentity.LINEAR_QUESTS);
    private IQuestsManager Limited => game.Get<IQuestsManager>(SubsystemIdentity.LIMITED_QUESTS);
    private IQuestsManager Daily => game.Get<IQuestsManager>(SubsystemIdentity.DAILY_QUESTS);

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Who_does_everything_finds_an_empty_place_only_at_the_end_of_the_long_road()
    {
        IQuestsConfig road = game.Get<IConfigsRepository>().GetConfig<IQuestsConfig>(SubsystemIdentity.LINEAR_QUESTS)!;
        List<string> walked = [];
        // At most one id is noted a day, so the road has to fit into sixty days for the comparison
        // at the end to hold.
        for (int day = 0; day < 60; day++)
        {
            string last = Storage.GetActiveQuest("L", 0);
            if (last.Length > 0) walked.Add(last);
            DoEverything();
            foreach (IQuestsManager manager in (IQuestsManager[])[Linear, Limited, Daily])
                for (int slot = 0; slot < manager.activeQuestsTotal; slot++)
                {
                    string place = $"day {day}, {manager.GetType().Name}, place {slot}";
                    // The reward is taken before the place is judged: a quest that wasn't done
                    // would still hang there unlocked.
                    manager.ApplyQuestReward(slot, null);
                    // A rare one may ask for houses when all are built; it goes by itself.
                    if (manager != Limited) Assert.True(manager.GetQuestInfo(slot).locked, place + " isn't done");
                    // A place with a quest passes, and an empty one must say when the next comes.
                    // The linear place is excused on days that began without a quest, for at the
                    // end of the road nothing follows.
                    if (manager != Linear || last.Length > 0) Assert.True(!manager.GetQuestInfo(slot).locked || manager.GetQuestInfo(slot).timeToUpdate is not null, place + " stays empty");
                }
            game.clock.Pass(Day);
            // Restarts on days 0, 7, 14 and so on, so that the road is walked across saved games,
            // too.
            if (day % 7 == 0) Restart();
        }
        // Order and number both count: a quest that hung for two mornings would be in the list
        // twice and fail here.
        Assert.Equal(Enumerable.Range(0, road.questsTotal).Select(road.GetId), walked);
        Assert.Null(Linear.GetQuestInfo(0).timeToUpdate);
    }

    [Fact]
    public void What_was_done_in_time_is_paid_however_late_and_only_once()
    {
        string id = HangLimited("RARE_03");
        // The deeds are in the statistics before the deadline at Start + 100 is written, and three
        // days then pass with no game running. At the restart the quest is both done and overdue,
        // and being done has to win.
        Statistics.killedHeroesTotal += 60;
        Storage.SetQuestEndTime("T", 0, Start + 100);   // done in a battle, where nobody was told
        Restart(seconds: 3 * Day);
        Assert.Equal((id, true), (Storage.GetActiveQuest("T", 0), Limited.GetQuestInfo(0).letTakeReward));

        int gold = Gold;
        Limited.ApplyQuestReward(0, null);
        // The second call finds the reward gone: 15 gold are added, not 30, and the restart below
        // doesn't pay again either.
        Limited.ApplyQuestReward(0, null);
        Assert.Equal(gold + 15, Gold);
        Restart();
        Assert.Equal(gold + 15, Gold);
        // The clock has stood still since the reward was taken, so the full day shows that the
        // wait begins with the taking and not with the deadline.
        Assert.Equal(Day, Limited.GetQuestInfo(0).timeToUpdate!.intValue);
    }

    /// <summary>
    /// The cases fit a quest that runs for two days and a place that then waits for one: 2 * Day +
    /// 100 falls into the wait, 3 * Day + 100 lies behind it.
    /// </summary>
    [Theory]
    [InlineData(100, false)]             // still running
    [InlineData(2 * Day + 100, true)]    // over, and the next one isn't due yet
    [InlineData(3 * Day + 100, false)]   // a new one
    public void A_deadline_passes_while_nobody_plays(int seconds, bool isWaiting)
    {
        HangLimited("RARE_03");
        Restart(seconds);
        Assert.Equal(isWaiting, Limited.GetQuestInfo(0).locked);
        if (!isWaiting) Assert.True(Limited.GetQuestInfo(0).duration!.intValue > 0);
    }

    [Fact]
    public void An_exchanged_quest_leaves_nothing_to_the_next()
    {
        string first = Storage.GetActiveQuest("D", 0);
        // Leftovers are planted in the place itself. If the exchange didn't clear them, the next
        // quest would inherit 999 gold and a deadline five seconds after the start.
        Storage.SetQuestPendingReward("D", 0, "{'currency':{'gold':999}}");
        Storage.SetQuestEndTime("D", 0, Start + 5);
        Daily.RejectQuest(0);
        Assert.NotEqual(first, Storage.GetActiveQuest("D", 0));
        Assert.Equal(("", 0), (Storage.GetQuestPendingReward("D", 0), Storage.GetQuestEndTime("D", 0)));

        string second = Storage.GetActiveQuest("D", 1);
        // One exchange holds up the other place as well: this call leaves the second quest where
        // it is, and an hour later it may be exchanged.
        Daily.RejectQuest(1);
        Assert.Equal((second, false), (Storage.GetActiveQuest("D", 1), Daily.GetQuestInfo(1).letRenew));
        game.clock.Pass(3600);
        Assert.True(Daily.GetQuestInfo(1).letRenew);
    }

    [Fact]
    public void What_had_no_room_waits_and_is_not_multiplied_again()
    {
        // The reward is 25 wood, so three times that is 75. Were the multiplier applied again at
        // the second attempt or after the restart, 225 would stand here.
        Storage.rewardMultiplier = 3;
        Storage.SetActiveQuest("L", 0, "LONG_02");
        Restart();
        Statistics.grabProvincesTotal += 2;
        // The stores are filled beyond their limit, so the reward finds no room and has to stay
        // takeable.
        FillStores("wood");
        Linear.ApplyQuestReward(0, null);
        Assert.Equal((true, 75), (Linear.GetQuestInfo(0).letTakeReward, Linear.GetQuestInfo(0).reward!.GetRewardAmountAt(0)));
        Restart();
        Assert.Equal((true, 75), (Linear.GetQuestInfo(0).letTakeReward, Linear.GetQuestInfo(0).reward!.GetRewardAmountAt(0)));
    }

    private int Gold => game.Get<ICurrencyRepository>().GetCurrencyAmount("res2");

    /// <summary>
    /// Hangs a limited quest with an end time of 0, then restarts so that the manager reads it from
    /// the storage. There it gets a deadline of its own, on which the deadline test relies.
    /// </summary>
    private string HangLimited(string id)
    {
        Storage.SetActiveQuest("T", 0, id);
        Storage.SetQuestEndTime("T", 0, 0);
        Restart();
        return id;
    }

    private void FillStores(string currency) => game.Get<IRewardBuilder>().BuildFrom([$"{{'currency':{{'{currency}':1000000}}}}"]).Apply(null, ignoreLimits: true, null, null);

    /// <summary>
    /// Time added here passes while no game runs, unlike clock.Pass, which moves the clock of a
    /// living one. The frame is ended and the time read before the old game is disposed of; the new
    /// one then opens the same folder.
    /// </summary>
    private void Restart(int seconds = 0)
    {
        game.EndFrame();
        int time = game.clock.gameTime + seconds;
        game.Dispose();
        game = new(folder.path, time);
    }

    /// <summary>
    /// Raises the counters by far more than a quest should need, and also does what can't be had by
    /// counting: paying, naming the city, unlocking a hero, building and upgrading. It can be
    /// called day after day, since it adds to what is there and leaves out what is already at its
    /// highest level.
    /// </summary>
    private void DoEverything()
    {
        const int Plenty = 10_000;
        IUserStatistics s = Statistics;
        s.fireElementsGatheredTotal += Plenty;
        s.waterElementsGatheredTotal += Plenty;
        s.earthElementsGatheredTotal += Plenty;
        s.airElementsGatheredTotal += Plenty;
        s.fireElementsSpentTotal += Plenty;
        s.spellsUsedTotal += Plenty;
        s.fireSpellsUsageTotal += Plenty;
        s.grabProvincesTotal += Plenty;
        s.killedHeroesTotal += Plenty;
        s.causedDamage += Plenty;
        s.restoredAlliesXP += Plenty;
        s.armiesDefeated += Plenty;
        s.heroesUpgradesTotal += Plenty;
        s.chestsOpened += Plenty;
        s.stepsCompleted += Plenty;
        s.bonusesTaken += Plenty;
        s.spellBookSpellsTotal += Plenty;
        s.spellBookAllElementsSpendTotal += Plenty;
        s.upgradedSpellBookSpellsTotal += Plenty;
        foreach (string currency in (string[])["silver", "wood"]) s.AddCurrencySavedUpAmount(currency, Plenty);
        for (int i = 0; i < 10; i++)
        {
            foreach (string race in (string[])["HUMAN", "ORC", "ELF", "UNDEAD"]) s.IncreaseBattlesWonWithHeroRace(race);
            foreach (string kindred in (string[])["CHAMPIONS", "WISE", "NOMADS", "FEAT", "DAMNED"]) s.IncreaseBattlesWonWithHeroKindred(kindred);
        }
        ICurrencyRepository wallet = game.Get<ICurrencyRepository>();
        // Pays out the whole of each currency. That counts as spending, and it makes room in the
        // stores, without which a reward would be left waiting.
        foreach (string currency in wallet.GetSupportedCurrencies())
        {
            UniversalBill all = new();
            all.AddCurrency(wallet.GetCurrencyName(currency), wallet.GetCurrencyAmount(currency));
            wallet.PayBill(all);
        }
        game.Get<IUserInfoStorage>().cityName = "Larkenfold";
        game.Get<IHeroesUnlocker>().Unlock("WREN", 28);
        ICityBuildingStructure town = game.Get<ICityBuildingStructure>();
        foreach (string house in town.buildingsNames)
            if (town.GetBuildingBy(house) is { } building && building.currentGradeLevel < building.maximumGradeLevel)
            {
                town.UpgradeBuildingLevel(house);
                town.InterruptBuildingUpgrade(house);
            }
        IInventoryRepository things = game.Get<IInventoryRepository>();
        // The choice is copied before the loop, because the upgrades change the very levels that
        // the filter asks for. At most three things are taken a day.
        foreach (string thing in things.availableInventories.Where(thing => things.GetInventory(thing) is { } found && found.currentLevel < found.levelsTotal).Take(3).ToArray())
        {
            things.IncreaseInventoryQuantity(thing, 20);
            if (things.CanUpgradeInventory(thing)) things.UpgradeInventory(thing);
        }
    }
}
