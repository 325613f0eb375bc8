using Viruzurive.Player.Online;
using Viruzurive.Player.Storage;

namespace Viruzurive.PlayerView.Profile.Offline;

/// <summary>The id that the profile made up for itself, as it was when this was built.</summary>
public sealed class OfflineUserIdProvider(IUserInfoStorage userInfoStorage) : ObjectUnderProfiler, IGameServerUserIdProvider
{
    public string gameServerUserId { get; } = userInfoStorage.userGameId;
    public bool profileJustCreated => false;
}
