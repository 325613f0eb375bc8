namespace Viruzurive.Art.Figures.Motions;

/// <summary>How a fighter stands, waits, walks and cheers. His outline tells it before his hat and his weapon do.</summary>
public enum Bearing
{
    /// <summary>Chest out, chin up, a fist on the hip.</summary>
    Proud,

    /// <summary>The fighter leans on nothing, puts one foot before the other, and has all the time in the world.</summary>
    Sly,

    /// <summary>Everything hangs: head, arms, knees.</summary>
    Tired,

    /// <summary>The fighter stands like a gate: wide legs, and arms that have no room at the sides.</summary>
    Heavy,

    /// <summary>Shoulders at the ears, hands at the chest, knees that hold on to each other.</summary>
    Nervous,
}
