using System.Numerics;

namespace Viruzurive.Common.Figures;

/// <summary>
/// The places of a body's joints in their parents, with y up. The height of the hips isn't given: it follows from the legs.
/// </summary>
public sealed record Measures
{
    public required Vector2 Neck { get; init; }
    public required Vector2 MainShoulder { get; init; }
    public required Vector2 OffShoulder { get; init; }
    public required Vector2 MainLeg { get; init; }
    public required Vector2 OffLeg { get; init; }

    /// <summary>Where the cape is fixed on the torso.</summary>
    public Vector2 Cape { get; init; }

    /// <summary>Where the hair is fixed on the head; it belongs to the headgear.</summary>
    public Vector2 Hair { get; init; }
    public required float Elbow { get; init; }
    public required float Wrist { get; init; }
    public required float Knee { get; init; }
    public required float Sole { get; init; }

    /// <summary>Heavy bodies take shorter steps: a share of every leg's angle.</summary>
    public float Stride { get; init; } = 1;

    /// <summary>How far the fighter's shadow reaches to both sides when it stands with its feet together.</summary>
    public float Footing { get; init; } = 86;

    /// <summary>How far hair hangs down, whatever the pose.</summary>
    public float HairTurn { get; init; }

    /// <summary>The thighs carry a skirt, which lies over the feet.</summary>
    public bool Skirted { get; init; }

    /// <summary>
    /// Calculates the measures of the figure from behind: the near side becomes the far one, and what is nearer stands lower.
    /// </summary>
    public Measures FromBehind() =>
        this with
        {
            MainShoulder = new(MainShoulder.X, OffShoulder.Y),
            OffShoulder = new(OffShoulder.X, MainShoulder.Y),
            MainLeg = new(MainLeg.X, OffLeg.Y),
            OffLeg = new(OffLeg.X, MainLeg.Y),
        };
}
