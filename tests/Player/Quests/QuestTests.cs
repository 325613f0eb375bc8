/*
 * Plays the three lists of quests in a windowless game: the linear road, stored under "L", the
 * limited quests under "T" and the daily ones under "D". Most tests write quests, times or
 * statistics straight into the storage, call Restart where the managers have to take them up, and
 * read the outcome through IQuestsManager. Restart replaces the game, so the properties look up
 * their services on every use, and a service held in a local variable belongs to the game it came
 * from. The last theory plays nothing: it spoils one content file and expects QuestsCheck to name
 * the fault.
 */
using Viruzurive.Common.Content;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Quests;
using Viruzurive.Player.City;
using Viruzurive.Player.Gifts;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.SpellBook;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Storage;
using Viruzurive.Player.Storehouse;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Messages.Reminders;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Player.Quests;

public sealed class QuestTests : IDisposable
{
    private const int Start = 1_700_000_000,
        Day = 86_400;

    private readonly FreshFolder folder = new();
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
        for (int day = 0; day < 60; day++)
        {
            // Noted before anything is done today. It is empty once the road has ended, which also
            // excuses the linear place from the check for an empty place below.
            string last = Storage.GetActiveQuest("L", 0);
            if (last.Length > 0)
                walked.Add(last);
            DoEverything();
            foreach (IQuestsManager manager in (IQuestsManager[])[Linear, Limited, Daily])
                for (int slot = 0; slot < manager.activeQuestsTotal; slot++)
                {
                    string place = $"day {day}, {manager.GetType().Name}, place {slot}";
                    manager.ApplyQuestReward(slot, null);
                    string purse = Purse;
                    // Asks for the same reward again; the purse may not change. The place is part
                    // of both tuples only to appear in the message of a failure.
                    manager.ApplyQuestReward(slot, null);
                    Assert.Equal((place, purse), (place, Purse));
                    // A limited quest may ask for more houses than can be built in a day; it expires by itself.
                    if (manager != Limited)
                        Assert.True(
                            manager.GetQuestInfo(slot).locked,
                            $"{place} isn't done: {manager.GetQuestInfo(slot).title}, {manager.GetQuestInfo(slot).progress}"
                        );
                    // A paid place must say when its next quest comes. That still holds on the day
                    // the last linear quest is paid; only from the next day on may the road stay
                    // empty.
                    if (manager != Linear || last.Length > 0)
                        Assert.True(
                            !manager.GetQuestInfo(slot).locked || manager.GetQuestInfo(slot).timeToUpdate is not null,
                            place + " stays empty"
                        );
                }
            game.clock.Pass(Day);
            // Restarts on days 0, 7, 14 and so on, so that quests are followed both through a
            // running game and through a stored one.
            if (day % 7 == 0)
                Restart();
        }
        // The last quests ask for better equipment and buildings, but by then the player has improved everything that there is.
        string[] improved = ["UPGRADE_INVENTORIES", "FULLY_UPGRADE_INVENTORIES", "UPGRADE_BUILDINGS"];
        // The whole road is expected in its order, except that from index 40 on the three kinds
        // about improvements are passed over. Such a quest at index 39 must still have been
        // walked.
        Assert.Equal(
            Enumerable.Range(0, road.questsTotal).Where(i => i < 40 || !improved.Contains(road.GetTaskType(i))).Select(road.GetId),
            walked
        );
        Assert.Null(Linear.GetQuestInfo(0).timeToUpdate);
    }

    [Fact]
    public void Who_owns_every_land_is_not_asked_to_conquer_one_and_still_reaches_the_end_of_the_road()
    {
        // A limit in days, so that a quest which can't be finished fails by name instead of
        // keeping the loop running for ever.
        const int Patience = 150;
        EnterLastChapter();
        foreach (IProvince land in Lands)
            land.belongToUser = true;
        // The heroes are copied into an array first, because unlocking them may change the list
        // that is being walked.
        foreach (IHero hero in game.Get<IHeroesRepository>().userHeroes.ToArray())
            game.Get<IHeroesUnlocker>().Unlock(hero.id, 15); // who has come so far has learned something
        IQuestsConfig road = game.Get<IConfigsRepository>().GetConfig<IQuestsConfig>(SubsystemIdentity.LINEAR_QUESTS)!;
        // The player conquered the last province while this quest was still running.
        Storage.SetQuestData("L", "ONE_BY_ONE_SELECTOR", "LONG_02");
        Storage.SetActiveQuest("L", 0, "LONG_02");
        // The stored quest is looked at again when the game starts. LONG_02 wants provinces and
        // none is left, so it has to give way to LONG_03 without being done.
        Restart();
        Assert.Equal("LONG_03", Storage.GetActiveQuest("L", 0));
        int day = 0;
        for (; Storage.GetActiveQuest("L", 0) is { Length: > 0 } asked; day++)
        {
            Assert.True(day < Patience, $"{asked} never ends.");
            Assert.NotEqual("GRAB_PROVINCES", road.GetTaskType(road.GetQuestIndex(asked)));
            // Leaves the count of conquered provinces alone, so a quest that needs it would never
            // end and would be caught by the limit above.
            DoEverything(conquers: false);
            game.clock.Pass(Day);
            Linear.ApplyQuestReward(0, null);
            game.clock.Pass(1);
        }
        Assert.Null(Linear.GetQuestInfo(0).timeToUpdate);
    }

    /// <summary>The player has built all houses, conquered all land and learnt the whole spell book, and no army is on its way.</summary>
    [Fact]
    public void Who_has_done_it_all_is_asked_for_nothing_that_nobody_can_do()
    {
        EnterLastChapter();
        ICityBuildingStructure town = game.Get<ICityBuildingStructure>();
        foreach (ICityBuilding house in town.buildingsNames.Select(name => town.GetBuildingBy(name)!))
            while (house.currentGradeLevel < house.maximumGradeLevel)
            {
                // The two calls together raise the house by one level without any waiting. The
                // loop relies on that and ends when the highest level is reached.
                town.UpgradeBuildingLevel(house.name);
                town.InterruptBuildingUpgrade(house.name);
            }
        foreach (IProvince land in Lands)
            land.belongToUser = true;
        ISpellBookRepository pages = game.Get<IConfigsRepository>().GetConfig<ISpellBookRepository>("")!;
        foreach (IHeroCommand spell in game.Get<IHeroCommandsRepository>().GetSpellBookSpells())
            game.Get<ISpellBookStorage>().SetSpellLevel(spell.commandId, pages.GetMaximumLevel(spell.commandId));
        string[] hopeless = ["UPGRADE_BUILDINGS", "GRAB_PROVINCES", "DEFEAT_ARMIES", "UPGRADE_SPELLS_SPELL_BOOK"];
        foreach (
            (IQuestsManager manager, string kind, string list) in ((IQuestsManager, string, string)[])
                [(Limited, "T", SubsystemIdentity.LIMITED_QUESTS), (Daily, "D", SubsystemIdentity.DAILY_QUESTS)]
        )
        {
            IQuestsConfig quests = game.Get<IConfigsRepository>().GetConfig<IQuestsConfig>(list)!;
            // Quests are drawn, so one look proves little. Each round clears the time of the last
            // exchange, which would otherwise make the next one wait an hour.
            for (int i = 0; i < 200; i++)
            {
                Storage.SetQuestRejectTime(kind, 0);
                manager.RejectQuest(0);
                Assert.DoesNotContain(quests.GetTaskType(quests.GetQuestIndex(Storage.GetActiveQuest(kind, 0))), hopeless);
            }
        }
        // The selector's data names the last quest given and the place is empty, so the restart
        // must look for the one after LONG_28. It passes over LONG_29, because the spell book is
        // already complete.
        Storage.SetQuestData("L", "ONE_BY_ONE_SELECTOR", "LONG_28");
        Storage.SetActiveQuest("L", 0, "");
        Restart();
        Assert.Equal("LONG_30", Storage.GetActiveQuest("L", 0)); // LONG_29 wants stronger spells
    }

    [Fact]
    public void Whoever_has_one_province_left_in_the_last_chapter_is_not_asked_for_three()
    {
        EnterLastChapter();
        foreach (IProvince land in Lands.SkipLast(1))
            land.belongToUser = true;
        // One free province is enough for a quest that asks for one, but not for one that asks for
        // three, so the choice must compare the amount and not just see that something is left.
        HashSet<string> seen = DrawDaily(0);
        Assert.Contains("DAY_09", seen); // one province
        Assert.DoesNotContain("DAY_10", seen); // three
    }

    [Fact]
    public void Whoever_has_todays_gift_may_be_asked_to_take_one()
    {
        // Today's gift is gone, but another comes, so unlike a finished spell book this is no
        // reason to leave the quest out.
        game.Get<IDailyBonusStorage>().lastTakeTime = game.clock.gameTime;
        Assert.Contains("DAY_27", DrawDaily(1));
    }

    [Fact]
    public void What_was_done_in_time_is_paid_however_late_and_only_once()
    {
        string id = HangLimited("RARE_03");
        // Raises the statistics directly, and the deadline is then put 100 seconds after the
        // start. The restart three days later finds the quest both done and overdue, and being
        // done must win.
        Statistics.killedHeroesTotal += 60;
        Storage.SetQuestEndTime("T", 0, Start + 100); // done in a battle, where nobody was told
        Restart(seconds: 3 * Day);
        Assert.Equal((id, true), (Storage.GetActiveQuest("T", 0), Limited.GetQuestInfo(0).letTakeReward));

        int gold = Gold;
        Limited.ApplyQuestReward(0, null);
        Limited.ApplyQuestReward(0, null);
        Assert.Equal(gold + 15, Gold);
        Restart();
        Assert.Equal(gold + 15, Gold);
        // The wait for the next quest starts when the reward is paid. Counted from the old
        // deadline, which is days ago, it would already be over.
        Assert.Equal(Day, Limited.GetQuestInfo(0).timeToUpdate!.intValue);
    }

    [Fact]
    public void A_reminder_comes_when_the_board_is_full_again()
    {
        const int Renewal = 72_000;
        List<int> wanted = [];
        QuestsReadyNotification reminder = new(new("", "", "", ""), game.clock, [Linear, Limited, Daily]);
        reminder.OnNotificationEventRaised += request => wanted.Add(request.timeInterval);
        // A cancelled reminder is noted as 0, which can't be mistaken for the interval of a real
        // one.
        reminder.OnNotificationEventCancelled += _ => wanted.Add(0);
        DoEverything();
        // Forgets what was raised while the quests were being finished; only the payments below
        // matter.
        wanted.Clear();
        Daily.ApplyQuestReward(0, null);
        game.clock.Pass(1000);
        Daily.ApplyQuestReward(1, null);
        // The board is full when its last place is. The second payment comes 1000 seconds after
        // the first, so the reminder is set anew for a full Renewal from then, and not for the
        // 71,000 seconds that the first place still needs.
        Assert.Equal([Renewal, Renewal], wanted);
        game.clock.Pass(Renewal);
        Assert.Equal(0, wanted[^1]);
    }

    [Theory]
    [InlineData(100, false)] // still running, and for longer than any other would
    [InlineData(3 * Day + 100, true)] // over, and the next one isn't due yet
    [InlineData(4 * Day + 100, false)] // a new one
    public void A_deadline_passes_while_nobody_plays(int seconds, bool isWaiting)
    {
        // The second round replaces the quest by an id that no list has. The deadline must be
        // treated the same way, whether its quest still exists or not.
        foreach (bool isForgotten in (bool[])[false, true])
        {
            HangLimited("RARE_01");
            // Read after HangLimited, whose restart has given the quest a new deadline.
            int end = Storage.GetQuestEndTime("T", 0),
                now = game.clock.gameTime + seconds;
            if (isForgotten)
                Storage.SetActiveQuest("T", 0, "GONE"); // by an update
            Restart(seconds);
            // The wait lasts a day from the deadline, not from the restart: if the quest ended 100
            // seconds ago, 86,300 are left. While the deadline lies ahead, even a replacement for
            // the forgotten quest only gets the time that remained. Later than both, a new quest
            // has at least a day.
            Assert.Equal(isWaiting, Limited.GetQuestInfo(0).locked);
            if (isWaiting)
                Assert.Equal(end + Day - now, Limited.GetQuestInfo(0).timeToUpdate!.intValue);
            else if (now < end)
                Assert.Equal(end - now, Limited.GetQuestInfo(0).duration!.intValue);
            else
                Assert.True(Limited.GetQuestInfo(0).duration!.intValue >= Day);
        }
    }

    [Fact]
    public void An_exchanged_quest_leaves_nothing_to_the_next()
    {
        string first = Storage.GetActiveQuest("D", 0);
        // Leaves a reward and a deadline behind on purpose. If the exchange kept them, the next
        // quest would pay 999 gold or end after five seconds.
        Storage.SetQuestPendingReward("D", 0, "{'currency':{'gold':999}}");
        Storage.SetQuestEndTime("D", 0, Start + 5);
        Daily.RejectQuest(0);
        Assert.NotEqual(first, Storage.GetActiveQuest("D", 0));
        Assert.Equal(("", 0), (Storage.GetQuestPendingReward("D", 0), Storage.GetQuestEndTime("D", 0)));

        string second = Storage.GetActiveQuest("D", 1);
        // The first exchange also blocks this other place, since the time of the last exchange is
        // stored for the whole kind and not for each place.
        Daily.RejectQuest(1);
        Assert.Equal((second, false), (Storage.GetActiveQuest("D", 1), Daily.GetQuestInfo(1).letRenew));
        // The wait is 3600 seconds: after 3599 it still holds, and one more second ends it. Linear
        // quests can't be exchanged at all.
        game.clock.Pass(3599);
        Assert.False(Daily.GetQuestInfo(1).letRenew);
        game.clock.Pass(1);
        Assert.Equal((true, false), (Daily.GetQuestInfo(1).letRenew, Linear.GetQuestInfo(0).letRenew));
    }

    [Fact]
    public void A_quest_that_the_game_no_longer_has_leaves_no_reward_to_the_next()
    {
        Storage.SetActiveQuest("D", 0, "GONE");
        Storage.SetQuestPendingReward("D", 0, "{'currency':{'gold':999}}");
        // The start must find the unknown id, hang another quest at once and drop the old reward
        // with it, or the 999 gold would go to whoever finishes the new one.
        Restart(1);
        Assert.False(Daily.GetQuestInfo(0).locked);
        Assert.NotEqual("GONE", Storage.GetActiveQuest("D", 0));
        Assert.Equal("", Storage.GetQuestPendingReward("D", 0));
    }

    [Fact]
    public void What_is_done_can_be_exchanged_until_it_is_paid()
    {
        Storage.SetActiveQuest("D", 0, "DAY_06");
        Storage.SetActiveQuest("D", 1, "DAY_14");
        Restart();
        // Enough for both quests, so each of them is done but not paid yet.
        Statistics.killedHeroesTotal += 100;
        Statistics.fireElementsSpentTotal += 100;
        Assert.Equal((true, true), (Daily.GetQuestInfo(0).letTakeReward, Daily.GetQuestInfo(0).letRenew));
        Daily.ApplyQuestReward(1, null);
        // A paid place has nothing to exchange and stays empty. This failed attempt may not start
        // the hour's wait either, since the exchange of the other place below has to work.
        Daily.RejectQuest(1);
        Assert.Equal("", Storage.GetActiveQuest("D", 1));
        int gold = Gold;
        // Exchanging a finished quest gives its reward up: a new, unfinished one hangs there and
        // the gold is the same.
        Daily.RejectQuest(0);
        Assert.Equal((false, false, gold), (Daily.GetQuestInfo(0).locked, Daily.GetQuestInfo(0).letTakeReward, Gold));
    }

    [Fact]
    public void What_had_no_room_waits_and_is_not_multiplied_again()
    {
        // With the multiplier 3 the reward of 25 becomes 75. Multiplied once more on a later try
        // or after a restart it would be 225.
        Storage.rewardMultiplier = 3;
        Storage.SetActiveQuest("L", 0, "LONG_02");
        Restart();
        Statistics.grabProvincesTotal += 2;
        // With the store of wood over its limit the payment finds no room, so the quest must stay
        // done and its reward must wait, already multiplied, in the storage.
        FillStores("wood");
        Linear.ApplyQuestReward(0, null);
        Assert.Equal((true, 75), (Linear.GetQuestInfo(0).letTakeReward, Linear.GetQuestInfo(0).reward!.GetRewardAmountAt(0)));
        Restart();
        Assert.Equal((true, 75), (Linear.GetQuestInfo(0).letTakeReward, Linear.GetQuestInfo(0).reward!.GetRewardAmountAt(0)));
    }

    /// <summary>The first team is two humans and an elf, and half of all turns are the enemy's.</summary>
    [Fact]
    public void A_won_battle_counts_once_for_a_people_and_its_task_waits_for_the_player()
    {
        Storage.SetActiveQuest("D", 2, "DAY_24");
        Restart();
        bool isWon = false;
        // A battle may be lost, so up to 20 seeds are tried, with a day between them. Lost ones
        // may not count, so the progress is 1 however many were needed.
        for (int seed = 0; !isWon && seed < 20; seed++)
        {
            using WindowlessBattles battles = new(game);
            Assert.Equal(3, battles.attack.team.Count);
            isWon = battles.Fight(battles.attack.targets.First(), seed);
            if (!isWon)
                game.clock.Pass(Day);
        }
        Assert.True(isWon);
        // Two humans fought, yet the battle counts once for their people.
        Assert.Equal((1, 2), (Daily.GetQuestInfo(2).progress!.achievedValue, Daily.GetQuestInfo(2).progress!.goalValue));
        // The progress must come from stored data, because the restart throws away everything that
        // the managers had in memory.
        Restart();
        Assert.Equal(1, Daily.GetQuestInfo(2).progress!.achievedValue);
    }

    /// <summary>
    /// Each case names a file, a sound piece of its text, the nonsense put in its place, the quest
    /// to be blamed and the fault. A task or reward is JSON inside a JSON string, so the
    /// backslashes before its quotes belong to the text that is searched.
    /// </summary>
    [Theory]
    [InlineData("DailyQuests", "\"KILL_HEROES\"", "\"KILL_DRAGONS\"", "DAY_06", "Invalid task type KILL_DRAGONS.")]
    [InlineData("DailyQuests", """{\"amount\": 8}""", """{\"number\": 8}""", "DAY_06", "KILL_HEROES needs \"amount\".")]
    [InlineData("DailyQuests", """{\"currency\": {\"gold\": 5}}""", "{}", "DAY_06", "pays nothing.")]
    [InlineData(
        "DailyQuests",
        """\"race\": \"ELF\"}""",
        """\"race\": \"ORC\"}""",
        "DAY_23",
        "can't be done before the city's level 12, and comes at 4."
    )]
    [InlineData(
        "DailyQuests",
        """5}}", "duration": 0, "slotNo": "1"}""",
        """5}}", "duration": 0, "slotNo": "4"}""",
        "DAY_06",
        "\"4\" are no places between 1 and 3."
    )]
    [InlineData(
        "LimitedQuests",
        """DEFEAT_ARMIES", "taskJson": "{\"amount\": 1""",
        """DEFEAT_ARMIES", "taskJson": "{\"amount\": 5""",
        "DAY_11",
        "asks for more armies than come in time."
    )]
    [InlineData("LimitedQuests", "\"RARE_09\"", "\"RARE_99\"", "RARE_99", "never comes")]
    [InlineData(
        "LimitedQuestsGroups",
        "\"DAY_26\", \"minLevel\": 35",
        "\"DAY_26\", \"minLevel\": 5",
        "DAY_26",
        "can't be done before the city's level 15, and comes at 5."
    )]
    [InlineData(
        "LimitedQuestsGroups",
        "\"RARE_03\", \"minLevel\": 0",
        "\"RARE_03\", \"minLevel\": 9",
        "records",
        "leave some levels of the city without any quest."
    )]
    public void The_check_names_quests_that_make_no_sense(string file, string sound, string nonsense, string quest, string fault)
    {
        using FreshFolder root = new();
        file = $"Metagame/Quests/{file}.json";
        // Replaces the text wherever it occurs, so other quests may be at fault too. A piece that
        // is no longer in the file changes nothing, and the test then fails because the expected
        // fault is missing.
        ContentReport report = new(
            new ChangedContent(root.path, file, File.ReadAllText(ContentFolder.Find().PathOf(file)).Replace(sound, nonsense)).Folder
        );
        new QuestsCheck().Run(report);
        // Looks for the one expected fault among all that were reported, by file and by words, and
        // doesn't mind further ones.
        Assert.Contains(report.Faults, told => told.File == file && told.ToString().Contains($"{quest}: {fault}"));
    }

    /// <summary>
    /// All currencies in one text, so that a single comparison notices a change in any of them.
    /// </summary>
    private string Purse =>
        string.Join(
            ' ',
            game.Get<ICurrencyRepository>()
                .GetSupportedCurrencies()
                .Select(currency => $"{currency} {game.Get<ICurrencyRepository>().GetCurrencyAmount(currency)}")
        );
    /// <summary>
    /// Evaluated anew at each enumeration, so after a restart it gives the provinces of the new
    /// game.
    /// </summary>
    private IEnumerable<IProvince> Lands =>
        game.Get<IProvincesProvider>().availableProvincesIds.Select(id => game.Get<IProvincesProvider>().GetProvinceBy(id)!);
    private int Gold => game.Get<ICurrencyRepository>().GetCurrencyAmount("res2");

    /// <summary>
    /// Chapters count from 0. The restart makes the quests be chosen for the new chapter and
    /// replaces the game, so callers fetch their services afterwards.
    /// </summary>
    private void EnterLastChapter()
    {
        game.Get<IWarmodeStorage>().currentChapter = game.Get<IChaptersProvider>().chaptersTotal - 1;
        Restart();
    }

    /// <returns>What comes to a place when everything is exchanged.</returns>
    private HashSet<string> DrawDaily(int slot)
    {
        HashSet<string> seen = [];
        // With 300 draws a quest that can come is practically sure to be seen, and one that is
        // never seen is taken as ruled out. The time of the last exchange is cleared each round,
        // or only the first would work.
        for (int i = 0; i < 300; i++)
        {
            Storage.SetQuestRejectTime("D", 0);
            Daily.RejectQuest(slot);
            seen.Add(Storage.GetActiveQuest("D", slot));
        }
        return seen;
    }

    /// <summary>
    /// Puts a limited quest into the first place. The end time 0 makes the restart give it a
    /// deadline of its own instead of the one that its predecessor had.
    /// </summary>
    private string HangLimited(string id)
    {
        Storage.SetActiveQuest("T", 0, id);
        Storage.SetQuestEndTime("T", 0, 0);
        Restart();
        return id;
    }

    /// <summary>
    /// Ignoring the limits lets the amount go beyond what the store holds, so that no later reward
    /// in this currency fits.
    /// </summary>
    private void FillStores(string currency) =>
        game.Get<IRewardBuilder>().BuildFrom([$"{{'currency':{{'{currency}':1000000}}}}"]).Apply(null, ignoreLimits: true, null, null);

    /// <summary>
    /// The order matters: the frame ends so that changes are stored, the time is read while the
    /// clock's game still lives, and that game is closed before another opens the same folder.
    /// </summary>
    private void Restart(int seconds = 0)
    {
        game.EndFrame();
        int time = game.clock.gameTime + seconds;
        game.Dispose();
        game = new(folder.path, time);
    }

    /// <summary>
    /// Meets the demands of quests in one go, for the day. Counters are raised directly, by far
    /// more than a quest asks, while quests that look at the city, the heroes or the equipment need
    /// real changes. Without conquers the number of conquered provinces stays as it is.
    /// </summary>
    private void DoEverything(bool conquers = true)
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
        if (conquers)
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
        foreach (string currency in (string[])["silver", "wood"])
            s.AddCurrencySavedUpAmount(currency, Plenty);
        // Victories are counted one at a time for each people and kindred, so this stands for ten
        // won battles with every one of them.
        for (int i = 0; i < 10; i++)
        {
            foreach (string race in (string[])["HUMAN", "ORC", "ELF", "UNDEAD"])
                s.IncreaseBattlesWonWithHeroRace(race);
            foreach (string kindred in (string[])["CHAMPIONS", "WISE", "NOMADS", "FEAT", "DAMNED"])
                s.IncreaseBattlesWonWithHeroKindred(kindred);
        }
        game.Get<IUserInfoStorage>().cityName = "Larkenfold";
        game.Get<IHeroesUnlocker>().Unlock("WREN", 28);
        ICityBuildingStructure town = game.Get<ICityBuildingStructure>();
        // Raises each house by one level per call at most, so the buildings last for many days of
        // quests before all are complete.
        foreach (string house in town.buildingsNames)
            if (town.GetBuildingBy(house) is { } building && building.currentGradeLevel < building.maximumGradeLevel)
            {
                town.UpgradeBuildingLevel(house);
                town.InterruptBuildingUpgrade(house);
            }
        IInventoryRepository things = game.Get<IInventoryRepository>();
        // Three improvable things a day. The array fixes the choice before the loop changes levels
        // and quantities, on which the filter depends.
        foreach (
            string thing in things
                .availableInventories.Where(thing => things.GetInventory(thing) is { } found && found.currentLevel < found.levelsTotal)
                .Take(3)
                .ToArray()
        )
        {
            things.IncreaseInventoryQuantity(thing, 20);
            if (things.CanUpgradeInventory(thing))
                things.UpgradeInventory(thing);
        }
        // Spends all currencies, since full stores would take no reward.
        ICurrencyRepository wallet = game.Get<ICurrencyRepository>();
        game.Get<IResourcesStorageCapacityProvider>().SetLevel(wallet.GetSupportedCurrencies(), 6);
        foreach (string currency in wallet.GetSupportedCurrencies())
        {
            // Pays out exactly what is there, so each currency ends at zero; an empty one gets a
            // bill of zero.
            wallet.PayBill(UniversalBill.Of(wallet.GetCurrencyName(currency), wallet.GetCurrencyAmount(currency)));
        }
    }
}
