using Viruzurive.Player.Online;
using Viruzurive.Player.Storage;

namespace Viruzurive.PlayerView.Profile.Offline;

/// <summary>Gives the id that the profile created for itself. The id is read once, when the provider is created.</summary>
public sealed class OfflineUserIdProvider(IUserInfoStorage userInfoStorage) : ObjectUnderProfiler, IGameServerUserIdProvider
{
    public string gameServerUserId { get; } = userInfoStorage.userGameId;
    public bool profileJustCreated => false;
}
