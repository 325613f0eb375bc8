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
    public required SceneObject tapToCloseGo { get; init; }

    /// <param name="stake">What the battle is about. The player gets the time to read it: the banner then waits for a tap.</param>
    public IEnumerator Show(Match match, string? userCityName, string? enemyCityName, string stake = "")
    {
        BackgroundRed();
        stakeText.text = stake;
        autoClose = stake.Length == 0;
        player.Init(match.team1, userCityName, showLevels: !autoClose);
        enemy.Init(match.team2, enemyCityName, showLevels: !autoClose);
        stakeText.transform.parent!.sceneObject.active = tapToCloseGo.active = !autoClose;
        GameService.AudioPlayer.PlaySound(NameAudioHelper.BattleUiVsScreen);
        if (autoClose)
        {
            yield return Show(tapTrigger: false);
            yield break;
        }
        // The battle is held while the banner waits for a tap, so that nobody has to read against the clock.
        scene.status.LockBattleLogic();
        yield return Show(tapTrigger: false);
        scene.status.UnlockBattleLogic();
    }
}
