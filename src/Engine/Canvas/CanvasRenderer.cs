/*
 * Draws in two steps for each picture: Prepare lays out, paints the groups that fade as one and
 * collects the covered areas, then Draw walks each canvas from back to front. Both steps share
 * DrawBelow, which draws an object's graphics and then its children. The walk keeps its state in
 * fields: the current canvas, the painter's alpha and, while a group's picture is painted, the
 * transformation into it. Draw uses up the covers, so Prepare has to come first.
 */
using Viruzurive.Common.Logging;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Text;

namespace Viruzurive.Engine.Canvas;

/// <summary>
/// Draws the canvases of a world over its picture. Neighbours that share an atlas, and the letters on them, make one draw call.
/// </summary>
public sealed class CanvasRenderer(World world, Batch batch, Lazy<TextPainter> texts)
{
    private readonly CanvasPainter painter = new(batch, texts);
    private readonly GroupPictures pictures = new(batch);
    private readonly List<Transform> coveringWindows = []; // in the order of the batch's covered areas
    private CanvasRoot canvas = null!;
    /// <summary>
    /// Set only while a group's picture is painted; null means that places are those on the screen.
    /// </summary>
    private Matrix3x2? moved;

    /// <summary>Paints the groups that are shown as one picture. Call it before the world's picture is begun.</summary>
    public void Prepare()
    {
        world.canvases.LayOut(); // the last callers of this frame may have changed something
        pictures.Begin();
        IReadOnlyList<CanvasRoot> canvases = world.canvases.inDrawingOrder;
        for (int i = 0; i < canvases.Count; i++)
        {
            canvas = canvases[i];
            foreach (CanvasGroup group in world.canvases.Groups)
                if (
                    group.fadesAsOne
                    && group.transform.IsWithin(canvas.transform)
                    && pictures.Begin(group, canvas.scaleFactor) is { } place
                )
                {
                    moved = place;
                    // The group's own alpha is left out here, because it is applied when the
                    // finished picture is drawn.
                    painter.alpha = 1;
                    DrawBelow(group.transform);
                    moved = null;
                }
        }
        pictures.End();
        FindCovers();
    }

    public void Draw()
    {
        IReadOnlyList<CanvasRoot> canvases = world.canvases.inDrawingOrder;
        for (int i = 0; i < canvases.Count; i++)
        {
            canvas = canvases[i];
            painter.alpha = 1;
            Draw(canvas.transform);
        }
    }

    /// <summary>Frees the room in which groups were painted. The next one takes it anew.</summary>
    public void Release() => pictures.Release();

    private void Draw(Transform at)
    {
        SceneObject sceneObject = at.sceneObject;
        if (!sceneObject.active)
            return;
        float before = painter.alpha;
        IReadOnlyList<Component> components = sceneObject.components;
        bool isPicture = false;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is CanvasGroup { enabled: true } group)
            {
                // Groups multiply: .5 inside .5 leaves .25 for what lies below.
                painter.alpha *= group.alpha;
                // Inside a picture, nested groups are drawn piece by piece. A group without a
                // painted picture gives false and is drawn directly.
                isPicture = moved is null && painter.alpha > 0 && pictures.Draw(group, painter.alpha);
            }
        if (painter.alpha > 0 && !isPicture)
            DrawBelow(at);
        painter.alpha = before;
    }

    private void DrawBelow(Transform at)
    {
        IReadOnlyList<Component> components = at.sceneObject.components;
        Viewport? viewport = null;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is Graphic { enabled: true } graphic)
                Draw(graphic);
            else if (components[i] is Viewport { enabled: true } found)
                viewport = found;

        Rectangle clip = batch.clip;
        // Clips after the object's own graphics are drawn, so only its children are cut.
        if (viewport is not null)
            painter.Clip(viewport.Window, PlaceOf(at));
        IReadOnlyList<Transform> children = canvas.ChildrenOf(at);
        for (int i = 0; i < children.Count; i++)
        {
            if (coveringWindows.Count > 0)
                Uncover(children[i]);
            Draw(children[i]);
        }
        batch.clip = clip;
    }

    private void FindCovers()
    {
        coveringWindows.Clear();
        batch.covered.Clear();
        foreach (Cover cover in world.canvases.Covers)
        {
            if (cover.Area is not { } area)
                continue;
            Transform window = cover.transform;
            // Climbs to the direct child of the canvas, the level at which whole windows are drawn
            // one after another.
            while (window.parent is { } above && above.sceneObject.Find<CanvasRoot>() is null)
                window = above;
            coveringWindows.Add(window);
            batch.covered.Add(area);
        }
    }

    // The window is drawn from here on, so only what was drawn before lies behind it.
    private void Uncover(Transform window)
    {
        // Runs backwards because a window can have several covers, and removing one moves those
        // after it. Both lists must lose the same index.
        for (int i = coveringWindows.Count - 1; i >= 0; i--)
        {
            if (coveringWindows[i] != window)
                continue;
            coveringWindows.RemoveAt(i);
            batch.covered.RemoveAt(i);
        }
    }

    private void Draw(Graphic graphic)
    {
        if (graphic.alpha <= 0)
            return;
        try
        {
            graphic.Draw(painter, PlaceOf(graphic.transform));
        }
        catch (Exception fault)
        {
            Log.Error($"CanvasRenderer.Draw ~ a picture failed and is switched off [{graphic}]", fault);
            // Switched off, it can't fail again in the next picture, and the others are still
            // drawn.
            graphic.enabled = false;
        }
    }

    /// <summary>
    /// The object's own place is applied first, then the way into the picture. In a group grown to
    /// 3 pixels a unit on a canvas of scale 2, the second step is 2/3, so the group is painted at
    /// 2.
    /// </summary>
    private Matrix3x2 PlaceOf(Transform at) => moved is { } by ? at.localToWorld * by : at.localToWorld;
}
