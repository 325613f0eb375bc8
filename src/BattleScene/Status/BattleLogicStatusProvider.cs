using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.BattleScene.Status;

/// <summary>What the pause window needs of a battle.</summary>
public interface IBattleLogicStatusProvider
{
    void LockBattleLogic();
    void UnlockBattleLogic();

    /// <summary>Cancels whatever the player was about to do.</summary>
    void ResetBattleStatus();
}

/// <summary>
/// Tells lessons, windows and others what happens in a battle, and lets them hold it. The battle's routines look at the lock at set
/// points: it goes on when everybody who locked it has unlocked it again.
/// </summary>
public sealed class BattleLogicStatusProvider(SceneManager scene) : ObjectUnderProfiler, IBattleLogicStatusProvider
{
    private int battleLogicLockIndex;

    /// <summary>Raised when a battle has begun, with the name of its map.</summary>
    public event Action<string>? OnLevelStarted;
    public event Action<string>? OnSpellCasted;
    public event Action<string>? OnSpellHolded;
    public event Action? OnTokensGenerated;
    public event Action? OnUnitMoved;
    public event Action? OnNextTurnSequenceEnd;
    public event Action? OnNextTurnButtonTap;

    /// <summary>Raised when the player clicks on something that the lesson doesn't allow yet.</summary>
    public event Action? OnElseTapped;

    /// <summary>Raised when the player has drawn another way from his hero than the one that the lesson asks for.</summary>
    public event Action? OnElseDrawn;
    public event Action? OnNewTurn;
    public event Action? OnRoundsLimitAchieved;
    public event Action<bool>? OnVictoryPopupShown;

    // These are fields, not events, since other classes invoke them or check for handlers.
    public Action? MoveActionStartedEvent;
    public Action? SpellActionStartedEvent;
    public Action<string>? SpellHoldActionStartedEvent;
    public Action? OnStartRevive;
    public Action? OnUserUnitDied;
    public Action? OnUserUnitRevived;
    public Action? OnReviveButtonActivated;
    public Action<int>? OnUserTurnStarted;
    public Action? OnKindredNomads;
    public Action? OnKindredWise;
    public Action? OnKindredFeat;
    public Action? OnKindredDamned;
    public Action? OnKindredChampions;
    public Action? OnSpellLuck;
    public Action? OnSpellEvade;
    public Action? OnMovepointsRefill;
    public Action? PopupEvent;
    public Action? TaskEvent;
    public Action<IReadOnlyList<IntVector2>, bool>? TaskArrowEvent;

    public bool IsBattleLogicLocked => battleLogicLockIndex > 0;

    public void LockBattleLogic() => battleLogicLockIndex++;

    public void UnlockBattleLogic() => battleLogicLockIndex = Math.Max(0, battleLogicLockIndex - 1);

    public void ResetBattleStatus() => scene.context.control?.Reset();

    /// <summary>Ends in the first frame in which nobody holds the battle.</summary>
    public IEnumerator WaitWhileLocked()
    {
        while (IsBattleLogicLocked)
            yield return null;
    }

    public void LevelStarted(string mapName) => OnLevelStarted?.Invoke(mapName);

    public void SpellCasted(string spellId) => OnSpellCasted?.Invoke(spellId);

    public void SpellHolded(string spellId) => OnSpellHolded?.Invoke(spellId);

    public void SpellHoldActionStarted(string spellId) => SpellHoldActionStartedEvent?.Invoke(spellId);

    public void TokensGenerated() => OnTokensGenerated?.Invoke();

    public void UnitMoved() => OnUnitMoved?.Invoke();

    public void MoveActionStarted() => MoveActionStartedEvent?.Invoke();

    public void SpellActionStarted() => SpellActionStartedEvent?.Invoke();

    public void NextTurnSequenceEnd() => OnNextTurnSequenceEnd?.Invoke();

    public void NewTurn() => OnNewTurn?.Invoke();

    public void UserTurnStartedInRound(int round) => OnUserTurnStarted?.Invoke(round);

    public void ElseTapped() => OnElseTapped?.Invoke();

    public void ElseDrawn() => OnElseDrawn?.Invoke();

    public void NextTurnButtonTap() => OnNextTurnButtonTap?.Invoke();

    public void StartRevive() => OnStartRevive?.Invoke();

    public void UserUnitDied() => OnUserUnitDied?.Invoke();

    public void UserUnitRevived() => OnUserUnitRevived?.Invoke();

    public void ReviveButtonActivated() => OnReviveButtonActivated?.Invoke();

    public void RoundsLimitAchieved() => OnRoundsLimitAchieved?.Invoke();

    public void VictoryPopupShow(bool victory) => OnVictoryPopupShown?.Invoke(victory);

    /// <summary>Switches the control by lessons on or off. While it is on, lessons play the units of both teams.</summary>
    public void EnableTutorialController(bool enable)
    {
        foreach (Team team in scene.match.teams)
            team.EnableTutorialControllerMode(enable);
        scene.context.ActivateActiveUnitLogic(forceOverride: false);
    }

    public void AllowGameCameraControl(bool allowCameraControl) => scene.gameCamera.EnableUserInput(allowCameraControl);

    public void DoCameraFocus(IntVector2 cameraCellPos) => scene.gameCamera.TotorialLookAtCell(cameraCellPos, onDone: null);

    public Routine StartCoroutine(IEnumerator routine) => scene.groundView.StartRoutine(routine);

    public void StopCoroutine(Routine? handle) => handle?.Stop();

    public Unit? GetActivePlayer() => scene.context.activeUnit;

    public void ActiveteNextTurn() => scene.uiGameHud.TurnEndInstant();
}
