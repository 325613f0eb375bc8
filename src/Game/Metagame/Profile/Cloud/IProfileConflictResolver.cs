/*
 * Takes the local and the remote profile, in that order, and reports the outcome through a
 * callback.
 */
namespace Viruzurive.Game.Metagame.Profile.Cloud;

public interface IProfileConflictResolver
{
    void Show(IOfflineProfile localProfile, IOfflineProfile remoteProfile, ProfileConflictResolvedDelegate resolvedCallback);
}
