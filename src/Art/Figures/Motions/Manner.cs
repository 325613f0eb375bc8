using Viruzurive.Art.Figures.Motions.Manners;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Motions;

/// <summary>A fighter's own way of moving. Blows, hits and falls are the same for everybody.</summary>
internal sealed record Manner
{
    private static readonly Manner[] all = [Proud.Manner, Sly.Manner, Tired.Manner, Heavy.Manner, Nervous.Manner];

    /// <summary>
    /// The pose between all movements. Its arms are those of <see cref="Stances.Ready"/>: where they really rest depends on what the hands
    /// hold.
    /// </summary>
    public required Pose Ready { get; init; }

    /// <summary>What is added to the arm that holds a weapon.</summary>
    public Limb Weapon { get; init; }

    /// <summary>What is added to the pose of the off arm when its hand holds something.</summary>
    public Limb Shield { get; init; }

    /// <summary>Where the main hand rests when it is empty.</summary>
    public required Limb EmptyMain { get; init; }

    /// <summary>Where the off hand rests when it is empty.</summary>
    public required Limb EmptyOff { get; init; }

    /// <summary>The movement of a fighter who waits: from <see cref="Ready"/> back to it, again and again.</summary>
    public required Step[] Waiting { get; init; }

    public required Walk Walk { get; init; }
    public required Step[] Cheering { get; init; }

    public static Manner Of(Bearing bearing) => all[(int)bearing];
}
