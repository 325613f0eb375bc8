using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Inputs;

/// <summary>What the caster of a spell may choose before it is cast.</summary>
public abstract class InputRule
{
    /// <summary>The name in the spells' data; none for an unknown one.</summary>
    public string? id { get; internal set; }

    /// <summary>Without it the spell finds its targets from the caster's own cell.</summary>
    public virtual bool needTargetSelection => false;

    /// <summary>The player need not confirm an only choice.</summary>
    public virtual bool canCastSpellAutomatically => true;

    /// <summary>One cell is drawn instead of asking.</summary>
    public virtual bool isRandomTarget => false;

    /// <summary>The unit on the chosen cell is meant, not the cell.</summary>
    public virtual bool isUnitTarget => true;
    public virtual bool isNone => false;
    public virtual bool isZone => false;

    /// <summary>For a unit, within the spell's range.</summary>
    public virtual List<GroundCell> Get(Unit caster, Spell spell) =>
        spell.shape.GetInRange(caster, ValidateTargets(GetCells(caster, spell), spell));

    /// <summary>Whether the cell is among those that a unit may choose.</summary>
    public virtual bool Offers(Unit caster, Spell spell, GroundCell cell) => Get(caster, spell).Contains(cell);

    /// <summary>For a team's spell book, which reaches everywhere.</summary>
    public List<GroundCell> Get(Team caster, Spell spell) => ValidateTargets(GetCells(caster, spell), spell);

    /// <summary>Whether a unit could choose anything. Draws nothing, so the player's control may ask in every frame.</summary>
    public virtual bool HasCandidates(Unit caster, Spell spell) => Get(caster, spell).Count > 0;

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

    /// <summary>Where the choice stands at first.</summary>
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
