using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Sounds;

namespace Viruzurive.BattleScene.Banners;

/// <summary>Introduces both sides at the start of a battle.</summary>
public sealed class NotificationVersus : NotificationBase
{
    public required NotificationVersusTeam player { get; init; }
    public required NotificationVersusTeam enemy { get; init; }

    public IEnumerator Show(Match match, string? userCityName, string? enemyCityName)
    {
        BackgroundRed();
        player.Init(match.team1, userCityName);
        enemy.Init(match.team2, enemyCityName);
        GameService.AudioPlayer.PlaySound(NameAudioHelper.BattleUiVsScreen);
        yield return Show(tapTrigger: false);
    }
}
