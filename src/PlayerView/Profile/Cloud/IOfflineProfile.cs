using Viruzurive.Player.Storage;

namespace Viruzurive.PlayerView.Profile.Cloud;

/// <summary>A profile, either the one that is played or one that was saved.</summary>
public interface IOfflineProfile
{
    IReadOnlyList<ILocalSaveChunk> chunks { get; }

    /// <summary>The id of the account that the profile belongs to; empty when there is none.</summary>
    string userSocialId { get; }
    string cityName { get; }
    void ConnectTo(string userId);
    int userLevel { get; }
    int goldTotal { get; }
}
