using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.BattleScene.Hud;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleScene.Skins;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Sounds;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.BattleScene.Sequences;

/// <summary>The start of a battle up to the first choice: the sides are introduced, and the effects of the first turn are shown.</summary>
public sealed class GameStartSequence : TurnSequence
{
    private const float IntroductionSeconds = 4,
        BackSeconds = .4f,
        UsualCells = 10;

    private bool cleanStart;

    /// <summary>Makes the sequence begin afresh for a new wave, whatever is saved.</summary>
    public GameStartSequence CleanStart()
    {
        cleanStart = true;
        return this;
    }

    /// <summary>Shows nothing for single events. The first round is announced only when the first unit may act.</summary>
    public override IEnumerator? Show(StepEvent happened) => null;

    protected override IEnumerator Coroutine()
    {
        UiGameHud hud = scene.uiGameHud;
        TurnTimeOutAction timer = scene.uiManager.TurnTimeOutAction;
        scene.gameCamera.StopMoveTween();
        // The blow that has won the last wave was seen from near.
        scene.gameCamera.enableBoundings = true;
        scene.gameCamera.ZoomTo(UsualCells, Easing.InOutSine, BackSeconds, null);
        hud.ResetLockInput();
        SelectionManager.Clear();
        MatchSave? save = GameService.IngameSaveManager.Load(0);
        bool isLesson = scene.match.ground.mapName is "tutorial_final" or "tutorial2_final";
        if (isLesson)
        {
            GameService.AvailableActionsHelper.DisableAll();
            hud.HideMenuButton();
        }
        timer.IngameLoad(save?.timeOut);
        timer.AttachToTotorial();
        hud.LockInput();
        hud.SetSpellBookInteractable(false);
        SelectionManager.InitialCameraFocus();
        hud.PlayHudStartAnimation();
        bool goesOn = save is not null && !cleanStart;
        if (goesOn)
            GameService.ScenarioSpeechManager.PassOverRounds(scene.match.toldRound);
        else
            scene.context.startSequenceIndex = scene.match.toldRound = 0;
        GameService.DoSave();
        BattleInjection? injection = BattleInjection.current;
        if (injection?.ServicesProvider?.Get<IHeroSkinEventHandler>() is { } skins)
            skins.OnEvent(new BattleStartEvent(scene.match, injection.GetBattleType()));

        yield return Wait.Seconds(IntroductionSeconds);
        if (injection is not null)
            yield return scene.playback.Watch(injection.ShowStartNotification(banners));
        // Whoever is at turn in a battle that goes on later needn't be the one who began it.
        if (scene.context.activeTeam is { } beginners && (!goesOn || scene.context is { turn: 1, winner: null }))
        {
            banners.tall.InitGameStart(beginners);
            yield return banners.tall.Show(tapTrigger: false);
        }
        yield return Play(scene.steps.Start().events);
        SelectionManager.LookAtTurn(scene.context.activeUnit);
        scene.uiStats.SynchAll();
        bool wasDecided = scene.context.winner is not null; // the game was closed at the last blow
        scene.status.LevelStarted(scene.match.ground.mapName);
        // The player may act while the banners say so. The computer would be half across the field before anybody knew whose turn it is.
        bool isComputers = !isLesson && player is { } first && scene.context.IsAiUnitControl(first);
        if (isLesson)
            hud.UnlockInput();
        else if (!isComputers)
            HandOver();
        injection?.OnLevelStarted();
        if (player is { } begins)
        {
            yield return AnnounceRound(begins.team.round + 1);
            GameService.AudioPlayer.PlaySound(NameAudioHelper.BattleUiRound);
            yield return banners.round.Show(tapTrigger: false);
            if (player == begins && scene.context.winner is null) // a quick player may have ended his turn by now, or won
                yield return banners.@short.Show(tapTrigger: false, () => banners.@short.InitTurnStart(begins));
        }
        TellNewTurn();
        // Whoever greets the player does so only once.
        SpeakOfRound(isTold: goesOn && scene.match.toldRound > scene.match.team1.round);
        injection?.GameStartSequenceFinished();
        if (!isComputers)
            yield break;
        while (scene.uiManager.ScenarioSpeechView.isBusy)
            yield return null;
        if (wasDecided || scene.context.winner is null)
            HandOver();
    }
}
