/*
 * Lets a choice be made between two profiles; true in the callback keeps the local one.
 */
namespace Viruzurive.PlayerView.Profile.Cloud;

public delegate void ProfileConflictResolvedDelegate(bool useLocal);

public interface IProfileConflictResolver
{
    void Show(IOfflineProfile localProfile, IOfflineProfile remoteProfile, ProfileConflictResolvedDelegate resolvedCallback);
}
