/*
 * Fights duels for as long as the evening has time and three heroes are ready. Conquest picks the
 * attackers and the guards, WindowlessDuels carries out the attack, and each duel is paid for in
 * minutes of the player's evening. After the first duel of a call the gate gets its guards and
 * improvements. The result goes into the diary as a single note.
 */
using Viruzurive.Core.Configs;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.City;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Teams;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Bench.Campaign;

/// <summary>Duels: the player attacks other towns with heroes who are well, and leaves others to guard his gate.</summary>
internal static class Calls
{
    private const double RoadMinutes = .8;
    private const int Plenty = 2;

    /// <param name="enough">The player stops when only this many minutes of the evening are left.</param>
    public static void Pay(Mayor player, double enough)
    {
        WindowlessGame game = player.game;
        if (
            game.Get<ICityLevelProvider>().currentCityLevel
            < game.Get<IConfigsRepository>().GetConfig<IPvpModeGeneralConfig>("")!.pvpModeUnlockCityLevel
        )
            return;
        Conquest conquest = new(player);
        PvpModeStorage storage = game.Get<PvpModeStorage>();
        int won = 0,
            fought = 0;
        while (player.minutesLeft > enough && conquest.FindReady() is { Length: 3 } team)
        {
            using WindowlessDuels duels = new(game);
            // The first attack needs a sync before it; later ones follow the sync at the end of
            // the duel before.
            if (fought == 0)
                duels.Sync();
            // Without a duel no time is spent, so going on would repeat the same attempt.
            if (duels.Attack(team) is not { } duel)
                break;
            duels.Sync();
            fought++;
            if (duel.isWon)
                won++;
            if (fought == 1)
            {
                new PvpDefendTeamParticipantsStorage(game.Get<IHeroesRepository>(), storage).SetHeroes(conquest.FindGuards());
                // An improvement is bought only if twice its price is left beyond the savings for
                // houses: one for 100 needs 200 to spare.
                duels.ImproveGate(price => Building.Spare(game, price.currency) >= Plenty * price.amount);
            }
            // Paid after the duel, so the last one may go beyond the limit.
            player.Spend(RoadMinutes + Conquest.RoundMinutes * duel.rounds);
            // Levels are taken before the next team is chosen.
            Heroes.TakeLevels(player);
        }
        if (fought > 0)
            player.diary.Note($"{won} of {fought} duels, place {storage.currentRank}");
    }
}
