/*
 * Chooses wording and ribbon by whether the beginning team is team1 of its match, which counts as
 * the player's.
 */
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Common.Texts;

namespace Viruzurive.Game.BattleView.Banners;

/// <summary>Who begins the battle.</summary>
public sealed class NotificationTall : NotificationText
{
    public void InitGameStart(Team team)
    {
        bool isPlayers = team == team.match.team1;
        Write(Localization.Loc(isPlayers ? "notify_start_player" : "notify_start_enemy", Localization.Dir.ui), isPlayers);
    }
}
