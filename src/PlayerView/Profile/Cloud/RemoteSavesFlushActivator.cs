namespace Viruzurive.PlayerView.Profile.Cloud;

public interface IRemoteSavesFlushActivator
{
    /// <summary>Has the profile saved at the end of the frame, or as soon as there is an account.</summary>
    void ForceRemoteSavesFlush();
}

/// <summary>Combines all requests to save the profile within a frame into one save.</summary>
public sealed class RemoteSavesFlushActivator : ObjectUnderProfiler, IRemoteSavesFlushActivator, IReleasable
{
    private readonly RemoveSavesFlushActivatorImpl impl;

    public RemoteSavesFlushActivator(IRemoteSaves remoteSaves)
    {
        SceneObject persistent = new("RemoveSavesFlushActivator");
        impl = persistent.Add(new RemoveSavesFlushActivatorImpl(remoteSaves));
        persistent.world.scenes.SurviveLoads(persistent);
    }

    public void ForceRemoteSavesFlush() => impl.ForceRemoteSavesFlush();

    public void Release()
    {
        if (impl.Exists())
            impl.sceneObject.Destroy();
    }

    private sealed class RemoveSavesFlushActivatorImpl(IRemoteSaves remoteSaves) : Component, IRemoteSavesFlushActivator
    {
        private bool forceSavesFlush;

        public void ForceRemoteSavesFlush() => forceSavesFlush = true;

        protected override void LateFrame()
        {
            if (!forceSavesFlush || !remoteSaves.activated)
                return;
            forceSavesFlush = false;
            remoteSaves.Flush();
        }
    }
}
