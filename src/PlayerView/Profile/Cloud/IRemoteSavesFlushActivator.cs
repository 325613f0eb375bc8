namespace Viruzurive.PlayerView.Profile.Cloud;

public interface IRemoteSavesFlushActivator
{
    /// <summary>Has the profile saved at the end of the frame, or as soon as there is an account.</summary>
    void ForceRemoteSavesFlush();
}
