/*
 * Shows the lobby if a duel has just ended and reports the event as shown only when the lobby has
 * opened; otherwise it reports at once.
 */
using Viruzurive.Player.Duels;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Duels.Lobby;

/// <summary>Opens the lobby again for a player who comes from a duel.</summary>
public sealed class PvpModeLobbyAutoEvent(IWidgetsStatusProvider widgets, IPvpModeBattleStateStorage storage, IPvpModeLobby lobby)
    : MetagameAutoEvent(widgets)
{
    protected override void RunEvent()
    {
        if (!storage.pvpBattleJustFinished)
        {
            OnEventShown();
            return;
        }
        // Subscribed before Show, so that a lobby which opens within that call is noticed too.
        lobby.OnOpened += LobbyOpened;
        lobby.Show();
        storage.pvpBattleJustFinished = false;
    }

    private void LobbyOpened()
    {
        lobby.OnOpened -= LobbyOpened;
        OnEventShown();
    }
}
