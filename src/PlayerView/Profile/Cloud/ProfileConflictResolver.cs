/*
 * Turns a conflict between two profiles into a selection dialog. The remote profile is passed as a
 * JSON card, and the chosen user id is translated back into whether to use the local one.
 */
using System.Text.Json.Nodes;
using Viruzurive.PlayerView.Profile.Accounts;

namespace Viruzurive.PlayerView.Profile.Cloud;

public delegate void ProfileConflictResolvedDelegate(bool useLocal);

public interface IProfileConflictResolver
{
    void Show(IOfflineProfile localProfile, IOfflineProfile remoteProfile, ProfileConflictResolvedDelegate resolvedCallback);
}

public sealed class ProfileConflictResolver(IProfileSelector profileSelector) : ObjectUnderProfiler, IProfileConflictResolver
{
    /// <summary>
    /// With local id A and remote id B, choosing B gives false, while choosing A or closing the
    /// dialog gives true.
    /// </summary>
    public void Show(IOfflineProfile localProfile, IOfflineProfile remoteProfile, ProfileConflictResolvedDelegate resolvedCallback)
    {
        // The selector gets this as text, so the key names must match what it reads.
        JsonObject card = new()
        {
            ["city_name"] = remoteProfile.cityName,
            ["user_id"] = remoteProfile.userSocialId,
            ["city_level"] = remoteProfile.userLevel,
            ["gold_total"] = remoteProfile.goldTotal,
        };
        // Without a choice the player keeps his present profile: only a clear answer may replace it.
        profileSelector.Show(card.ToJsonString(), false, (selected, selectedUserId, _) =>
            resolvedCallback(!selected || selectedUserId == localProfile.userSocialId)
        );
    }
}
