/*
 * Assembles the scene objects for drop texts and flying elements under the HUD's root for such
 * animations. CreateView returns a text that stays idle until one of DropTextView's start methods
 * fills it and plays the shared clip. That clip calls AnimationEvent part of the way through,
 * where the view may ask CreateFlyView for an element that flies on to its counter.
 */
using Viruzurive.Engine.Clips;

namespace Viruzurive.BattleView.Texts;

/// <summary>Builds the numbers and words that rise over fighters, and the elements that fly to their counters.</summary>
internal static class DropTextTemplates
{
    /// <summary>
    /// Both names tie the clip to the objects: Drop is also what the view plays, and Body names the
    /// object that the tracks move.
    /// </summary>
    private const string Drop = "drop",
        Body = "body";
    /// <summary>
    /// The clip's other moments count back from this end: the event comes at .35 s, the fade runs
    /// from .95 to 1.2 s. Rise is sampled 28 times, up to 1.35 s, so a longer clip needs more
    /// samples.
    /// </summary>
    private const float Seconds = 1.35f;
    private const float IconSize = 34;

    private static readonly TextStyle words = TextStyles.OnPicture with { Size = 13 };

    // The number or word leaps out of the fighter, large enough to be read at a glance, then makes room for the faces around it and fades.
    private static readonly ClipSet clips = new(
        new Clip(Drop, Seconds)
            .Grow(Body, (0, new(.5f)), (.11f, new(1.5f)), (.22f, new(1.35f)), (.4f, new(.74f)))
            .Move(Body, [.. Enumerable.Range(0, 28).Select(i => i * .05f).Select(at => (at, new Vector2(0, Rise(at))))])
            .Fade(Body, (0, 1), (Seconds - .4f, 1), (Seconds - .15f, 0))
            .Call(Seconds - 1, "AnimationEvent")
    );

    public static DropTextView CreateView(IFieldScene scene) =>
        Assembly
            .Run(() =>
            {
                Transform root = scene.hud.GetConsumptionAnimationsRoot().transform;
                // The view places the outer object in every late frame while the clip moves the
                // inner one; on a single object they would overwrite each other.
                SceneObject top = new("DropText", root, rectangle: true),
                    body = new(Body, top.transform, rectangle: true);
                // Read once, so a later zoom doesn't resize this text.
                float size = scene.gameCamera.viewZoomCoefficient;
                top.transform.localScale = new(size, size, 1);
                body.Add(new CanvasGroup { blocksPointer = false });
                Label text = body.transform.AddText(words, align: new(.5f));
                text.rectangle.Pin(new(.5f), new(0, 10), new(320, 30));
                // The view fills either this or the label, depending on whether the text has only
                // drawable signs.
                DrawnNumber number = new SceneObject("number", body.transform, rectangle: true).Add<DrawnNumber>();
                Image icon = AddIcon(body.transform);
                // Only the height lasts: the view sets the horizontal place from the number's
                // width.
                icon.rectangle.anchoredPosition = new(0, 12);
                Animator animator = top.Add<Animator>();
                animator.clips = clips;
                top.Add(
                    new DropTextView
                    {
                        scene = scene,
                        _flyViewOrigin = icon.sceneObject,
                        _text = text,
                        number = number,
                        icon = icon,
                        _animationName = Drop,
                        _animator = animator,
                    }
                );
                return top;
            })
            .Get<DropTextView>();

    /// <param name="origin">The object from which the element sets off.</param>
    public static DropTextFlyView CreateFlyView(IFieldScene scene, SceneObject origin) =>
        Assembly
            .Run(() =>
            {
                // Hangs on the root, not on the text, which is destroyed a second after the event,
                // before the element is done.
                SceneObject top = new("DropTextFly", scene.hud.GetConsumptionAnimationsRoot().transform, rectangle: true);
                // Must be set before the flight begins, as its path starts from here.
                top.transform.position = origin.transform.position;
                float size = scene.gameCamera.viewZoomCoefficient;
                top.transform.localScale = new(size, size, 1);
                top.Add(new DropTextFlyView { scene = scene, icon = AddIcon(top.transform) });
                return top;
            })
            .Get<DropTextFlyView>();

    /// <summary>
    /// Climbs from -62 towards -22 with two hops of .45 s, the second lower. The Min holds the sine
    /// at zero after .9 s, so no third hop follows.
    /// </summary>
    private static float Rise(float at) =>
        40 * (1 - MathF.Exp(-at * 7)) + 17 * MathF.Abs(MathF.Sin(Math.Min(at, .9f) / .45f * MathF.PI)) * MathF.Exp(-at * 3) - 62;

    private static Image AddIcon(Transform parent)
    {
        Image icon = new SceneObject("icon", parent, rectangle: true).Add<Image>();
        icon.rectangle.sizeDelta = new(IconSize);
        return icon;
    }
}
