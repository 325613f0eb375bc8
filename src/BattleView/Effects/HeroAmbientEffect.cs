/*
 * Schedules random bursts on a hero's model. Frame keeps the time of the next round and calls
 * Burst as often as the drawn number says; Burst has ParticleManager set up the particle, then
 * moves it to a random bone and draws it over the units. The subclasses only supply the particle's
 * id, and AddTo picks the subclass and its delays by character.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Units;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Figures;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Figures;

namespace Viruzurive.BattleView.Effects;

/// <summary>Small bursts that come out of a hero's body now and then, whatever it does.</summary>
public abstract class HeroAmbientEffect : ComponentUnderProfiler
{
    private const float BurstSeconds = 2;
    private static readonly Bone[] skeletonBones = Enum.GetValues<Bone>();

    private readonly FxDesc particle;
    /// <summary>
    /// World time of the next round; negative until the first frame has set it.
    /// </summary>
    private double next = -1;

    protected HeroAmbientEffect(string particle)
    {
        this.particle = new() { id = particle, scale = 60 };
    }

    public required UnitAnimator animator { get; init; }

    /// <summary>Seconds from one burst to the next.</summary>
    public required float delay_min { get; init; }
    public required float delay_max { get; init; }

    /// <summary>The smallest number of bursts at once. The largest is never reached unless both numbers are equal.</summary>
    public int run_min { get; init; } = 1;
    public int run_max { get; init; } = 1;

    /// <summary>Adds the bursts to the heroes who have them; other characters get none.</summary>
    public static void AddTo(UnitAnimator animator, string character)
    {
        if (character == "ankhar")
            animator.sceneObject.Add(
                new LavaHeroFireEffect
                {
                    animator = animator,
                    delay_min = .01f,
                    delay_max = .5f,
                }
            );
        if (character == "orlen")
            animator.sceneObject.Add(
                new LightningHeroElectricEffect
                {
                    animator = animator,
                    delay_min = 1,
                    delay_max = 3,
                }
            );
    }

    protected override void Frame()
    {
        double now = world.time.now;
        // The upper bound is exclusive: 2 and 4 give 2 or 3 bursts, while the defaults 1 and 1
        // become the range 1 to 2 and give exactly 1.
        if (next >= 0 && now > next)
            for (int left = SharedRandomGenerator.self.Get(run_min, Math.Max(run_min + 1, run_max)); left > 0; left--)
                Burst();
        // The first frame only schedules. Later delays count from now, not from the missed time,
        // so a long frame causes no backlog.
        if (next < 0 || now > next)
            next = now + SharedRandomGenerator.self.Get(delay_min, delay_max);
    }

    private void Burst()
    {
        JointedFigure figure = animator.shown;
        // A burst on a figure that is partly faded is dropped, not postponed.
        if (figure.alpha < 1)
            return;
        Vector2 at = figure.GetBone(skeletonBones[SharedRandomGenerator.self.Get(0, skeletonBones.Length)]);
        ParticleDescription? burst = GameService.ParticleManager.SetUpParticle(
            particle,
            animator.Model,
            null,
            0,
            front: true,
            flip: false,
            0,
            manuallyDestroy: false,
            additionScale: 1
        );
        if (burst is null)
            return;
        burst.GetOwner().transform.position = new(at, 0);
        // Has to come after the setup, whose Init has already assigned a drawing order of its own.
        burst.SetSortingIndex(GroundView.OverUnitsSortingIndex + 1000, GroundView.OverUnitsSortingIndex + 1000);
        // Removing the description also removes the wrapper that carries it.
        burst.sceneObject.Destroy(BurstSeconds);
    }
}
