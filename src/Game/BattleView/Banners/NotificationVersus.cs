/*
 * Plays the opening sound, writes both names, then shows the banner like any other.
 */
using System.Collections;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Game.BattleScene;

namespace Viruzurive.Game.BattleView.Banners;

/// <summary>Introduces both sides.</summary>
public sealed class NotificationVersus : NotificationText
{
    public IEnumerator Show(Match match, string? userCityName, string? enemyCityName)
    {
        GameService.AudioPlayer.PlaySound("battle_ui_start_vs_screen");
        // A side without a city name goes by its first unit, so it must then have one.
        Write($"{userCityName ?? NameOf(match.team1.units[0])} - {enemyCityName ?? NameOf(match.team2.units[0])}", player: false);
        yield return Show(tapTrigger: false);
    }
}
