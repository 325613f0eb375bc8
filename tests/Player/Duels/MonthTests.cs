using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Heroes.Health;

namespace Viruzurive.Tests.Player.Duels;

/// <summary>
/// Thirty days with five attacks each, through all layers down to the server. Better players must come further, but nobody may reach the
/// top too soon.
/// </summary>
public sealed class MonthTests
{
    private const int NewYearsEvening = 1_767_290_400,
        Days = 30,
        VisitsADay = 5,
        Level = 28;

    private static readonly string[] team = ["WREN", "ALDOUS", "MOREL"];

    /// <summary>Players who win two of three attacks, four of five, and nearly all.</summary>
    [Theory]
    [InlineData(60, 15, 19)]
    [InlineData(80, 9, 13)]
    [InlineData(120, 5, 9)]
    public void A_month_leads_as_far_as_one_is_good(int gifts, int best, int worst)
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, NewYearsEvening);
        DuelRoadTests.Grow(game, Level, gifts);
        PvpModeStorage storage = game.Get<PvpModeStorage>();
        for (int day = 0; day < Days; day++)
        {
            for (int visit = 0; visit < VisitsADay; visit++)
            {
                foreach (string id in team)
                    game.Get<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER).HealHero(id);
                using WindowlessDuels duels = new(game);
                duels.Sync();
                duels.Attack(team);
            }
            storage.readyForDefence = true;
            game.clock.Pass(86_400);
            game.EndFrame();
        }
        Assert.InRange(storage.currentRank, best, worst);
    }
}
