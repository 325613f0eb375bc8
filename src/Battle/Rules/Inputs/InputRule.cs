using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Inputs;

/// <summary>What the caster of a spell may choose before it is cast.</summary>
public abstract class InputRule
{
    /// <summary>The rule's name in the spells' data; none for an unknown one.</summary>
    public string? id { get; internal set; }

    /// <summary>Whether a target has to be chosen. Otherwise the spell finds its targets from the caster's own cell.</summary>
    public virtual bool needTargetSelection => false;

    /// <summary>Whether the spell is cast without asking when there is only one choice.</summary>
    public virtual bool canCastSpellAutomatically => true;

    /// <summary>Whether the game draws a cell at random instead of asking.</summary>
    public virtual bool isRandomTarget => false;

    /// <summary>Whether the choice means the unit on the cell, not the cell itself.</summary>
    public virtual bool isUnitTarget => true;
    public virtual bool isNone => false;
    public virtual bool isZone => false;

    /// <summary>The cells that a unit may choose: those within the spell's range.</summary>
    public virtual List<GroundCell> Get(Unit caster, Spell spell) =>
        spell.shape.GetInRange(caster, ValidateTargets(GetCells(caster, spell), spell));

    /// <summary>The cells that a unit may choose, or among which the game would draw. Draws nothing itself.</summary>
    public virtual List<GroundCell> GetCandidates(Unit caster, Spell spell) => Get(caster, spell);

    /// <summary>Whether the cell is among those that a unit may choose.</summary>
    public virtual bool Offers(Unit caster, Spell spell, GroundCell cell) => Get(caster, spell).Contains(cell);

    /// <summary>The cells that a team's spell book may choose: its range has no limit.</summary>
    public List<GroundCell> Get(Team caster, Spell spell) => ValidateTargets(GetCells(caster, spell), spell);

    /// <summary>Whether a unit could choose anything. Draws nothing, so the player's control may ask in every frame.</summary>
    public virtual bool HasCandidates(Unit caster, Spell spell) => GetCandidates(caster, spell).Count > 0;

    public static List<GroundCell> ValidateTargets(List<GroundCell> src, Spell spell)
    {
        if (!spell.casterCanBeTitan)
            src.RemoveAll(static cell => cell.unit is { hero.titan: true });
        return src;
    }

    public virtual List<GroundCell> GetCells(Unit caster, Spell spell) => caster.cell is { } cell ? [cell] : [];

    public virtual List<GroundCell> GetCells(Team caster, Spell spell) => [];

    /// <summary>The cells that the spell could touch, for showing how far it reaches.</summary>
    public List<GroundCell> GetAffectableCells(Unit caster, Spell spell) => spell.shape.GetInRange(caster, PassableCells(caster.team));

    /// <summary>The cells that are chosen at first, until the player moves the zone.</summary>
    public virtual List<GroundCell> GetDefaultZoneCells(Unit caster, Spell spell) => GetAffectableCells(caster, spell);

    protected static List<GroundCell> PassableCells(Team team)
    {
        List<GroundCell> cells = [];
        foreach (GroundCell cell in team.match.ground.cells)
            if (cell.IsPassable(true))
                cells.Add(cell);
        return cells;
    }
}
