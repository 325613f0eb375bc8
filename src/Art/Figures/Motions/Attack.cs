namespace Viruzurive.Art.Figures.Motions;

/// <summary>How a fighter attacks with the thing in the main hand.</summary>
public enum Attack
{
    /// <summary>A cut from above, through and out: blades.</summary>
    Swing,

    /// <summary>Heaved up, dropped hard, slow to lift again: maces, axes, anchors.</summary>
    Slam,

    /// <summary>Drawn back and driven ahead: spears and forks.</summary>
    Thrust,

    /// <summary>Raised high, and planted with a flash: staffs and bells.</summary>
    Cast,

    /// <summary>Tossed from an open palm.</summary>
    Throw,

    /// <summary>Levelled, and thrown back by the shot.</summary>
    Shoot,
}
