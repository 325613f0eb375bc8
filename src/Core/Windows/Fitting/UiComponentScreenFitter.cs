/*
 * Scales an element once, when it is created, by the first configuration that suits the screen,
 * and lays it out anew if that configuration asks for it. The chosen scale is also kept for
 * animations to return to.
 */
namespace Viruzurive.Core.Windows.Fitting;

public sealed class UiComponentScreenFitter : UiLayoutFitter
{
    public UiComponentScreenFitterConfig[] configs { get; init; } = [];

    /// <summary>The element's full size, to which it returns after an animation.</summary>
    public Vector3 currentScale { get; set; } = Vector3.One;

    protected override void Created()
    {
        if (Choose(configs, static config => (config.screenDpi, config.screenDiagonal)) is not { } chosen)
            return;
        transform.localScale = currentScale = new(chosen.componentScale);
        if (chosen.changeLayout)
            LayOut(sceneObject.rectangle, chosen);
    }

    private static void LayOut(RectTransform place, UiComponentScreenFitterConfig wanted)
    {
        place.anchorMax = wanted.componentAnchorMax;
        place.anchorMin = wanted.componentAnchorMin;
        place.pivot = wanted.componentPivot;
        // Each value is read again just before it is replaced, so an absent one keeps what the
        // steps above have left there.
        place.sizeDelta = With(place.sizeDelta, wanted.width, wanted.height);
        place.offsetMin = With(place.offsetMin, wanted.offsetLeft, wanted.offsetBottom);
        place.offsetMax = With(place.offsetMax, wanted.offsetRight, wanted.offsetTop);
        place.anchoredPosition = With(place.anchoredPosition, wanted.xPosition, wanted.yPosition);
    }

    /// <summary>
    /// Only null keeps the present coordinate; a zero is set like any other number.
    /// </summary>
    private static Vector2 With(Vector2 now, float? x, float? y) => new(x ?? now.X, y ?? now.Y);
}
