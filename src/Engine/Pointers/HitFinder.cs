/*
 * Asks the canvases from the last drawn to the first; the first target found ends the search, even
 * one that is not open. Only then are the areas tried through each camera, where the greatest
 * depth wins and drawing order settles equal depths. The list of areas belongs to the dispatcher
 * and changes as they are enabled and disabled.
 */
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Engine.Pointers;

/// <summary>Looks for the topmost thing under a point: first on the canvases, then in the world as the cameras see it.</summary>
internal sealed class HitFinder(World world, List<HitArea> areas)
{
    public Hit Find(Vector2 point)
    {
        IReadOnlyList<CanvasRoot> canvases = world.canvases.inDrawingOrder;
        for (int i = canvases.Count - 1; i >= 0; i--)
        {
            Hit hit = CanvasHits.Find(canvases[i], point);
            if (hit.target is not null)
                return hit;
        }
        return new(FindInWorld(point), isInterface: false, isOpen: true);
    }

    private SceneObject? FindInWorld(Vector2 point)
    {
        if (areas.Count == 0)
            return null;
        HitArea? found = null;
        int depth = int.MinValue;
        for (int i = 0; i < world.cameras.Count; i++)
        {
            Camera camera = world.cameras[i];
            if (camera.depth < depth)
                continue;
            Vector2 place = camera.ScreenToWorld(point);
            for (int a = 0; a < areas.Count; a++)
                if (areas[a].Contains(place) && (found is null || camera.depth > depth || IsAbove(areas[a], found)))
                    (found, depth) = (areas[a], camera.depth);
        }
        return found?.sceneObject;
    }

    /// <summary>
    /// An area without a picture gives way to any other at its depth, and never beats one with a
    /// picture.
    /// </summary>
    private static bool IsAbove(HitArea a, HitArea b) =>
        b.Seen is not { } below || a.Seen is { } above && RenderList.Compare(above, below) > 0;
}
