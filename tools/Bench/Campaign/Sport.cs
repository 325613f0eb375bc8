/*
 * Spends part of an evening on arena events. Play first collects prizes that are ready, then keeps
 * choosing an event and plays it with Draft when its mode is Colliseum, or with Climb otherwise,
 * collecting prizes again after each run. Both ways of playing charge the player for every wave,
 * and the minutes left decide whether another wave or another event is begun.
 */
using Viruzurive.Bench.Arena;
using Viruzurive.Common.Chance;
using Viruzurive.Core.Configs;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Arenas.Draft;
using Viruzurive.Metagame.Arenas.Hall;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Arenas.Draft;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Bench.Campaign;

/// <summary>Plays the arena: the free run of each event, wave after wave, until the player loses or has had enough for the day.</summary>
internal static class Sport
{
    private const double WaveMinutes = .7,
        HeroMinutes = .25,
        Choice = .2;
    private const int TeamSize = 3;

    /// <param name="enough">The player stops when only this many minutes of the evening are left.</param>
    public static void Play(Mayor player, double enough)
    {
        if (!Gifts.IsOpen(player, CityBuilderAction.Arena))
            return;
        // The providers are listed once, but Choose reads their closestEvent anew on each pass, so
        // a run that has just ended or an entrance that has been used counts at once.
        IArenaEventAccessProvider[] events = [.. player.game.Get<IArenaModeEventsRepository>().AllEvents];
        foreach (IArenaEventAccessProvider provider in events)
            TakePrizes(player, provider);
        // When no event is open with a begun run or a free entrance, MaxBy finds nothing and gives
        // null, which ends the loop.
        while (player.minutesLeft > enough && Choose(events) is { } next)
        {
            if (next.mode == ArenaMode.Colliseum)
                Draft(player, next, enough);
            else
                Climb(player, next, enough);
            TakePrizes(player, next);
        }
    }

    /// <summary>Chooses the next event; one in which the player has already begun a run comes first.</summary>
    private static IArenaEventAccessProvider? Choose(IArenaEventAccessProvider[] events) =>
        events
            .Where(provider =>
                provider.closestEvent is { isUnlocked: true, isAccessOpened: true } opening
                && (opening.isStarted || opening.hasFreeEntrance)
            )
            .MaxBy(provider => provider.closestEvent!.isStarted);

    private static void TakePrizes(Mayor player, IArenaEventAccessProvider provider)
    {
        // This is called for every event, also for those without prizes, so the check for a ready
        // reward must come before anything is noted, shown or charged.
        ArenaModeEndModel end = ArenaModeEndModel.Of(provider, player.game.services);
        if (!end.isRewardReady)
            return;
        player.diary.Note($"{provider.id} {end.achievedLevelNo - 1}");
        end.ShowRewards();
        player.game.EndFrame();
        player.Spend(Choice);
    }

    private static void Climb(Mayor player, IArenaEventAccessProvider provider, double enough)
    {
        WindowlessLadder run = new(player.game, provider.mode, provider.id);
        int size = provider.mode == ArenaMode.OneVsOne ? 1 : TeamSize;
        // The team is picked once and stays the same for the whole climb: the unlocked heroes of
        // the highest level, leaving out those that are skins of another hero. With fewer heroes
        // than size it is simply smaller.
        string[] team =
        [
            .. player
                .game.Get<IHeroesRepository>()
                .unlockedUserHeroes.Where(hero => hero.skinOfHero.Length == 0)
                .OrderByDescending(hero => hero.currentLevel)
                .Take(size)
                .Select(hero => hero.id),
        ];
        // The time is checked before a wave and charged after it, so the last wave may go below
        // the limit. With three heroes and 4 rounds a wave costs .7 + .25 * 3 * 4 = 3.7 minutes.
        for (bool isWon = true; isWon && !run.isOver && player.minutesLeft > enough; )
        {
            WindowlessBattle wave = run.Fight(team);
            isWon = wave.isWon;
            player.Spend(WaveMinutes + HeroMinutes * size * wave.rounds);
        }
    }

    private static void Draft(Mayor player, IArenaEventAccessProvider provider, double enough)
    {
        IColliseumEventConfig config = (IColliseumEventConfig)
            player.game.Get<IConfigsRepository>().GetConfig<IArenaModeConfig>(nameof(ArenaMode.Colliseum))!.GetEventConfigBy(provider.id)!;
        using WindowlessDraft draft = new(player.game, provider.id, player.game.chance.Get(0, int.MaxValue));
        DraftRun run = draft.run;
        // The offer is read again for every pick, and the picks come from the game's own chance,
        // so the same state of chance leads to the same choices.
        while (!run.isTeamComplete)
            run.AddPlayerHero(draft.heroes.offer.GetRandom(player.game.chance));
        while (true)
        {
            // Read before the fight, so that it speaks of the wave about to be fought even if the
            // fight moves the run on.
            bool isLast = run.isLastWave;
            WindowlessBattle wave = draft.Fight();
            player.Spend(WaveMinutes + HeroMinutes * TeamSize * wave.rounds);
            if (!wave.isWon || isLast)
                return;
            // The passive is chosen before the time is checked, so a won wave gets its passive
            // even when the evening ends here. Only a player who goes on begins the next wave.
            run.AddPassive(DraftVisit.ChoosePassive(config, draft.passives.offer, run.userHeroesIds));
            if (player.minutesLeft <= enough)
                return;
            run.Begin();
        }
    }
}
