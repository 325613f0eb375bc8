using Viruzurive.Metagame.Duels.Battles;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Results;
using Viruzurive.PlayerView.Equipment.Skins;

namespace Viruzurive.Metagame.Duels.Lobby;

/// <summary>The way into the duels: the lobby, and from there a battle.</summary>
public sealed class PvpMode : ObjectUnderProfiler, IPvpMode
{
    private readonly IPvpModeEntrance entrance;
    private readonly IPvpModeLobby lobby;

    public PvpMode(IPvpModeEntrance entrance, IPvpModeLobby lobby, IPvpBattle battle)
    {
        (this.entrance, this.lobby) = (entrance, lobby);
        lobby.OnEnterBattle += () => battle.Enter(lobby.attackTeam); // all of them live as long
    }

    public event Action? OnActivated;

    public void Activate() =>
        entrance.EnterMode(() =>
        {
            OnActivated?.Invoke();
            lobby.Show();
        });
}

public delegate void PvpModeEnteredDelegate();

public interface IPvpModeEntrance
{
    /// <param name="enteredCallback">Called when the player is in the lobby; not when he has to stay outside, and has read why.</param>
    void EnterMode(PvpModeEnteredDelegate enteredCallback);
}

/// <summary>Opens the lobby after the latest results have been fetched and shown.</summary>
public sealed class PvpModeEntrance(
    IPvpModeUnlockCondition unlockCondition,
    IPvpChampionship championship,
    IHeroSkinController skinController
) : ObjectUnderProfiler, IPvpModeEntrance
{
    public void EnterMode(PvpModeEnteredDelegate enteredCallback) =>
        unlockCondition.Verify(() => championship.SyncResults(() => skinController.PvpHistoryOnHistoryRequest(() => enteredCallback())));
}
