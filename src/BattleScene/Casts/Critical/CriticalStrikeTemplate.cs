/*
 * Builds the clip of a critical strike: two dark bars and a title under one group, wired to a
 * CriticalStrikeClip. The nested classes share this layout and differ only in the name, which ends
 * the path, and in the colour of the rays. The rays themselves are made later, by the clip's Play.
 */
namespace Viruzurive.BattleScene.Casts.Critical;

/// <summary>One clip for each power that a spell can have.</summary>
internal abstract class CriticalStrikeTemplate(string name, Vector4 rays) : ViewTemplate<CriticalStrikeClip>
{
    public const string Folder = "CriticalStrike/";

    /// <summary>The heights of the dark bars. The lower one hides the unit's panel.</summary>
    private const float UpperHeight = 88,
        LowerHeight = 152;
    private static readonly Vector4 ink = new(.165f, .106f, .18f, 1);

    /// <summary>
    /// The blade, for example, is found under "CriticalStrike/blade".
    /// </summary>
    public override string path => Folder + name;

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new(name, parent, rectangle: true);
        top.rectangle.Stretch();
        // Invisible until the clip's alpha is raised, and it lets touches through to what lies
        // below.
        CanvasGroup group = top.Add(new CanvasGroup { alpha = 0, blocksPointer = false });
        RectTransform upper = AddBar(1),
            lower = AddBar(0);
        Label title = top.transform.AddText(TextStyles.SceneTitle, align: new(0, .5f), name: "Title");
        // Added after the bars, so it lies over them. From 48 to 104 above the bottom edge, it
        // stands in the middle of the lower bar, which is 152 high.
        title.rectangle.Pin(Vector2.Zero, new(64, 48), new(800, 56));
        top.Add(
            new CriticalStrikeClip
            {
                group = group,
                title = title,
                upper = upper,
                lower = lower,
                rayColor = rays,
            }
        );
        return top;

        // Side is the height of the anchor: 1 for the top edge, 0 for the bottom one.
        RectTransform AddBar(float side)
        {
            Image bar = top.transform.AddPicture("solid", name: side > 0 ? "Upper" : "Lower");
            bar.color = ink;
            // The anchors set next replace the full stretch in height: both lie on one edge, so
            // the bar keeps the screen's width, with a width delta of 0, and grows inward from its
            // pivot.
            bar.rectangle.Stretch();
            (bar.rectangle.anchorMin, bar.rectangle.anchorMax, bar.rectangle.pivot) = (new(0, side), new(1, side), new(.5f, side));
            (bar.rectangle.anchoredPosition, bar.rectangle.sizeDelta) = (Vector2.Zero, new(0, side > 0 ? UpperHeight : LowerHeight));
            return bar.rectangle;
        }
    }

    /// <summary>
    /// A further power needs only a class like these, with a name of its own, since the name
    /// decides the path.
    /// </summary>
    internal sealed class Blade() : CriticalStrikeTemplate("blade", new(.89f, .27f, .36f, 1));

    internal sealed class Fire() : CriticalStrikeTemplate("fire", new(.95f, .45f, .17f, 1));

    internal sealed class Air() : CriticalStrikeTemplate("air", new(.48f, .73f, .85f, 1));

    internal sealed class Earth() : CriticalStrikeTemplate("earth", new(.48f, .65f, .24f, 1));

    internal sealed class Water() : CriticalStrikeTemplate("water", new(.18f, .5f, .82f, 1));

    internal sealed class Dark() : CriticalStrikeTemplate("dark", new(.43f, .29f, .62f, 1));

    internal sealed class Light() : CriticalStrikeTemplate("light", new(.91f, .68f, .2f, 1));
}
