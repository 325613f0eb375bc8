/*
 * Ends a battle in a fixed order: it locks the battle's logic and the player's input, has the
 * injection apply the result, waits for its answer, shows the banner and leaves. The flag on the
 * match, not on this object, keeps a second sequence from doing it again.
 */
using System.Collections;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Game.BattleScene.Status;
using Viruzurive.Game.BattleView.Banners;
using Viruzurive.Game.Metagame.BattleSetup;

namespace Viruzurive.Game.BattleScene.Sequences;

/// <summary>The end of a battle: its result is applied, then shown, then the player leaves. It runs once, whoever asks for it.</summary>
public sealed class WinSequence(Team winner, Action? onDone = null) : GameSequence
{
    protected override IEnumerator Coroutine()
    {
        // Without an injection it stops before the flag is set, and onDone is not called.
        if (winner.match.winProcessed || BattleInjection.current is not { } injection) yield break;
        // Set before the first wait, so that a sequence started meanwhile stops at the check
        // above.
        winner.match.winProcessed = true;
        scene.status.LockBattleLogic();
        injection.HidePauseView();
        scene.context.ActivateControl(null);
        GameService.AvailableActionsHelper.DisableAction(AvailableActionsHelper.Action.OPTIONS);
        scene.uiGameHud.SetSpellBookInteractable(false);
        scene.uiGameHud.LockInput();
        GameService.AudioPlayer.StopPlayList();

        bool isVictory = injection.IsVictory(winner);
        // The first ends the wait below; the second picks the sound and the banner. It follows the
        // success reported for a victory, so a win reported without success shows the defeat
        // banner, as a loss does.
        bool isApplied = false, isCelebrated = false;
        if (isVictory)
        {
            injection.SetScenarioSpeechConfigStatus("1");
            injection.ProcessSuccessBattleResult(success => (isApplied, isCelebrated) = (true, success));
        }
        else injection.ProcessLostBattleResult(() => isApplied = true);
        while (!isApplied) yield return null;

        NotificationHelper banners = scene.uiManager.Notification;
        GameService.AudioPlayer.PlaySound(isCelebrated ? "battle_ui_win" : "battle_ui_defeat");
        yield return (isCelebrated ? banners.victory : banners.defeat).Show(tapTrigger: true);
        // Called after the banner has closed but before the battle is left.
        onDone?.Invoke();
        scene.uiGameHud.UnlockInput();
        SceneManager.LeaveBattle();
    }
}
