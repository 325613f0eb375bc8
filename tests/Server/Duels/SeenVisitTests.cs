/*
 * Fights one duel twice on the same map with the same seed, first without a scene through
 * BotBattles and then in a BattleStage, and compares how both end. The stage gets its fighters
 * through Seen, which takes them from a duel built anew by CreateVisit. Describe turns each final
 * match into text, so a failure shows which round or unit differs.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Battle.Simulation;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Numbers;
using Viruzurive.Server.Duels;
using Viruzurive.Server.Towns;
using Viruzurive.Tests.BattleScene;

namespace Viruzurive.Tests.Server.Duels;

/// <summary>A duel that the server fights unseen must end exactly as it would on the player's screen.</summary>
public sealed class SeenVisitTests
{
    private const string Map = "post_field";

    [Theory]
    [InlineData(3)]
    [InlineData(4)]
    public void A_visit_ends_on_the_screen_as_it_did_without_one(int seed)
    {
        Duel visit = CreateVisit();
        BotBattle unseen = visit.Begin(Map, seed);
        BotBattles.Play(unseen);
        // The text is taken before Release, while the match is still in use.
        string end = Describe(unseen.match);
        unseen.Release();
        // This static is cleared so that the stage doesn't start with what the unseen battle has
        // left in it.
        GameService.Get = null;

        using BattleStage battle = new(visit.SetUp(Map), new Seen(CreateVisit()), seed: seed);
        battle.RunUntil(() => battle.Scene.context.winner is not null, mostSeconds: 10_000);
        Assert.Equal(end, Describe(battle.Scene.match));
    }

    /// <summary>
    /// The game is closed on return, so the teams are turned into finished arrays of Duelist first
    /// and nothing is read from it later.
    /// </summary>
    private static Duel CreateVisit()
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, 1_767_290_400);
        IConfigsRepository configs = game.Get<IConfigsRepository>();
        Rivals rivals = new(game.Get<IHeroesRepository>(), configs.GetConfig<IHeroesConfig>("")!, game.Get<IInventoryRepository>());
        return new(
            Team(["MOREL", "BORRAK", "SIGRUN"], 1),
            Team(["WREN", "CORVIN", "MOREL"], 2),
            GateBonus.Find(configs.GetConfig<IDefendersBonusesConfig>("")!, "SOUP", 2),
            null,
            12
        );

        Duelist[] Team(string[] ids, int town) => [.. rivals.MakeTeam(ids, 20, town).Select(rival => rival.ToDuelist())];
    }

    /// <summary>
    /// Units are listed in the order of their teams, so a different order counts as a different end
    /// too.
    /// </summary>
    private static string Describe(Match match) =>
        $"round {match.team1.round}/{match.team2.round}: {string.Join(", ", match.team1.units.Concat(match.team2.units).Select(unit => $"{unit} {unit.pos}"))}";

    /// <summary>
    /// Passes on just the choice of participants and the registering of units; the rest stays as in
    /// BotsOnly.
    /// </summary>
    private sealed class Seen(IBattleInjection visit) : BotsOnly
    {
        public override IBattleParticipant? GetParticipantBy(string heroId) => visit.GetParticipantBy(heroId);

        public override void RegisterBattleUnit(Unit unit) => visit.RegisterBattleUnit(unit);
    }
}
