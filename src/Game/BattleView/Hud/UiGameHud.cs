using System.Collections;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Engine.Controls;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Routines;
using Viruzurive.Game.BattleScene;
using Viruzurive.Game.BattleScene.Sequences;
using Viruzurive.Game.BattleScene.Status;
using Viruzurive.Game.Core.Lifetime;
using Viruzurive.Game.Core.Windows;
using Viruzurive.Game.Metagame.BattleSetup;

namespace Viruzurive.Game.BattleView.Hud;

/// <summary>What lies over the battlefield: the unit's numbers and spells, the end of the turn, the menu, and the lock on the player's input.</summary>
public sealed class UiGameHud : ComponentUnderProfiler
{
    private int _inputBlockerCounter;
    private Action? onClickFullScreenTrigger;

    public event Action? OnTurnButtonTap;

    public required SceneManager scene { get; init; }
    public required UiGameHudTeam playerTeam { get; init; }
    public required Button turnEndButton { get; init; }
    public required Button menuBtn { get; init; }
    public required Button stopCover { get; init; }

    public bool InputEnabled { get; private set; } = true;

    /// <summary>Carries what flies to the counters or rises over fighters.</summary>
    public required SceneObject consumptionAnimations { get; init; }

    public SceneObject GetConsumptionAnimationsRoot() => consumptionAnimations;

    /// <summary>How much is still on its way.</summary>
    public int CountAnimatedOnjects() => consumptionAnimations.transform.children.Count;

    public void Init()
    {
        scene.uiStats.isAnimated = () => CountAnimatedOnjects() > 0;
        turnEndButton.clicked = OnTurnEndButton;
        menuBtn.clicked = MenuBtnEventTap;
        stopCover.clicked = InputCoverTap;
        stopCover.sceneObject.active = false;
        scene.uiStats.OnSynchronised += UpdateView;
        UpdateView();
    }

    public void Release() => scene.uiStats.OnSynchronised -= UpdateView;

    public void LockInput() => Lock(_inputBlockerCounter + 1);
    public void UnlockInput() => Lock(_inputBlockerCounter - 1);
    public void ResetLockInput() => Lock(0);

    public void OnTurnEndButton()
    {
        if (!InputEnabled || scene.context.winner is not null || scene.context.activeUnit is not { } unit || scene.context.IsAiUnitControl(unit)) return;
        if (GameService.AvailableActionsHelper.IsDisabled(AvailableActionsHelper.Action.NEXT_TURN)) return;
        scene.status.NextTurnButtonTap();
        OnTurnButtonTap?.Invoke();
        TurnEndInstant();
    }

    /// <summary>A decided battle goes to whoever has set it up; else the turn passes on.</summary>
    public void TurnEndInstant()
    {
        SceneContext context = scene.context;
        if (context.teamToRevive is { } beaten)
        {
            if (scene.status.OnStartRevive is not null)
            {
                scene.status.StartRevive();
                return;
            }
            // Nobody is there who would revive it.
            context.TeamRevived();
            context.winner = beaten.opposite;
        }
        if (context.winner is null)
        {
            new NextTurnSequence().Start();
            return;
        }
        LockInput();
        context.ActivateControl(null);
        BattleInjection.current?.ProcessWinBattleResult(context);
    }

    public void MenuBtnEventTap()
    {
        if (!GameService.AvailableActionsHelper.IsDisabled(AvailableActionsHelper.Action.OPTIONS)) BattleInjection.current?.ShowPauseView();
    }

    public void HideMenuButton() => menuBtn.sceneObject.active = false;

    public void SetSpellBookInteractable(bool interactable)
    {
    }

    public void SetReviveActionEnabled(bool enabled)
    {
    }

    public void ShowStatEffect(int add, int remove, int need)
    {
    }

    public void ShowPreviewUnit() => UpdateView();

    /// <summary>The whole screen takes one tap.</summary>
    public void StartFullScreenTrigger(Action onClick)
    {
        onClickFullScreenTrigger = onClick;
        stopCover.sceneObject.active = true;
    }

    public void StopFullScreenTrigger()
    {
        onClickFullScreenTrigger = null;
        stopCover.sceneObject.active = false;
    }

    public void PlayHudStartAnimation()
    {
    }

    public IEnumerator PlayTurnChange()
    {
        UpdateView();
        yield return Wait.Seconds(.3f);
    }

    /// <summary>Numbers that fly are counted when they land.</summary>
    public IEnumerator WaitResourceConsumptionAnimationsEnd()
    {
        while (scene.playback.isShowing || CountAnimatedOnjects() > 0) yield return null;
    }

    public Vector2 GetVisualRectSize()
    {
        float height = scene.cameras.main.orthographicSize * 2;
        return new(height * world.view.aspect, height);
    }

    /// <summary>From the middle of the screen to the middle of what the HUD leaves free, in units of the world.</summary>
    public Vector2 GetVisualRectOffset() => default;

    public void UpdateView() => playerTeam.SetActiveUnit(scene.context.previewUnit ?? CalcNextPlayerUnit());

    /// <summary>The active unit, or the one of the player's that acts next.</summary>
    public Unit? CalcNextPlayerUnit()
    {
        Unit? active = scene.context.activeUnit;
        return active?.team == scene.match.team1 ? active : scene.match.team1.GetAliveTurnUnit();
    }

    protected override void Frame()
    {
        if (scene.context.control is null) return;
        UpdateView();
        if (world.input.keys.WentUp(Key.Escape) && !UIManager.main.tookBackKey && menuBtn.sceneObject.active) MenuBtnEventTap();
    }

    private void Lock(int locks)
    {
        _inputBlockerCounter = locks;
        InputEnabled = locks < 1;
    }

    private void InputCoverTap()
    {
        Action? tapped = onClickFullScreenTrigger;
        StopFullScreenTrigger();
        tapped?.Invoke();
    }
}
