using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Frames;
using Viruzurive.Player.Storage;

namespace Viruzurive.PlayerView.Profile.Loading;

/// <summary>Flushes the profile at the end of every frame, after all late hooks, so that what belongs together is saved together.</summary>
public sealed class InLateUpdateFlushPolicy : ReleasableComponent
{
    private IDeviceDisk? disk;
    private bool released;

    public static InLateUpdateFlushPolicy Create(IDeviceDisk disk)
    {
        World world = World.current;
        // A released policy still exists until the end of its frame.
        InLateUpdateFlushPolicy? policy = world.scenes.FindAll<InLateUpdateFlushPolicy>().FirstOrDefault(existing => !existing.released);
        if (policy is null)
        {
            SceneObject persistent = new("ProgressFlushPolicy");
            policy = persistent.Add<InLateUpdateFlushPolicy>();
            world.scenes.SurviveLoads(persistent);
        }
        policy.disk = disk;
        return policy;
    }

    public override void Release()
    {
        released = true;
        base.Release();
    }

    protected override void Created() => Listen(() => world.hooks.OnFlush += Flush, () => world.hooks.OnFlush -= Flush);

    private void Flush() => disk?.Flush();
}
