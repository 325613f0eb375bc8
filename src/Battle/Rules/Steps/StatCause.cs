namespace Viruzurive.Battle.Rules.Steps;

/// <summary>Why a value of a unit has changed.</summary>
public enum StatCause
{
    /// <summary>Its bonuses were counted again.</summary>
    Bonuses,

    /// <summary>A step to the next cell costs a move point.</summary>
    Step,
    Token,

    /// <summary>The cell hurts.</summary>
    CellPenalty,

    /// <summary>The cell gives or takes.</summary>
    CellChange,

    /// <summary>What a spell costs.</summary>
    Cost,
    Spell,
    Buff,
    Regeneration,
    Intelligence,

    /// <summary>The battle gives elements at the start of every turn.</summary>
    TurnBonus,

    /// <summary>The move points of a new turn.</summary>
    NewTurn,

    /// <summary>Luck has given the move points back.</summary>
    Refill,
}
