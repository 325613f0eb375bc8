/*
 * Plays duels in a windowless game against the server inside it, and checks fights, rewards and
 * recovery from bad answers. Enter opens the duels for one step and then gathers the remembered
 * attacks, and AssertAllIsCounted compares these with the glory paid out. Meet writes the next
 * opponent into the server's answer. Begin and Strike let a test take a duel out of the bots'
 * hands and report a fallen enemy itself.
 */
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Battle.Simulation;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Online;
using Viruzurive.Player.Pass;
using Viruzurive.Player.Warmode;
using Viruzurive.Server;
using Viruzurive.Server.Towns;

namespace Viruzurive.Tests.Player.Duels;

/// <summary>Duels from the search to the glory, over the whole road to the server that lives in the game.</summary>
public sealed class DuelRoadTests : IDisposable
{
    private const int NewYearsDay = 1_767_225_600;

    private static readonly string[] team = ["WREN", "ALDOUS", "MOREL"];

    private readonly FreshFolder folder = new();
    private readonly WindowlessGame game;
    private readonly WorldMemory memory;
    /// <summary>
    /// Gathered after every step. As a set, it holds a duel that is still remembered at the next
    /// step only once.
    /// </summary>
    private readonly HashSet<PastDuel> fought = [];

    public DuelRoadTests()
    {
        game = new(folder.path, NewYearsDay + 18 * 3600);
        memory = new(game.Get<IPvpWorldStorage>());
        // Sixty gifts are 30 might and 30 vitality for each hero, which makes the wins in the
        // first test certain enough to be asserted.
        Grow(game, level: 15, gifts: 60);
    }

    public void Dispose()
    {
        // The game keeps its data in the folder, so it must be closed before the folder goes.
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void A_duel_brings_what_it_promised_and_is_remembered()
    {
        for (int i = 0; i < 3; i++)
        {
            // Wounds last beyond a battle, so the team is healed before each duel.
            Heal();
            Enter(duels =>
            {
                Assert.True(duels.Attack(team)!.isWon);
                duels.Sync();
            });
        }
        AssertAllIsCounted();
        Assert.Equal((3, 3), (memory.attacks.Count, memory.counters.attacksWon));
        // Three duels must have led to three different towns.
        Assert.Equal(3, memory.attacks.DistinctBy(duel => duel.town).Count());
        Assert.True(game.Get<PvpModeStorage>() is { startTutorialCompleted: true, modeUnlocked: true, currentRank: < 40 });
    }

    [Theory]
    [InlineData("pvp_async_start_battle")]
    [InlineData("pvp_async_continue_battle")]
    [InlineData("pvp_async_finish_battle")]
    [InlineData("pvp_async_finish_interrupted_battles")]
    [InlineData("pvp_async_get_earliest_battle_result")]
    [InlineData("pvp_async_archive_battle_result")]
    [InlineData("pvp_async_check_battle_may_be_recovered")]
    [InlineData("pvp_async_recover_battle")]
    public void Whatever_a_server_does_the_player_gets_out_of_it_and_a_second_try_works(string call)
    {
        LocalGameServer server = game.Get<LocalGameServer>();
        // The working call is fetched before the first fault takes its place, since afterwards the
        // server would find the faulty one.
        ServerCall sound = server.Find(call);
        foreach (string fault in (string[])["refuses", "", "<html>", "null", "{}", """{"status":0,"bid":7}""", "silent"])
        {
            server.Add(new FaultyCall(call, fault));
            // The first visit leaves its battle unfinished, so that the second has something to
            // recover while the fault lasts. What these visits bring isn't checked; they only must
            // not throw or hang.
            Visit(leaves: true);
            Visit(leaves: false);
            server.Add(new FaultyCall(call, sound));
            Heal();
            // With the working call back, a battle must come about at the first try, and nothing
            // from the faulty visits may be left unpaid or paid twice.
            Assert.NotNull(Visit(leaves: false));
            AssertAllIsCounted();
        }

        WindowlessBattle? Visit(bool leaves)
        {
            // The same steps as after the game's start, and then as after every battle.
            Enter(duels => duels.GoOn());
            Enter(duels => duels.Sync());
            // One battle is to be left. The number goes back to 0 afterwards, because a fault may
            // have kept the battle from beginning, and the next visit would then leave its own.
            game.choices.battlesToLeave = leaves ? 1 : 0;
            WindowlessBattle? battle = null;
            Enter(duels => battle = duels.Attack(team));
            game.choices.battlesToLeave = 0;
            // Whoever leaves doesn't sync either, so the open battle waits for the next visit.
            if (!leaves)
                Enter(duels => duels.Sync());
            return battle;
        }
    }

    /// <summary>
    /// The expected texts list health, might, luck, regeneration, intelligence, dexterity and armour. A point of vitality is worth 5
    /// health, everybody has 10 more, and soup gives 8. Borrak has 1 armour of his own.
    /// </summary>
    [Theory]
    [InlineData(
        """{"id":"WREN","level":12,"vitality":30,"might":11,"luck":9,"regeneration":3,"intelligence":5,"dexterity":4}""",
        "WREN:PVP 168 11 9 3 5 4 0"
    )]
    [InlineData(
        """
            {"id":"MOREL","level":20,"vitality":20,"might":8,"luck":5,"regeneration":2,"intelligence":3,"dexterity":6,
             "inventories":"[{\"id\":\"FISHING_CROWN\",\"level\":2},{\"id\":\"ARMOUR_THAT_FITS\",\"level\":3,\"slot\":1},{\"id\":\"SOLD_YEARS_AGO\",\"level\":3,\"slot\":2}]"}
            """,
        "MOREL:PVP 163 12 11 2 3 6 0"
    )]
    [InlineData(
        """{"id":"GONE_FISHING","level":30},{"id":"BORRAK","level":3,"might":4,"vitality":12,"inventories":"[{\"id\":\"BAKING_TRAYS\",\"level\":3,\"slot\":1}]"}""",
        "BORRAK:PVP 78 4 0 0 0 0 4"
    )]
    public void An_enemy_is_as_strong_as_his_record_says(string heroes, string expected)
    {
        // Wren's health is 30 * 5 + 10 + 8 = 168. Morel would have 118 without his things, which
        // add 45 health, 4 might and 6 luck; the unknown SOLD_YEARS_AGO must not get in the way.
        // Borrak's trays add 3 to his own armour. GONE_FISHING is no known hero and is left out of
        // the enemy's team.
        List<string> seen = [];
        // The listener must be there before Attack, and it reads the units as the battle begins,
        // before any blow changes them.
        game.battles.OnBegun += match =>
            seen.AddRange(
                match.team2.units.Select(unit =>
                    $"{unit.name} {unit.maxhp} {unit.might} {unit.luck} {unit.regeneration} {unit.intelligence} {unit.dexterity} {unit.inputDamageBonus}"
                )
            );
        Meet(heroes);
        Enter(duels => duels.Attack(team));
        Assert.Equal([expected], seen);
    }

    [Fact]
    public void In_the_hours_in_which_heroes_learn_twice_as_much_they_do_in_duels_too()
    {
        int usual = Learn(isDouble: false);
        // Without this check, a duel that teaches nothing would pass too, as twice 0 is 0.
        Assert.True(usual > 0);
        Assert.Equal(2 * usual, Learn(isDouble: true));

        int Learn(bool isDouble)
        {
            // The mode is set before the duel begins, and each of the two duels has a battle id of
            // its own.
            game.Get<IX2ExpAnnouncementTimeProvider>().SetMode(isDouble);
            IBattleConfig duel = Begin($"double {isDouble}");
            Strike(duel, static match => match.team1.units.Find(unit => unit.name == team[0]));
            return duel.battleInjection.GetExperience(team[0]);
        }
    }

    /// <summary>Poison and fire have no killer, and the spell book is nobody's hero.</summary>
    [Fact]
    public void Only_whom_a_hero_strikes_down_counts_for_the_guild()
    {
        IBattlePassVictimsCounter counter = game.Get<IBattlePassVictimsCounter>();
        IBattleConfig duel = Begin("guild");
        Strike(duel, static _ => null);
        Strike(duel, static match =>
        {
            // The book's unit must be created before it can be named as the killer.
            match.team1.CreateSpellBookUnit();
            return match.team1.spellBook;
        });
        Assert.Equal(0, counter.victimsTotal);
        Strike(duel, static match => match.team1.units.Find(unit => unit.name == team[0]));
        Assert.Equal(1, counter.victimsTotal);
    }

    /// <summary>Begins a duel that the test fights itself.</summary>
    private IBattleConfig Begin(string battleId)
    {
        Meet("""{"id":"BORRAK","level":20}""", battleId);
        IBattleConfig duel = null!;
        // Takes the place of the bots' fight: it keeps the config and answers at once. The
        // variable is filled only while Attack runs, so it is null until then.
        game.choices.fights = begun =>
        {
            duel = begun;
            return new(false, 0);
        };
        Enter(duels => duels.Attack(team));
        // The injection gets the game's services here, before Strike reports a death to it.
        duel.battleInjection.Initialize(game.services);
        return duel;
    }

    /// <summary>Has the first enemy fall.</summary>
    private static void Strike(IBattleConfig duel, Func<Match, Unit?> killer)
    {
        // Units exist only once a battle has begun, so the killer is passed as a function that
        // picks him from the match. The death is reported straight to the injection, and nobody
        // has to fight.
        BotBattle battle = BotBattles.Begin(duel.ToLevel(), seed: 1, duel.battleInjection);
        duel.battleInjection.HeroKilled(killer(battle.match), battle.match.team2.units[0]);
        battle.Release();
    }

    /// <param name="heroes">The heroes of the next opponent.</param>
    private void Meet(string heroes, string battleId = "x") =>
        game.Get<LocalGameServer>()
            .Add(
                new FaultyCall(
                    "pvp_async_start_battle",
                    ServerText.Write(
                        new PvpOpponentsSearchResponseParser.OpponentRecord(
                            0,
                            battleId,
                            """{"id":"SOUP","level":1}""",
                            "",
                            1,
                            0,
                            $"[{heroes}]"
                        )
                    )
                )
            );

    private void Enter(Action<WindowlessDuels> act)
    {
        using WindowlessDuels duels = new(game);
        // Every step gets duels of its own, so whatever must last from one step to the next has to
        // be in the game or on the server.
        act(duels);
        fought.UnionWith(memory.attacks);
    }

    /// <summary>Checks that the player has been paid for each of his duels exactly once.</summary>
    private void AssertAllIsCounted()
    {
        // No result may wait, no battle be open and none be unconfirmed; otherwise the sum below
        // could be right only for now.
        Assert.Equal((0, null, ""), (memory.results.Count, memory.open, game.Get<PvpModeStorage>().unconfirmedBattleId));
        // A duel paid twice or not at all would make the glory differ from the sum of the points.
        Assert.Equal(fought.Sum(duel => duel.points), game.Get<ICurrencyRepository>().GetCurrencyAmount("res3"));
    }

    private void Heal()
    {
        foreach (string id in team)
            game.Get<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER).HealHero(id);
    }

    /// <param name="gifts">How many gifts the heroes get, half of them might and half vitality. Bots' battles are won by these.</param>
    internal static void Grow(WindowlessGame game, int level, int gifts)
    {
        foreach (string id in team)
        {
            IHero hero = game.Get<IHeroesRepository>().GetHeroBy(id)!;
            hero.currentLevel = level;
            // Half the gifts go to each name. The division drops a remainder, so 61 gifts give the
            // same as 60.
            foreach (string name in (string[])["MIGHT", "VITALITY"])
                for (int i = 0; i < gifts / 2; i++)
                    HeroGift.Find(name)!.GiveTo(hero);
        }
        // Both teams are stored as one text with semicolons, such as "WREN;ALDOUS;MOREL".
        PvpModeStorage storage = game.Get<PvpModeStorage>();
        (storage.defendTeam, storage.attackTeam) = (string.Join(';', team), string.Join(';', team));
    }
}
