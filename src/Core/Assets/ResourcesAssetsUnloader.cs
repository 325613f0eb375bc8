/*
 * Gathers requests to free unused assets and serves them together at the end of a frame.
 * ForceUnload only raises a flag; LateFrame starts the sweep and lowers it.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Resources;

namespace Viruzurive.Core.Assets;

/// <summary>Frees assets that nobody uses any more. However many are released in a frame, it runs once.</summary>
public sealed class ResourcesAssetsUnloader : ComponentUnderProfiler
{
    private bool forceUnload;
    private UnloadRequest? currentUnloadOperation;

    public static ResourcesAssetsUnloader Create()
    {
        World world = World.current;
        // One component serves the whole world: a second loader finds the first one's here.
        if (world.scenes.Find<ResourcesAssetsUnloader>() is { } existing)
            return existing;
        SceneObject persistent = new("ResourcesUnloader");
        world.scenes.SurviveLoads(persistent);
        return persistent.Add<ResourcesAssetsUnloader>();
    }

    public void ForceUnload() => forceUnload = true;

    protected override void LateFrame()
    {
        // While a sweep is still running the flag stays up, so a request made meanwhile is served
        // by a later frame's sweep.
        if (!forceUnload || currentUnloadOperation is { ended: false })
            return;
        currentUnloadOperation = world.resources.UnloadUnused();
        forceUnload = false;
    }
}
