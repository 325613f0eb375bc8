/*
 * Fills in both teams and the wave's number, then runs the inherited Show.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Matches;

namespace Viruzurive.BattleScene.Banners;

/// <summary>Introduces the next enemies of a ladder.</summary>
public sealed class NotificationNewWave : NotificationBase
{
    public required NotificationVersusTeam player { get; init; }
    public required NotificationVersusTeam enemy { get; init; }
    public required Label waveNumber { get; init; }

    public IEnumerator Show(Match match, int waveNumber)
    {
        BackgroundRed();
        // Without a town's name the team's label stays as it is, and the levels stay hidden by
        // default.
        player.Init(match.team1, null);
        enemy.Init(match.team2, null);
        this.waveNumber.text = waveNumber.ToString(CultureInfo.InvariantCulture);
        yield return Show(tapTrigger: false);
    }
}
