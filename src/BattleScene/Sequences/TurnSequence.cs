using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Banners;
using Viruzurive.BattleScene.Steps;

namespace Viruzurive.BattleScene.Sequences;

/// <summary>
/// The base of the battle's start and of the change of turn: shows a step of the rules with banners between its events, then lets the next
/// unit act.
/// </summary>
public abstract class TurnSequence : GameSequence, IStepView
{
    protected NotificationHelper banners => scene.uiManager.Notification;
    protected Unit? player => scene.context.activeUnit;
    protected bool isUsersTurn => scene.context.activeTeam is { isPlayers: true };

    public abstract IEnumerator? Show(StepEvent happened);

    protected IEnumerator Play(IReadOnlyList<StepEvent> events)
    {
        scene.playback.Add(this);
        yield return scene.playback.Play(events);
        scene.playback.Remove(this);
    }

    /// <summary>Hands the turn over: the HUD takes input again, and whoever leads the unit may act.</summary>
    protected void HandOver()
    {
        scene.uiGameHud.UnlockInput();
        scene.uiGameHud.SetReviveActionEnabled(isUsersTurn);
        scene.context.ActivateActiveUnitLogic(forceOverride: false);
    }

    protected void TellNewTurn()
    {
        scene.status.NewTurn();
        if (isUsersTurn)
            scene.status.UserTurnStartedInRound(scene.match.team1.round);
    }

    /// <param name="isTold">Whether the round's written talk was heard before the game was closed.</param>
    protected static void SpeakOfRound(bool isTold = false)
    {
        if (!isTold)
            GameService.ScenarioSpeechManager.OnRoundStart();
        GameService.RandomSpeechManager.OnRoundStart();
    }

    /// <summary>Reports the new round and prepares its banner.</summary>
    protected IEnumerator AnnounceRound(int round)
    {
        BattleInjection.current?.OnStartNewRound(round);
        if (player is not { } unit)
            yield break;
        banners.round.InitRoundStart(unit);
        yield return scene.status.WaitWhileLocked();
    }
}
