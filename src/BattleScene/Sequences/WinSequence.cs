using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleScene.Hud.Results;
using Viruzurive.BattleScene.Skins;
using Viruzurive.BattleScene.Status;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Sounds;
using Viruzurive.Core.Windows.Touch;

namespace Viruzurive.BattleScene.Sequences;

/// <summary>The end of a battle: its result is applied, then shown, then the player leaves. It runs once, whoever asks for it.</summary>
public sealed class WinSequence(Team winner, Action? onDone = null) : GameSequence
{
    private const float MusicFadeSeconds = .4f;

    /// <summary>How long the player sees that he has won before he is asked how he likes the game.</summary>
    private const float SecondsBeforeRating = 1.1f;

    protected override IEnumerator Coroutine()
    {
        if (winner.match.winProcessed || BattleInjection.current is not { } injection)
            yield break;
        winner.match.winProcessed = true;
        yield return new Guarded(ShowResult(injection), static fault =>
            Log.Error("WinSequence ~ the player leaves before he has seen all of the result", fault)
        );
        // The battle stays in the background until the player has closed any window that still asks something.
        while ((UIManager.main as IWidgetsStatusProvider)?.topWidget is { fadeBack: true })
            yield return null;
        onDone?.Invoke();
        scene.uiGameHud.UnlockInput();
        SceneManager.LeaveBattle();
    }

    private IEnumerator ShowResult(BattleInjection injection)
    {
        StopBattle(injection);
        // The last words of whoever fell last are heard before the result, not under it.
        GameService.RandomSpeechManager.BreakOff();
        while (scene.uiManager.ScenarioSpeechView.isBusy)
            yield return null;

        bool isVictory = injection.IsVictory(winner);
        bool isApplied = false,
            isCelebrated = false;
        if (isVictory)
        {
            injection.SetScenarioSpeechConfigStatus("1");
            injection.ProcessSuccessBattleResult(success => (isApplied, isCelebrated) = (true, success));
        }
        else
            injection.ProcessLostBattleResult(() => isApplied = true);
        while (!isApplied)
            yield return null;
        // Reported before the banner, since the player may close the game while it is open.
        injection.ServicesProvider?.Get<IHeroSkinEventHandler>()?.OnEvent(new BattleEndEvent(isVictory, scene.match.team1.round));

        // What follows begins in silence. Until the last words are spoken the music goes on.
        GameService.AudioPlayer.FadeMusic(MusicFadeSeconds);
        yield return Wait.Seconds(MusicFadeSeconds);
        GameService.AudioPlayer.StopPlayList();
        new Celebration(scene).Begin(scene.context.winner ?? winner, isCelebrated); // a player may have bet on the losers
        UiVictoryPopup results = scene.uiManager.Notification.victoryPopup.InitWith(GameService.AudioPlayer);
        if (injection.showRewardsForBattle)
            results.Init(scene.match, winner, injection.GetBattleRewardInfo(), isCelebrated); // its pictures are there when they are seen
        if (isCelebrated)
            yield return Announce(injection);
        else
            yield return TellDefeat();
        if (isVictory && GameService.ScenarioSpeechManager.OnVictory())
            while (scene.uiManager.ScenarioSpeechView.isBusy)
                yield return null;
        if (injection.showRewardsForBattle)
        {
            if (isCelebrated)
                results.StayOnField();
            scene.uiGameHud.MakeVisible(false);
            GameService.AudioPlayer.PlaySound(isCelebrated ? NameAudioHelper.BattleUiWinRewards : NameAudioHelper.BattleUiDefeatRewards);
            yield return results.ShowCoroutine(onDone: null);
        }
    }

    private void StopBattle(BattleInjection injection)
    {
        scene.status.LockBattleLogic();
        injection.HidePauseView();
        injection.HideHeroInfo();
        TooltipWidget.MakeInvisible();
        scene.context.ActivateControl(null);
        GameService.AvailableActionsHelper.DisableAction(AvailableActionsHelper.Action.OPTIONS);
        scene.uiGameHud.SetSpellBookInteractable(false);
        scene.uiGameHud.LockInput();
    }

    /// <summary>Shows the sign of victory, while the winners cheer, until the player goes on.</summary>
    private IEnumerator Announce(BattleInjection injection)
    {
        NotificationHelper banners = scene.uiManager.Notification;
        if (injection.canBeRatedAfterBattle)
            banners.StartRoutine(OfferRating(injection));
        yield return new Fanfare(GameService.AudioPlayer).Announce(banners);
    }

    private static IEnumerator OfferRating(BattleInjection injection)
    {
        yield return Wait.Seconds(SecondsBeforeRating);
        injection.ServicesProvider?.Get<IRateMeController>()?.TryShow(RateMeReason.Win, injection.rateMeParameters);
    }

    private IEnumerator TellDefeat()
    {
        GameService.AudioPlayer.PlaySound(NameAudioHelper.BattleUiDefeat);
        yield return scene.uiManager.Notification.defeat.Show(tapTrigger: true);
    }
}
