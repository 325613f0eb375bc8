using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures.Motions;

/// <summary>A fighter's own way of walking: how it differs from the walk that all fighters share.</summary>
/// <param name="Carried">What is added to every pose: how head, chest and shoulders are carried.</param>
/// <param name="Legs">The share of the legs' swing.</param>
/// <param name="Arms">The share of the arms' swing.</param>
/// <param name="Roll">How far the chest leans over the foot that stands.</param>
/// <param name="Hurry">How many pairs of steps are made in the time of one.</param>
internal sealed record Walk(Pose Carried, float Legs = 1, float Arms = 1, float Roll = 0, int Hurry = 1)
{
    private const float Seconds = .72f;

    private static readonly (float Share, Pose Pose)[] cycle =
    [
        (0, Stances.MainStep),
        (.125f, Stances.MainWeight),
        (.264f, Stances.MainPass),
        (.5f, Stances.OffStep),
        (.625f, Stances.OffWeight),
        (.764f, Stances.OffPass),
    ];

    public Pose First => Own(cycle[0]);

    public IEnumerable<Step> Steps =>
        Enumerable
            .Range(0, Hurry)
            .SelectMany(round => cycle.Select(moment => new Step((round + moment.Share) * Seconds / Hurry, Own(moment), Ease.Through)))
            .Append(new(Seconds, First, Ease.Through));

    /// <summary>The moments at which a foot comes down.</summary>
    public Mark[] Marks => [.. Enumerable.Range(0, Hurry * 2).Select(step => new Mark(step * Seconds / (Hurry * 2), "step"))];

    private Pose Own((float Share, Pose Pose) moment)
    {
        Pose pose = moment.Pose,
            rest = Stances.Ready;
        return Carried
            + pose with
            {
                Torso = pose.Torso + (moment.Share < .5f ? Roll : -Roll),
                MainArm = rest.MainArm + (pose.MainArm - rest.MainArm) * Arms,
                OffArm = rest.OffArm + (pose.OffArm - rest.OffArm) * Arms,
                MainLeg = pose.MainLeg * Legs,
                OffLeg = pose.OffLeg * Legs,
            };
    }
}
