namespace Viruzurive.Art.Figures.Motions;

/// <summary>How a fighter attacks with the thing in the main hand.</summary>
public enum Attack
{
    /// <summary>The thing cuts from above, through and out: blades.</summary>
    Swing,

    /// <summary>The thing is heaved up, dropped hard and slow to lift again: maces, axes, anchors.</summary>
    Slam,

    /// <summary>The thing is drawn back and driven ahead: spears and forks.</summary>
    Thrust,

    /// <summary>The thing is raised high, and planted with a flash: staffs and bells.</summary>
    Cast,

    /// <summary>The thing is tossed from an open palm.</summary>
    Throw,

    /// <summary>The thing is levelled, and thrown back by the shot.</summary>
    Shoot,
}
