using Viruzurive.Player.Online;

namespace Viruzurive.PlayerView.Profile.Offline;

/// <summary>Reports that the game is connected at all times, since an offline game has no connection to lose.</summary>
public sealed class OfflineConnectionStateHandler : ObjectUnderProfiler, IConnectionStateHandler
{
    public bool gameConnectToServer => true;

    public void HandleConnection() { }

    public void HandleDisconnect(string reason) { }

    public void HandleMultipleLogin() { }

    public void HandleSessionChange() { }

    public void HandleLoginProfileChanged() { }

    public void HandleServerUnavailable() { }
}
