using Viruzurive.BattleView.Cameras;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Units;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.BattleScene.Casts;

/// <summary>
/// The blow that decides a battle is seen slowly, for half a second, and from near if the player has dealt it. After that, or with the
/// battle's end, time runs as always. The camera stays until the winners cheer.
/// </summary>
public sealed class LastBlow : Component
{
    private const float Pace = .3f,
        SlowSeconds = .5f,
        BackSeconds = .25f;

    /// <summary>The field's height while the camera is near, in cells, and how far above the victim's feet it looks.</summary>
    private const float NearCells = 6.2f,
        Above = 90;

    public static void Slow(SceneManager scene, UnitView victim)
    {
        if (scene.world.time.scale != 1)
            return;
        new SceneObject("last blow", scene.groundView.transform).Add<LastBlow>();
        if (!victim.unit.team.isPlayers) // one of his own may still be raised, and the battle goes on
            ComeNear(scene.gameCamera, victim);
    }

    private static void ComeNear(GameCamera camera, UnitView victim)
    {
        const float Seconds = SlowSeconds * Pace;
        camera.enableBoundings = false;
        Vector3 middle = victim.transform.position + new Vector3(0, Above, 0);
        middle.Y = MathF.Max(middle.Y, camera.GetBoundings().Bottom + NearCells * GroundView.CellHeight / 2); // no void below
        camera.MoveTo(middle, Easing.OutCubic, Seconds, null);
        camera.ZoomTo(NearCells * camera.viewZoomCoefficient, Easing.OutCubic, Seconds, null);
        camera.cameraShaker.Shake(.12f, 9);
    }

    protected override void Created() => StartRoutine(Pass());

    protected override void Disabled() => world.time.scale = 1;

    private IEnumerator Pass()
    {
        world.time.scale = Pace;
        yield return Wait.RealSeconds(SlowSeconds);
        yield return world
            .tweens.To(() => world.time.scale, value => world.time.scale = value, 1, BackSeconds)
            .Ease(Easing.InQuad)
            .For(this);
        sceneObject.Destroy();
    }
}
