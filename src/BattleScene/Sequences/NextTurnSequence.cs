/*
 * Passes the battle from one unit's turn to the next: locks the HUD, lets the finished step play
 * out, asks the rules for the change, plays its events in two parts and hands control over. Play
 * registers this object as a view of the playback, so that Show can turn events into displays and
 * note the rounds' limit and a new round in two fields. Coroutine reads those fields only after
 * the events have been played.
 */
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

        IReadOnlyList<StepEvent> change = scene.steps.ChangeTurn().events;
        // Splits the change after its last TurnPassed or RoundBegun, so that the new turn is
        // announced before its upkeep is shown. With TurnPassed, RoundBegun, StatChanged the last
        // index is 1, begins is 2, and StatChanged alone is upkeep. Without either event the index
        // is -1, begins is 0, and everything is upkeep.
        int begins = 1 + change.ToList().FindLastIndex(static happened => happened is StepEvent.TurnPassed or StepEvent.RoundBegun);
        yield return Play([.. change.Take(begins)]);
        StepEvent[] upkeep = [.. change.Skip(begins)];
        if (!upkeep.Any(static happened => happened is StepEvent.RoundsLimitReached))
            yield return AnnounceTurn(upkeep);
        yield return Play(upkeep);
        if (upkeep.Any(IsGain))
            yield return scene.playback.Watch(hud.WaitResourceConsumptionAnimationsEnd());
        // Set by Show while the events were played. The sequence then stops before HandOver, so it
        // gives nobody the turn.
        if (reachedLimit)
        {
            if (BattleInjection.current is { } limited)
                yield return limited.ProcessLostBattleResultByRoundsLimit();
            yield break;
        }
        scene.uiStats.SynchAll();
        yield return scene.status.WaitWhileLocked();
        HandOver();
        scene.status.NextTurnSequenceEnd();
        TellNewTurn();
        // The remark on the turn goes first. If it starts a talk, SpeakOfRound can no longer start
        // a random one, only the written one.
        GameService.RandomSpeechManager.OnTurnStart();
        if (isNewRound && isUsersTurn)
            SpeakOfRound();
        BattleInjection.current?.HideHeroInfo();
        TooltipWidget.MakeInvisible();
    }

    /// <summary>Announces whose turn it is. Only a unit that dies as its turn begins is named first, or it would get a turn over its grave.</summary>
    private IEnumerator AnnounceTurn(StepEvent[] upkeep)
    {
        if (player is not { } unit)
            yield break;
        yield return scene.status.WaitWhileLocked();
        banners.@short.GiveWay(); // the turn before may have been shorter than its banner
        Routine ribbon = scene.groundView.StartRoutine(banners.@short.Show(tapTrigger: false, () => banners.@short.InitTurnStart(unit)));
        bool falls = upkeep.Any(happened => happened is StepEvent.UnitDied died && died.unit == unit.id);
        // Waits only when the unit falls; otherwise the ribbon stays open beside the upkeep that
        // Coroutine plays next.
        while (falls && !ribbon.ended)
            yield return null;
    }

    /// <summary>Whether the new turn has given its unit something. The turn begins when the player has seen it.</summary>
    private static bool IsGain(StepEvent happened) =>
        happened is StepEvent.StatChanged { cause: StatCause.Regeneration or StatCause.TurnBonus };

    private IEnumerator ShowRound(int round)
    {
        yield return AnnounceRound(round);
        GameService.AudioPlayer.PlaySound(NameAudioHelper.BattleUiRound);
        scene.groundView.StartRoutine(banners.round.Show(tapTrigger: false));
    }

    private IEnumerator ShowChange()
    {
        SelectionManager.LookAtTurn(player);
        yield return scene.status.WaitWhileLocked();
        yield return scene.uiGameHud.PlayTurnChange();
    }
}
