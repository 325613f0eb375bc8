using Viruzurive.Player.Duels;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Duels.Lobby;

/// <summary>Whoever comes from a duel stands in the lobby again.</summary>
public sealed class PvpModeLobbyAutoEvent(IWidgetsStatusProvider widgets, IPvpModeBattleStateStorage storage, IPvpModeLobby lobby)
    : MetagameAutoEvent(widgets)
{
    public override AutoEventKind kind => AutoEventKind.Due;

    protected override void RunEvent()
    {
        if (!storage.pvpBattleJustFinished)
        {
            OnEventShown();
            return;
        }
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
