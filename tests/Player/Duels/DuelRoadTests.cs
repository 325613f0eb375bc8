using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Server.Towns;

namespace Viruzurive.Tests.Player.Duels;

/// <summary>Duels from the search to the glory, over the whole road to the server that lives in the game.</summary>
public sealed class DuelRoadTests : IDisposable
{
    private const int NewYearsDay = 1_767_225_600;

    private static readonly string[] team = ["WREN", "ALDOUS", "MOREL"];

    private readonly FreshFolder folder = new();
    private readonly WindowlessGame game;

    public DuelRoadTests()
    {
        game = new(folder.path, NewYearsDay + 18 * 3600);
        Grow(game, level: 15, gifts: 60);
    }

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void A_duel_brings_what_it_promised_and_is_remembered()
    {
        for (int i = 0; i < 3; i++)
            using (WindowlessDuels duels = new(game))
            {
                Heal();
                Assert.True(duels.Attack(team)!.isWon);
                duels.Sync();
            }
        WorldMemory memory = new(game.Get<IPvpWorldStorage>());
        Assert.Equal(game.Get<ICurrencyRepository>().GetCurrencyAmount("res3"), memory.attacks.Sum(duel => duel.points));
        Assert.Equal((3, 3, 0), (memory.attacks.Count, memory.counters.attacksWon, memory.results.Count));
        Assert.Equal(3, memory.attacks.DistinctBy(duel => duel.town).Count());
        Assert.True(game.Get<PvpModeStorage>() is { startTutorialCompleted: true, modeUnlocked: true, currentRank: < 40 });
    }

    private void Heal()
    {
        foreach (string id in team) game.Get<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER).HealHero(id);
    }

    /// <param name="gifts">What they have learnt beyond what they were born with: fighters that bots lead win by these.</param>
    internal static void Grow(WindowlessGame game, int level, int gifts)
    {
        foreach (string id in team)
        {
            IHero hero = game.Get<IHeroesRepository>().GetHeroBy(id)!;
            hero.currentLevel = level;
            hero.SetMight(hero.GetMight(false) + gifts / 2);
            hero.SetVitality(hero.GetVitality(false) + gifts / 2);
        }
        PvpModeStorage storage = game.Get<PvpModeStorage>();
        (storage.defendTeam, storage.attackTeam) = (string.Join(';', team), string.Join(';', team));
    }
}
