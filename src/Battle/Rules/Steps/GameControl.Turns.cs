using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Steps;

/// <summary>The part that decides whose turn comes next, and what a new turn brings.</summary>
public sealed partial class GameControl
{
    /// <summary>
    /// Activates the next unit. Teams take turns slot by slot; a team whose slot is empty loses its turn, and the other team goes on.
    /// </summary>
    public void ActivateNextTeamUnit(Context context)
    {
        if (context.activeTeam is not { } team || !team.aliveUnits.Any() || !team.opposite.aliveUnits.Any())
            return;
        Unit? next;
        while (true)
        {
            team = team.opposite;
            next = team.GetTurnUnit();
            if (next is not null)
                break;
            team.NewTurn();
        }
        context.SetActiveUnit(next);
    }

    public void SetNextTurnUnit(Context context)
    {
        GameService.MapGenerator.ReplaceEmptyTilesWithTokens(context.match);
        context.activeTeam?.NewTurn();
        ActivateNextTeamUnit(context);
    }

    /// <summary>Restores the stats of the unit whose turn has ended.</summary>
    public void RestoreUnitStats(Unit unit)
    {
        unit.luckRefilled = false;
        using (unit.team.match.recorder?.Because(StatCause.NewTurn))
            unit.RestoreMovePoints();
        unit.ResetUsedSpells();
    }

    /// <summary>Begins a turn: the buffs of all units tick, units that they kill die, and the spells of the new turn are cast.</summary>
    /// <param name="cast">Casts a spell without a chosen cell.</param>
    public void DoNextTurnAction(Context context, Action<Unit, Spell> cast)
    {
        if (context.activeUnit is not { } active)
            return;
        PlayedEffects playedEffects = new();
        if (active.alive)
            active.OnNewRound(playedEffects); // whom the round's beginning has killed nothing heals any more
        context.turn++;
        foreach (Unit unit in context.match.aliveUnits)
            unit.OnNewTurn(playedEffects);
        RegisterDeaths(context, killer: null);
        if (active.alive)
            OnNewRoundSpells(active, cast);
    }

    /// <summary>Registers every unit that has fallen since the last time.</summary>
    public void RegisterDeaths(Context context, Unit? killer)
    {
        RegisterDeaths(context, context.match.team1, killer);
        RegisterDeaths(context, context.match.team2, killer);
    }

    /// <summary>
    /// Registers a death: the unit leaves its team and a grave stays, which may decide the battle. Nothing happens to a unit that lives or
    /// was registered before.
    /// </summary>
    public void RegisterDeath(Context context, Unit unit, Unit? killer)
    {
        if (unit.alive || unit.team.GetUnitById(unit.id) != unit)
            return;
        Match match = context.match;
        if (unit.cell is { } cell)
        {
            cell.SetGrave(unit.hero.titan);
            match.recorder?.GraveLaid(cell, unit);
        }
        match.recorder?.Add(new StepEvent.UnitDied(unit.id, killer?.id));
        if (!context.isSimulated)
            CurrentBattle.injection.HeroKilled(killer, unit);
        context.SetUnitDead(unit);
    }

    /// <summary>Removes all graves but those of titans.</summary>
    public void RemoveGraves(Match match)
    {
        foreach (GroundCell cell in match.ground.cells)
        {
            if (!cell.graveBlocker)
                continue;
            cell.RemoveGrave(false);
            if (!cell.graveBlocker)
                match.recorder?.Add(new StepEvent.GraveGone(cell.pos));
        }
    }

    private static void OnNewRoundSpells(Unit caster, Action<Unit, Spell> cast)
    {
        foreach (Spell spell in caster.spells)
            if (
                caster.alive
                && spell.spell_type == Config.SpellSrc.SpellType.ROUND_START
                && caster.CanUseSpell(spell)
                && spell.HasTargets(caster)
            )
                cast(caster, spell);
    }

    private void RegisterDeaths(Context context, Team team, Unit? killer)
    {
        for (int i = 0; i < team.units.Count; i++)
        {
            Unit unit = team.units[i];
            if (!unit.dead)
                continue;
            RegisterDeath(context, unit, killer ?? unit.slayer);
            i--;
        }
    }
}
