using Viruzurive.Engine.Tweens;

namespace Viruzurive.BattleScene.Casts;

/// <summary>
/// The blow that decides a battle is seen slowly, for half a second. After that, or with the battle's end, time runs as always.
/// </summary>
public sealed class LastBlow : Component
{
    private const float Pace = .3f,
        SlowSeconds = .5f,
        BackSeconds = .25f;

    public static void Slow(SceneManager scene)
    {
        if (scene.world.time.scale == 1)
            new SceneObject("last blow", scene.groundView.transform).Add<LastBlow>();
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
