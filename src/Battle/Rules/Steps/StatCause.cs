namespace Viruzurive.Battle.Rules.Steps;

/// <summary>Why a value of a unit has changed.</summary>
public enum StatCause
{
    /// <summary>The unit's bonuses were counted again.</summary>
    Bonuses,

    /// <summary>A step to the next cell costs a move point.</summary>
    Step,
    Token,

    /// <summary>The cell on which the unit stands hurts it.</summary>
    CellPenalty,

    /// <summary>The cell on which the unit stands gives or takes something.</summary>
    CellChange,

    /// <summary>The unit pays for a spell.</summary>
    Cost,
    Spell,
    Buff,
    Regeneration,
    Intelligence,

    /// <summary>The battle gives elements at the start of every turn.</summary>
    TurnBonus,

    /// <summary>The unit gets the move points of its new turn.</summary>
    NewTurn,

    /// <summary>Luck has given the move points back.</summary>
    Refill,
}
