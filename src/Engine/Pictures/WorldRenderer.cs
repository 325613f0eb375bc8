using Viruzurive.Common.Logging;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Text;

namespace Viruzurive.Engine.Pictures;

/// <summary>
/// Draws the world as its cameras see it. The pictures at the very back that stand still are painted once and copied while nothing about
/// them changes: a ground as large as the screen costs more than all that walks on it.
/// </summary>
public sealed class WorldRenderer(World world, Batch batch, Lazy<TextPainter> texts)
{
    private readonly WorldPainter painter = new(batch, texts);
    private readonly FadingGroups fading = new(batch);
    private readonly List<Camera> cameras = [];
    private Texture? standing;
    private (int Version, Rectangle Seen, int Count) standingFor;

    public void Draw()
    {
        cameras.Clear();
        foreach (Camera camera in world.Cameras)
            if (camera.isActive)
                cameras.Add(camera);
        if (cameras.Count == 0 || world.view.hidesWorld)
        {
            batch.Begin(Tint.Black);
            return;
        }
        cameras.Sort(static (a, b) => a.depth.CompareTo(b.depth));
        ReadOnlySpan<Renderer> all = world.renderers.Sorted();
        for (int i = 0; i < cameras.Count; i++)
        {
            Camera camera = cameras[i];
            painter.Look(camera);
            PaintFading(all);
            int from = i == 0 ? BeginWithStanding(camera, all) : 0;
            if (i > 0 && camera.backgroundColor.W > 0)
                batch.Clear(camera.backgroundColor);
            Draw(all[from..]);
        }
    }

    /// <summary>Frees the pictures that are kept on the driver.</summary>
    public void Release()
    {
        standing?.Release();
        standing = null;
        ReleaseFading();
    }

    /// <summary>Frees the room in which groups were painted to fade. The next one that fades takes it anew.</summary>
    public void ReleaseFading() => fading.Release();

    // Groups that fade are painted before the camera's picture begins, since every change of the target costs time.
    private void PaintFading(ReadOnlySpan<Renderer> all)
    {
        fading.Begin();
        bool isAny = false;
        foreach (Renderer renderer in all)
        {
            renderer.Group = null;
            if (!renderer.isDestroyed && renderer.isActive)
                Draw(renderer, isPreparation: true);
            if (!renderer.isPieced || renderer.alpha >= 1 || !IsSeen(renderer))
                continue;
            isAny = true;
            renderer.Group = fading.Add(new Corners(renderer.bounds, painter.view).Bounds.Grown(2));
            renderer.IsPaintedWhole = true;
            Draw(renderer);
            renderer.IsPaintedWhole = false;
        }
        if (isAny)
            fading.End();
    }

    /// <returns>How many pictures are on the screen already.</returns>
    private int BeginWithStanding(Camera camera, ReadOnlySpan<Renderer> all)
    {
        int count = 0;
        while (count < all.Length && all[count].stands)
            count++;
        if (count == 0)
        {
            batch.Begin(camera.backgroundColor);
            return 0;
        }
        int version = world.renderers.StandingVersion + batch.textures.Rebakes; // both only grow
        (int, Rectangle, int) wanted = (version, painter.seen, count);
        bool fits = standing is not null && standing.width == world.view.width && standing.height == world.view.height;
        if (fits && standingFor == wanted)
        {
            batch.Begin(standing!);
            return count;
        }
        // While the camera moves no painted picture can be kept, so the world is painted straight to the screen until the camera rests.
        if (!fits || standingFor.Seen != painter.seen)
        {
            standingFor = wanted with { Item1 = -1 };
            if (!fits)
            {
                standing?.Release();
                standing = batch.textures.CreateTarget(world.view.width, world.view.height);
            }
            batch.Begin(camera.backgroundColor);
            return 0;
        }
        batch.Into(standing!);
        batch.Clear(camera.backgroundColor);
        Draw(all[..count]);
        standingFor = wanted;
        batch.Begin(standing!);
        return count;
    }

    private void Draw(ReadOnlySpan<Renderer> renderers)
    {
        foreach (Renderer renderer in renderers)
            if (renderer.Group is { } group)
                group.Draw(batch, Tint.White.Faded(renderer.alpha));
            else if (IsSeen(renderer))
                Draw(renderer);
    }

    private bool IsSeen(Renderer renderer) =>
        !renderer.isDestroyed && renderer.isActive && renderer.alpha > 0 && painter.seen.Touches(renderer.bounds);

    private void Draw(Renderer renderer, bool isPreparation = false)
    {
        try
        {
            if (isPreparation)
                renderer.Prepare(painter);
            else
                renderer.Draw(painter);
        }
        catch (Exception fault)
        {
            Log.Error($"WorldRenderer.Draw ~ a picture failed and is switched off [{renderer}]", fault);
            renderer.enabled = false;
        }
    }
}
