using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Heroes;
using Viruzurive.Tests.Player.Duels;

namespace Viruzurive.Tests.Metagame.Duels;

/// <summary>
/// A duel that is interrupted again and again by the game's end must go exactly like an uninterrupted one, and teach the heroes as much.
/// </summary>
public sealed class InterruptedDuelTests
{
    private const int Now = 1_767_290_400,
        Week = 7 * 24 * 60 * 60,
        Kills = 60;

    private static readonly string[] team = ["WREN", "ALDOUS", "MOREL"];

    /// <summary>Each duel is fought in another week, and so under another special rule.</summary>
    [Fact]
    public void A_duel_in_pieces_is_the_same_duel() => BrokenGame.Compare(Kills, Fight);

    /// <returns>Each hero's experience, as stored and as shown at the end.</returns>
    private static string Fight(int seed, bool isKilled, List<string> moments)
    {
        using FreshFolder folder = new();
        using BrokenGame player = new(() => new(folder.path, Now + seed * Week), seed, isKilled, moments);
        DuelRoadTests.Grow(player.game, level: 7, gifts: 20); // some fall
        player.game.EndFrame();
        player.Reopen(); // levels bring their experience with the next start
        IBattleConfig? duel = null;
        player.game.choices.fights = begun =>
        {
            duel = begun;
            return new(false, 0);
        };
        using (WindowlessDuels duels = new(player.game))
            duels.Attack(team);
        player.game.choices.fights = null;
        player.Fight(duel!, new(seed), _ => new Recovery(player));
        return string.Join(
            ", ",
            team.Select(id => $"{id} {player.game.Get<IHeroesRepository>().GetHeroBy(id)!.experience} {player.ended!.GetExperience(id)}")
        );
    }

    private sealed class Recovery(BrokenGame player) : ILoadingOperation
    {
        event Action? ILoadingOperation.OnFailed
        {
            add { }
            remove { }
        }

        public IEnumerator Perform()
        {
            using WindowlessDuels duels = new(player.game);
            duels.GoOn();
            yield break;
        }
    }
}
