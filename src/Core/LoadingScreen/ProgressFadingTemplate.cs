/*
 * Builds the curtain in code under the path that the locator gives for it: a stretched root that
 * carries the canvas group, the layer and the touch area, with two coloured halves that
 * ProgressFading then moves.
 */
namespace Viruzurive.Core.LoadingScreen;

internal sealed class ProgressFadingTemplate : ViewTemplate<ProgressFading>
{
    private const float Overlap = 2; // no light through the middle on the way

    public override string path => "Metagame/UI/Widgets/ProgressFading";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject made = new("ProgressFading", parent, rectangle: true);
        made.rectangle.Stretch();
        // ProgressFading fetches this group in Created, so it is added first.
        made.Add<CanvasGroup>();
        made.Add(new CanvasLayer { kind = CanvasLayerKind.Curtain });
        made.Add<TouchArea>();
        RectTransform top = AddHalf(made.transform, "Top", .5f, 1),
            bottom = AddHalf(made.transform, "Bottom", 0, .5f);
        made.Add(new ProgressFading { top = top, bottom = bottom });
        return made;
    }

    /// <summary>
    /// The range from and to is the part of the height that the half covers. On a curtain 600 high,
    /// 0 to .5 gives 300, and Overlap makes it 302.
    /// </summary>
    private static RectTransform AddHalf(Transform curtain, string name, float from, float to)
    {
        RectTransform half = curtain.AddPlace(name);
        (half.anchorMin, half.anchorMax, half.sizeDelta) = (new(0, from), new(1, to), new(0, Overlap));
        half.sceneObject.Add(new ColorFill { color = new(.165f, .106f, .18f, 1) });
        return half;
    }
}
