using Viruzurive.Engine.Tweens;

namespace Viruzurive.BattleScene.Hud.Results;

/// <summary>How a thing comes onto its place in a result: thrown as out of a chest, or quietly.</summary>
internal sealed record Arrival(float Seconds, float Height, float Least, Easing Ease)
{
    public static readonly Arrival Thrown = new(.36f, 90, .2f, Easing.OutQuad);

    /// <summary>After a defeat nothing leaps.</summary>
    public static readonly Arrival Quiet = new(.5f, 0, .86f, Easing.OutCubic);

    private const float LandingSeconds = .16f,
        Swollen = 1.14f;

    /// <param name="from">Where the thing comes from, in the interface's world.</param>
    public void Bring(RectTransform thing, Vector2 from)
    {
        Vector3 home = thing.localPosition,
            start = Height > 0 ? new(thing.parent!.ToLocal(from), home.Z) : home;
        TweenRunner tweens = thing.sceneObject.world.tweens;
        float share = 0;
        thing.sceneObject.Get<CanvasGroup>().alpha = 0;
        Tween way = tweens.To(() => share, Show, 1, Seconds).Ease(Ease);
        if (Height > 0)
            tweens.Sequence().Append(way).Append(Scale(Swollen)).Append(Scale(1)).For(thing.sceneObject);
        else
            way.For(thing.sceneObject);

        void Show(float value)
        {
            share = value;
            thing.localPosition = Vector3.Lerp(start, home, value) + new Vector3(0, Height * 4 * value * (1 - value), 0);
            thing.localScale = new(Least + (1 - Least) * value);
            thing.sceneObject.Get<CanvasGroup>().alpha = Height > 0 ? MathF.Min(1, value * 4) : value;
        }

        Tween Scale(float to) => tweens.To(() => thing.localScale, value => thing.localScale = value, new Vector3(to), LandingSeconds / 2);
    }

    /// <summary>Hides a thing until it is brought.</summary>
    public static void Hide(RectTransform thing) => thing.sceneObject.Get<CanvasGroup>().alpha = 0;

    /// <summary>Puts a thing onto its place at once, wherever it is on its way.</summary>
    public static void Finish(RectTransform thing)
    {
        thing.sceneObject.world.tweens.Kill(thing.sceneObject, complete: true);
        (thing.sceneObject.Get<CanvasGroup>().alpha, thing.localScale) = (1, Vector3.One);
    }
}
