using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Chance;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.BattleView.Texts;

/// <summary>An element on its way to its counter.</summary>
public sealed class DropTextFlyView : ComponentUnderProfiler
{
    private const float SecondsAfterArrival = .5f;

    /// <summary>How long the element fades at the end of its way, so that the counter can be read again.</summary>
    private const float FadeSeconds = .2f;

    public required IFieldScene scene { get; init; }
    public required Image icon { get; init; }
    public float _animationSpeed { get; init; } = .7f;
    public Easing _animationEase { get; init; } = Easing.InOutSine;

    /// <summary>The largest distance by which the element's path bends to the side.</summary>
    public float _deviation { get; init; } = 40;

    public void InitView(TokenEntry resource) =>
        icon.sprite = DropIcons.NameOf(resource.type) is { } name ? DropIcons.Get(world, name) : null;

    public void AnimationEvent(Vector3 targetPos, TokenEntry resource, Action? onApply)
    {
        InitView(resource);
        Vector3 start = transform.position,
            way = targetPos - start;
        Vector3 aside = way.Length() > .00001f ? Vector3.Cross(Vector3.Normalize(way), Vector3.UnitZ) : Vector3.Zero;
        Vector3 middle = start + way / 2 + aside * SharedRandomGenerator.self.Get(-_deviation, _deviation);
        world
            .tweens.Along(() => transform.position, at => transform.position = at, [start, middle, targetPos], _animationSpeed)
            .Ease(_animationEase)
            .For(this)
            .Then(() =>
            {
                onApply?.Invoke();
                scene.hud.OnValueChanged(resource.GetStat(), resource.power);
                world.tweens.To(() => icon.alpha, alpha => icon.alpha = alpha, 0, FadeSeconds).For(this);
                sceneObject.Destroy(SecondsAfterArrival);
            });
    }
}
