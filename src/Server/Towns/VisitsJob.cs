using Viruzurive.Battle.Simulation;
using Viruzurive.Common.Chance;
using Viruzurive.Player.Arenas.Draft;
using Viruzurive.Player.Duels.Results;
using Viruzurive.Player.Duels.Rules;
using Viruzurive.Player.Duels.Seasons;
using Viruzurive.Server.Duels;

namespace Viruzurive.Server.Towns;

/// <summary>
/// Fights visits on another thread. It works on a copy of the player's place and glory, which change with each result and each month.
/// </summary>
public sealed class VisitsJob : ThreadedJob
{
    private readonly List<Visit> visits = [];
    private readonly VisitRules rules;
    private readonly WorldState world;
    private readonly (int slot, IColliseumModifier? rule)[] due;
    private readonly double playersLevel;
    private readonly Duelist[] guards;
    private readonly string bonusId;
    private readonly PvpBattleResultResponseParser.ResultRecord[] waiting;
    private readonly Glory glory;
    private readonly bool hasSeasons;
    private readonly int aheadOfCalendar;
    private Standing standing;
    private int season,
        bonusLevel,
        lastTime;

    public VisitsJob(
        VisitRules rules,
        PlayersTown player,
        WorldMemory memory,
        WorldState world,
        IReadOnlyList<int> slots,
        int aheadOfCalendar
    )
    {
        (this.rules, this.world, this.aheadOfCalendar) = (rules, world, aheadOfCalendar);
        due =
        [
            .. slots.Select(slot =>
                (
                    slot,
                    rules
                        .modifiersRepository.GetModifierFor(WeeklyModifier.GetWeekAt(Visits.MomentOf(world.seed, slot) - aheadOfCalendar))
                        ?.ToBattleModifier()
                )
            ),
        ];
        (playersLevel, guards, bonusId, bonusLevel) = (player.level, player.guards, player.bonusId, player.bonusLevel);
        (standing, season, hasSeasons) = (player.standing, player.season, player.isModeUnlocked);
        (waiting, glory) = ([.. memory.results], Glory.Read(memory.reward));
    }

    /// <summary>The visits that were fought; read them when the job is done. If one visit fails, those before it are kept.</summary>
    public IReadOnlyList<Visit> fought => visits;

    protected override void ThreadFunction()
    {
        foreach (PvpBattleResultResponseParser.ResultRecord result in waiting)
        {
            BeginSeasonsUntil(lastTime = (int)(result.last_update_ms / 1000));
            standing = rules.ladder.After(standing, result.glory);
        }
        foreach ((int slot, IColliseumModifier? rule) in due)
            visits.Add(Fight(slot, rule));
    }

    private Visit Fight(int slot, IColliseumModifier? rule)
    {
        RandomGenerator chance = Visits.ChanceOf(world.seed, slot);
        chance.Get(0, int.MaxValue); // the moment has been drawn
        // The results must stay in order of time: a visit from before the player's last duel is dated to the end of that duel.
        int time = Math.Max(Visits.MomentOf(world.seed, slot), lastTime),
            day = OtherTowns.DayOf(time);
        lastTime = time;
        BeginSeasonsUntil(time);
        int[] places = Places.On(day, rules.towns.Count);
        int place = Places.Beside(standing.rank, Places.Kinds[chance.Get(0, Places.Kinds.Length)], places.Length),
            town = places[place - 1];
        int strength = OtherTowns.StrengthAt(place, OtherTowns.LevelOn(world, day, playersLevel));
        Duelist[] visitors =
        [
            .. rules.rivals.MakeTeam(rules.towns[town].heroesIds, strength, town).Select(static rival => rival.ToDuelist()),
        ];
        Duel duel = new(
            visitors,
            guards,
            GateBonus.Find(rules.bonusesConfig, bonusId, bonusLevel),
            rule,
            rules.config.maxBattleRoundsToWin
        );
        bool hasHeld = !duel.Fight(rules.config.GetMapNameAt(chance.Get(0, rules.config.mapsTotal)), chance.Get(0, int.MaxValue)).isWon;
        // A defeat can't cost more glory than the player has.
        int points = Math.Max(-standing.points, glory.For(place, standing.rank, attackerWon: !hasHeld).victim);
        standing = rules.ladder.After(standing, points);
        return new(slot, new(town, strength, Places.BonusLevel(place), place, hasHeld, points, time));
    }

    /// <summary>Begins new seasons up to a time, just as the player's own game will when it receives the results.</summary>
    private void BeginSeasonsUntil(int time)
    {
        for (; season < PvpSeasonCalendar.GetSeasonAt(time - aheadOfCalendar); season++)
        {
            if (!hasSeasons)
                continue;
            standing = rules.ladder.NextSeason(standing);
            bonusLevel = Math.Min(bonusLevel, 1);
        }
    }
}
