/*
 * Plays a bot battle to its end inside the constructor and keeps only the results. Each turn is
 * recorded by StepRecorder, and Count goes through its events to credit casts, damage, healing,
 * kills and deaths to the units. Once the battle is over, the winner settles the wins and draws,
 * and Simulation reads the rest from the properties.
 */
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Battle.Simulation;

namespace Viruzurive.Bench.Simulate;

/// <summary>One match from its beginning to its end, with the results of each fighter.</summary>
internal sealed class PlayedMatch
{
    private readonly Dictionary<int, HeroTally> byUnit = [];
    private readonly Dictionary<int, Unit> units = [];

    public PlayedMatch(BotBattle battle)
    {
        foreach (Unit unit in battle.match.units)
        {
            units[unit.id] = unit;
            byUnit[unit.id] = new() { Matches = 1 };
        }
        // Has to be read before the first turn, since the active team changes as the battle goes
        // on.
        Team? beginner = battle.context.activeTeam;
        while (!battle.isOver)
        {
            // Counted before the turn is played, because afterwards another unit may be active.
            if (battle.context.activeUnit is { } active)
                byUnit[active.id].Turns++;
            Count(StepRecorder.Record(battle.match, battle.PlayTurn));
        }
        Winner = battle.context.winner;
        IsFirstTeams = Winner == battle.match.team1;
        // The check for null keeps a draw from counting for the beginner, should there be no
        // active team at the start either.
        IsBeginners = Winner is not null && Winner == beginner;
        Rounds = Math.Max(battle.match.team1.round, battle.match.team2.round) + 1;
        foreach ((int id, HeroTally tally) in byUnit)
        {
            if (Winner is null)
                tally.Draws = 1;
            else if (units[id].team == Winner)
                tally.Wins = 1;
        }
    }

    private Team? Winner { get; }
    public bool IsDraw => Winner is null;
    public bool IsFirstTeams { get; }
    public bool IsBeginners { get; }
    public int Rounds { get; }
    /// <summary>
    /// Gives one entry per unit, so the same name can come twice. The marker that Simulation
    /// appends is taken off again.
    /// </summary>
    public IEnumerable<(string Hero, HeroTally Tally)> Heroes =>
        byUnit.Select(unit => (units[unit.Key].name.Replace(WarmodeUnit.OtherPlayersHero, ""), unit.Value));

    private void Count(StepRecord record)
    {
        HeroTally? caster = null;
        foreach (StepEvent happened in record.events)
            switch (happened)
            {
                case StepEvent.SpellCast cast:
                    // A caster that wasn't there at the beginning has no tally, and what its spell
                    // does is credited to nobody.
                    caster = byUnit.GetValueOrDefault(cast.action.caster.id);
                    if (caster is not null)
                        caster.Casts[cast.action.spell.id] = caster.Casts.GetValueOrDefault(cast.action.spell.id) + 1;
                    break;
                case StepEvent.CastEnded:
                    caster = null;
                    break;
                // Only changes between a cast and its end belong to the caster. Health that goes
                // from 30 to 22 adds 8 to damage; from 22 to 30 it adds 8 to healing.
                case StepEvent.StatChanged { stat: Stat.Hp, cause: StatCause.Spell } change when caster is not null:
                    if (change.to < change.from)
                        caster.Damage += change.from - change.to;
                    else
                        caster.Healing += change.to - change.from;
                    break;
                case StepEvent.UnitDied death:
                    byUnit[death.unit].Deaths++;
                    // A unit that kills itself has a death but no kill.
                    if (death.killer is { } killer && killer != death.unit && byUnit.TryGetValue(killer, out HeroTally? winner))
                        winner.Kills++;
                    break;
            }
    }
}
