using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Grounds;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleScene.Casts;

/// <summary>Dusk falls on the field while something falls from the sky: so one sees how its light strikes ground and fighters.</summary>
internal static class Dusk
{
    private const float FallSeconds = .2f,
        LiftSeconds = .7f;

    /// <summary>
    /// The side of the dark area. It is larger than any field, but doesn't reach the place to which the camera of effects looks.
    /// </summary>
    private const float Side = 16000;

    private static readonly Vector4 colour = new(.13f, .07f, .2f, .38f);

    public static IEnumerator Fall(GroundView field, IEnumerator until)
    {
        PlainRenderer dusk = new SceneObject("dusk", field.transform).Add(
            new PlainRenderer
            {
                size = new(Side),
                color = colour with { W = 0 },
                sortingLayer = BattleLayers.Ground,
                sortingOrder = ParticleDescription.STATIC_INDEX - 1,
            }
        );
        yield return Fade(dusk, colour.W, FallSeconds);
        yield return until;
        yield return Fade(dusk, 0, LiftSeconds);
        dusk.sceneObject.Destroy();
    }

    private static Viruzurive.Engine.Tweens.Tween Fade(PlainRenderer dusk, float to, float seconds) =>
        dusk.world.tweens.To(() => dusk.alpha, value => dusk.alpha = value, to, seconds).For(dusk);
}
