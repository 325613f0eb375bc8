using Viruzurive.Core.Windows.Animations;
using Viruzurive.Core.Windows.Fitting;

namespace Viruzurive.Core.Windows;

/// <summary>The part of a widget that its animations work on.</summary>
internal sealed class AnimatedPart : IWidgetAnimationTarget
{
    private readonly CanvasGroup animatedPart;
    private readonly Widget widget;
    private readonly RectTransform transform;
    private readonly Vector3 scaleAtRest;
    private Vector2? placeAtRest; // known once an animation moves it: until then others may

    public AnimatedPart(CanvasGroup animatedPart, Widget widget)
    {
        (this.animatedPart, this.widget) = (animatedPart, widget);
        transform = animatedPart.sceneObject.rectangle;
        scaleAtRest = transform.localScale;
        maxScale = animatedPart.Find<UiComponentScreenFitter>()?.currentScale ?? widget.transform.localScale;
    }

    public Vector3 position
    {
        get => transform.position;
        set
        {
            placeAtRest ??= transform.anchoredPosition;
            transform.position = new(MathF.Round(value.X), MathF.Round(value.Y), value.Z); // else the letters tremble on the way
        }
    }

    public Vector3 scale
    {
        get => transform.localScale;
        set => transform.localScale = value;
    }
    public Vector3 maxScale { get; }
    public float alpha
    {
        get => animatedPart.alpha;
        set => animatedPart.alpha = value;
    }

    public Vector2 size
    {
        get
        {
            widget.world.canvases.LayOut();
            return transform.size;
        }
    }

    public IAnimationController? controller { get; set; }

    public void OnWidgetAnimationFinished(WidgetAnimationStage stage)
    {
        if (stage == WidgetAnimationStage.Close)
            widget.MakeInactive();
        else
            widget.MakeActive();
    }

    public void Drop()
    {
        controller?.Drop();
        controller = null;
    }

    /// <summary>
    /// Puts the part back to the state that its template gives it. The last animation may have left it otherwise, and the next may be of
    /// another kind.
    /// </summary>
    public void Restore()
    {
        Drop();
        alpha = 1;
        transform.localScale = scaleAtRest;
        if (placeAtRest is { } place)
            transform.anchoredPosition = place;
    }
}
