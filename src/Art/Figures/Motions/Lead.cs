namespace Viruzurive.Art.Figures.Motions;

/// <summary>Who decides about the main arm in a step of a movement.</summary>
internal enum Lead
{
    /// <summary>The thing that is held: its arm only sways with the body.</summary>
    Thing,

    /// <summary>The arm, which moves as written; the thing stays as upright as it must.</summary>
    Arm,

    /// <summary>The blow, which was written for this kind of thing.</summary>
    Blow,
}
