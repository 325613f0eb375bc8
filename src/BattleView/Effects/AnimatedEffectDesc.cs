using Viruzurive.BattleView.Units;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Clips;

namespace Viruzurive.BattleView.Effects;

/// <summary>A small scene that plays once beside a fighter and is gone.</summary>
public sealed class AnimatedEffectDesc : ComponentUnderProfiler
{
    private const float Margin = 40;

    public UnitView unitView { get; set; } = null!;

    /// <summary>Whether the effect is never mirrored, because it contains text or would look wrong the other way round.</summary>
    public bool disableFlip { get; init; }

    /// <summary>Whether the effect's animation is over.</summary>
    public bool forceDestroy { get; private set; }

    /// <summary>The part that has to be seen whole.</summary>
    public SceneObject? effectBody { get; init; }

    /// <summary>The object that sets the effect's place and size.</summary>
    public SceneObject GetOwner() => transform.parent!.sceneObject;

    public void OnAnimationEnd() => forceDestroy = true;

    public IEnumerator EffectIEnumerator()
    {
        while (this.Exists() && !forceDestroy)
            yield return null;
        if (this.Exists())
            GetOwner().Destroy();
    }

    /// <summary>Lowers the effect into view when its unit stands at the upper edge.</summary>
    public void CenterEffectPosition(float upperLimit)
    {
        if (effectBody?.transform is not { } body)
            return;
        float over = body.position.Y + Margin - upperLimit;
        if (over > 0)
            body.localPosition -= new Vector3(
                0,
                Math.Min(over / Math.Abs(body.parent?.lossyScale.Y ?? 1), Math.Max(body.localPosition.Y, 0)),
                0
            );
    }

    protected override void Created()
    {
        if (sceneObject.Find<Animator>() is { } animator)
            animator.OnStateEnded += _ => OnAnimationEnd();
    }
}
