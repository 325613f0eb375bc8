using Viruzurive.Player.Online;

namespace Viruzurive.PlayerView.Profile.Offline;

/// <summary>Always connected: there is nothing to lose the connection to.</summary>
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
