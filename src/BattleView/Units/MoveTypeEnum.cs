namespace Viruzurive.BattleView.Units;

/// <summary>How a fighter gets from cell to cell.</summary>
public enum MoveTypeEnum
{
    /// <summary>One hop for each cell.</summary>
    MONK_STYLE = 0,

    /// <summary>Winds up and slides, cell by cell.</summary>
    ROGUE_STYLE = 1,

    /// <summary>Walks the whole way at a steady pace.</summary>
    DEFAULT_STYLE = 2,

    /// <summary>Walks at a steady pace, with extra movements for setting out and arriving.</summary>
    DEFAULT_PLUS_STYLE = 3,
}
