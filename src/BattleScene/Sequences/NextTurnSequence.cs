using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.BattleScene.Hud;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Sounds;
using Viruzurive.Core.Windows.Touch;

namespace Viruzurive.BattleScene.Sequences;

/// <summary>The turn passes from one unit to the next.</summary>
public sealed class NextTurnSequence : TurnSequence
{
    private bool reachedLimit;
    private bool isNewRound;

    public override IEnumerator? Show(StepEvent happened)
    {
        switch (happened)
        {
            case StepEvent.RoundsLimitReached:
                reachedLimit = true;
                return null;
            case StepEvent.RoundBegun begun:
                isNewRound = true;
                return ShowRound(begun.round);
            default:
                return happened is StepEvent.TurnPassed ? ShowChange() : null;
        }
    }

    protected override IEnumerator Coroutine()
    {
        UiGameHud hud = scene.uiGameHud;
        scene.context.ReleasePreview();
        scene.context.ActivateControl(null);
        TooltipWidget.MakeInvisible();
        hud.SetReviveActionEnabled(false);
        hud.SetSpellBookInteractable(false);
        hud.LockInput();
        yield return scene.steps.Arrive();
        yield return scene.playback.Watch(hud.WaitResourceConsumptionAnimationsEnd());
        hud.DropAnimatedObjects();

        yield return Play(scene.steps.ChangeTurn());
        if (reachedLimit)
        {
            if (BattleInjection.current is { } limited)
                yield return limited.ProcessLostBattleResultByRoundsLimit();
            yield break;
        }
        scene.uiStats.SynchAll();
        scene.groundView.StartRoutine(ShowTurn());
        yield return scene.status.WaitWhileLocked();
        HandOver();
        scene.status.NextTurnSequenceEnd();
        TellNewTurn();
        GameService.RandomSpeechManager.OnTurnStart();
        if (isNewRound && isUsersTurn)
            SpeakOfRound();
        BattleInjection.current?.HideHeroInfo();
        TooltipWidget.MakeInvisible();
    }

    private IEnumerator ShowRound(int round)
    {
        yield return AnnounceRound(round);
        GameService.AudioPlayer.PlaySound(NameAudioHelper.BattleUiRound);
        scene.groundView.StartRoutine(banners.round.Show(tapTrigger: false));
    }

    private IEnumerator ShowChange()
    {
        SelectionManager.LookAtUnit(player);
        yield return scene.status.WaitWhileLocked();
        yield return scene.uiGameHud.PlayTurnChange();
    }
}
