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
    public required Label stakeText { get; init; }

    /// <param name="stake">What the battle is about; empty for a battle without a stake.</param>
    public IEnumerator Show(Match match, string? userCityName, string? enemyCityName, string stake = "")
    {
        BackgroundRed();
        bool hasStake = stake.Length > 0;
        stakeText.text = stake;
        stakeText.transform.parent!.sceneObject.active = hasStake;
        player.Init(match.team1, userCityName, showLevels: hasStake);
        enemy.Init(match.team2, enemyCityName, showLevels: hasStake);
        GameService.AudioPlayer.PlaySound(NameAudioHelper.BattleUiVsScreen);
        yield return Show(tapTrigger: false);
    }
}
