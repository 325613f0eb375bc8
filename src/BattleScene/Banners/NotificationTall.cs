/*
 * Prepares colour and words for the given team; showing them takes a separate call of Show.
 */
using Viruzurive.Battle.Rules.Teams;

namespace Viruzurive.BattleScene.Banners;

/// <summary>Announces which side begins the battle.</summary>
public sealed class NotificationTall : NotificationBase
{
    public required Label text { get; init; }

    public void InitGameStart(Team team)
    {
        bool isPlayers = team.isPlayers;
        ShowSide(isPlayers);
        // Text extends the chosen key when the battle is only watched.
        text.text = Text(isPlayers, "notify_start_player", "notify_start_enemy");
    }
}
