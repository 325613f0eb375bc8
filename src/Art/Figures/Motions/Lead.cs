namespace Viruzurive.Art.Figures.Motions;

/// <summary>What decides how the main arm moves in a step of a movement.</summary>
internal enum Lead
{
    /// <summary>The held thing leads: its arm only sways with the body.</summary>
    Thing,

    /// <summary>The arm leads and moves as written; the thing stays as upright as it must.</summary>
    Arm,

    /// <summary>The blow leads: its movement was written for this kind of thing.</summary>
    Blow,
}
