/*
 * Tests the tasks by which players earn coats for their heroes, from single events up to a
 * restart. Count and Create take tasks straight from the factory and feed them events by hand,
 * while the lighthouse coat goes through the game's own controller, model and repositories. One
 * windowless game per test supplies the clock, storages and dialogs, and its folder outlives it,
 * so that Restart can open a second game over what the first has saved.
 */
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Skins;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.City;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Heroes;
using Viruzurive.Player.Duels.History;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Equipment.Skins;
using Viruzurive.PlayerView.Equipment.Skins.Tasks;
using Viruzurive.Tests.Battle;

namespace Viruzurive.Tests.PlayerView.Equipment;

public sealed class SkinTaskTests : IDisposable
{
    /// <summary>
    /// In seconds, so that the game begins exactly at midnight UTC; 20,000 × 86,400 = 1,728,000,000
    /// still fits an int.
    /// </summary>
    private const int Day = 86400,
        Midnight = 20_000 * Day;

    private readonly FreshFolder folder = new();
    private readonly WindowlessGame game;

    public SkinTaskTests() => game = new(folder.path, Midnight);

    public void Dispose()
    {
        // The game goes before the folder it keeps its files in. After Restart this is the second
        // Dispose of the same game, which it has to bear.
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Each_kind_counts_what_it_says()
    {
        using SmallBattle team = new(
            "AB.xy",
            heroes: new()
            {
                ['x'] = SmallBattle.Fighter with { raceName = "ORC", kindredName = "FEAT" },
                ['A'] = SmallBattle.Fighter with { raceName = "ELF" },
            }
        );
        // A BattleEndEvent is given no battle type, so a task has to remember which kind of battle
        // started last.
        IHeroSkinEvent attack = new BattleStartEvent(team.match, BattleType.PvpAttack),
            defence = new BattleStartEvent(team.match, BattleType.PvpDefence),
            tower = new BattleStartEvent(team.match, BattleType.Tower),
            win = new BattleEndEvent(true, 2),
            quickWin = new BattleEndEvent(true, 0),
            loss = new BattleEndEvent(false, 2),
            xByA = new UnitDeadEvent(team['x'], team['A']),
            yByA = new UnitDeadEvent(team['y'], team['A']),
            yByB = new UnitDeadEvent(team['y'], team['B']),
            ownByX = new UnitDeadEvent(team['B'], team['x']);
        team['x'].hp = team['y'].hp = 0;
        IHeroSkinEvent all = new MultiDamageEvent(team['A'], [team['x'], team['y']]),
            one = new MultiDamageEvent(team['A'], [team['x']]);
        WinPvpDefenceEvent repelled = new(["WREN"], [new Defence(true, 10), new Defence(false, 20), new Defence(true, 30)]);
        List<string> wrong = [];

        Count("PlayPvp", new(), 2, attack, loss, defence, win, tower, win);
        // The first win has no start before it, the attack is lost and the tower is no duel, so
        // only the won defence counts.
        Count("WinPvp", new(), 1, win, attack, loss, defence, win, tower, win);
        Count("WinPvpFirstRound", new(), 1, attack, win, attack, quickWin);
        Count("WinOrLosePvpWithHero", new() { param_hero = "A" }, 1, defence, loss);
        Count("WinOrLosePvpWithHero", new() { param_hero = "ENEMY_X" }, 0, defence, loss);
        Count("WinPvpAttackWithHero", new() { param_hero = "A" }, 1, defence, win, attack, loss, attack, win);
        Count("WinPvpWithIncompletTeam", new(), 1, attack, win);
        Count("WinPvpWithOneHero", new(), 0, attack, win);
        Count("WinPvpWithHeroRaceOrKindred", new() { param_race = "ELF" }, 1, attack, win);
        Count("WinPvpWithHeroRaceOrKindred", new() { param_kindred = "FEAT" }, 0, attack, win);
        Count("WinPvpWithHeroRaceOrKindred", new(), 1, attack, win);
        // The first kill comes before the battle starts and counts nothing; the next one is the
        // ORC x; y is not given that race, and B falls on the player's own side.
        Count("KillPvpHeroRaceOrKindred", new() { param_race = "ORC" }, 1, xByA, attack, xByA, yByA, ownByX);
        // Three battles: A fells both enemies and wins, then A and B share them, then a win comes
        // without kills. Only the first counts, and its kills mustn't be carried into the next
        // battle.
        Count("PvpKillAllWithOneHero", new(), 1, attack, xByA, yByA, ownByX, win, attack, xByA, yByB, win, attack, win);
        Count("PvpKillAllWithOneSpellCast", new(), 1, attack, one, all, win);
        // The event tells of three defences, two of them won. Coming twice it gives 2 here, not 4,
        // while the task that asks for a hero gets 2 from a single one.
        Count("WinPvpDefence", new(), 2, repelled, repelled);
        Count("WinPvpDefenceWithHero", new() { param_hero = "WREN" }, 2, repelled);
        Count("WinPvpDefenceWithHero", new() { param_hero = "GRUSHA" }, 0, repelled);
        Count("UnlockDefenceBuffs", new(), 1, new UnlockDefenceBuffEvent(), new UpgradeDefenceBuffEvent());
        Count("UpgradeDefenceBuffsXTimes", new(), 1, new UnlockDefenceBuffEvent(), new UpgradeDefenceBuffEvent());
        Count("GainPvpRank", new() { custom = "5" }, 1, new GainPvpRankEvent(6), new GainPvpRankEvent(3));
        // Waves in events are counted from zero: tower wave 4 is the fifth one asked for, with the
        // spaces round the number ignored, and its second coming adds nothing.
        Count(
            "UnlockWave",
            new() { wave_type = "tower", custom = " 5 " },
            1,
            new UnlockWaveEvent("tower", 3),
            new UnlockWaveEvent("survival", 9),
            new UnlockWaveEvent("tower", 4),
            new UnlockWaveEvent("tower", 4)
        );
        Count("BuyShopPack", new() { custom = "BIG" }, 1, new BuyShopPackEvent("SMALL"), new BuyShopPackEvent("BIG"));
        Count("Free", new(), 1, new FreeHeroEvent("WREN_ON_LEAVE"), new FreeHeroEvent("ANKHAR_IN_WOOL"));
        Count("PayGold", new() { gold = 100 }, 1, new PayGoldHeroEvent("WREN_ON_LEAVE", 99), new PayGoldHeroEvent("WREN_ON_LEAVE", 100));
        Count("ViewAds", new(), 1, new ViewAdsEvent());
        Count("ServerUnlock", new(), 1, new ServerUnlockEvent("wren_on_leave"), new ServerUnlockEvent("other"));
        // A BuildBuildingEvent names only the house, so the grade comes from the storage and has
        // to be set first: 2 is enough for Tavern_2 but not for Tavern_3.
        game.Get<ICityBuildingsStateStorage>().SetGradeFor("Tavern", 2);
        Count("BuildBuilding", new() { custom = "Tavern _ 2" }, 1, new BuildBuildingEvent("Tavern"), new BuildBuildingEvent("Store"));
        Count("BuildBuilding", new() { custom = "Tavern_3" }, 0, new BuildBuildingEvent("Tavern"));
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));

        // Misses are gathered rather than asserted at once, so one run shows all kinds that count
        // wrongly. The saved state is loaded into a second, fresh task, whose count must agree.
        void Count(string kind, Asked asked, int expected, params IHeroSkinEvent[] events)
        {
            IHeroSkinTask task = Create(kind, asked);
            foreach (IHeroSkinEvent happened in events)
                task.OnEvent(happened);
            IHeroSkinTask loaded = Create(kind, asked);
            loaded.Load(task.Save());
            if ((task.curentCount, loaded.curentCount) != (expected, expected))
                wrong.Add($"{kind} {asked}: {task.curentCount}, after a restart {loaded.curentCount}, not {expected}");
        }
    }

    [Fact]
    public void Days_in_a_row_end_at_the_players_midnight()
    {
        game.Get<ISystemInfoStorage>().timezoneOffset = 7200;
        using SmallBattle battle = new("A.x");
        BattleStartEvent start = new(battle.match, BattleType.PvpAttack);
        IHeroSkinTask task = Create("PlayPvpXDays", new() { custom = "3" });
        game.clock.Pass(Day - 7200 - 60); // a minute to midnight
        List<string> told = [];
        // With two hours' offset the calls fall at 23:59, 00:01 and 01:01 of the player's time: a
        // new day lengthens the row, a second duel on the same day doesn't. Two days later one day
        // was missed, so the row starts again at 1, and the third day running completes the count.
        foreach (int later in (int[])[0, 120, 3600, 2 * Day, Day, Day])
        {
            game.clock.Pass(later);
            task.OnEvent(start);
            told.Add($"{task.Save().ReadInt("d")} {task.curentCount}");
        }
        Assert.Equal(["1 0", "2 0", "2 0", "1 0", "2 0", "3 1"], told);
    }

    [Fact]
    public void A_coat_is_earned_taken_worn_and_kept()
    {
        IHeroSkinModel coats = game.Get<IHeroSkinModel>();
        IHeroesRepository heroes = game.Get<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY);
        IHeroSkinTask lighthouse = coats.FindTaskById("FATHOM_THE_LIGHTHOUSE")!;
        game.Get<IHeroSkinController>().OnEvent(new UnlockWaveEvent("tower", 18));
        Assert.False(lighthouse.isCompleted);
        game.Get<IHeroSkinController>().OnEvent(new UnlockWaveEvent("tower", 19));
        Assert.True(lighthouse.isCompleted);
        coats.ProvideReward(lighthouse);
        heroes.SetActiveSkin("FATHOM", lighthouse.reward);
        game.EndFrame();
        using WindowlessGame again = Restart();
        // A coat that has been taken has no task any more, and this must survive the restart.
        Assert.Null(again.Get<IHeroSkinModel>().FindTaskById(lighthouse.reward));
        IHero worn = again.Get<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY).GetActiveSkin("FATHOM")!;
        Assert.Equal(
            ("FATHOM_THE_LIGHTHOUSE", "fathom_the_lighthouse", "FATHOM", true),
            (worn.id, worn.character, worn.skinOfHero, worn.unlocked)
        );
        // Written straight into the storage, past the repository: an id that no hero has leads
        // back to the hero without a coat.
        again.Get<IHeroesStorage>().SetActiveSkin("FATHOM", "LOST_IN_AN_UPDATE");
        Assert.Equal("FATHOM", again.Get<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY).GetActiveSkin("FATHOM")!.id);
    }

    [Fact]
    public void Skins_can_wait_for_the_first_duel()
    {
        IPvpModeStorage duels = game.Get<IPvpModeStorage>();
        StartPvpModeHeroSkinsUnlockCondition condition = new(duels, game.dialogs);
        List<bool> answers = [];
        condition.Check(answers.Add);
        duels.startTutorialCompleted = true;
        condition.Check(answers.Add);
        Assert.Equal([false, true], answers);
        // Just the refusal is told; the second check, after the tutorial, answers without a
        // message.
        Assert.Equal(["skins/ID_SKINS_UNLOCK_CONDITION"], game.dialogs.messages);
    }

    /// <summary>
    /// Nothing but the folder passes from the first game to the second. Don't use the field
    /// afterwards: it still points to the disposed game.
    /// </summary>
    private WindowlessGame Restart()
    {
        game.Dispose();
        return new(folder.path, Midnight);
    }

    /// <summary>
    /// Whatever kind is made, its coat is WREN_ON_LEAVE, which is why the events about freeing,
    /// paying and unlocking name that id.
    /// </summary>
    private IHeroSkinTask Create(string kind, Asked asked) =>
        new HeroSkinTaskFactory(game.clock).CreateTask(
            kind,
            new(
                "WREN_ON_LEAVE",
                "",
                kind,
                number: 9,
                param_hero: asked.param_hero,
                param_race: asked.param_race,
                param_kindred: asked.param_kindred,
                wave_type: asked.wave_type,
                custom: asked.custom,
                gold: asked.gold
            ),
            game.services
        );

    private sealed record Asked
    {
        public string param_hero { get; init; } = "";
        public string param_race { get; init; } = "";
        public string param_kindred { get; init; } = "";
        public string wave_type { get; init; } = "";
        public string custom { get; init; } = "";
        public int gold { get; init; }
    }

    private sealed record Defence(bool battleWon, int battleTime) : IPvpHistoryResponseRecord
    {
        public string opponentCityName => "";
        public int opponentRank => 1;
        public int gloryPointsReward => 0;
        public IReadOnlyList<IPvpOpponentHeroData> opponentHeroes => [];
        public IPvpDefendersBonusData? opponentDefendersBonus => null;
    }
}
