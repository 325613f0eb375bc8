using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleScene.Hud.Gladiator;
using Viruzurive.BattleScene.Hud.Panel;
using Viruzurive.BattleScene.Revival;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.BattleScene.Speech;
using Viruzurive.BattleScene.Status;
using Viruzurive.BattleScene.Tools;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Cameras;
using Viruzurive.BattleView.Touch;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.BattleScene.Hud;

/// <summary>
/// The HUD over the battlefield: the player's unit, the order of turns, and the battle's buttons. It also counts the locks on the player's
/// input, which works only while there are none.
/// </summary>
public sealed partial class UiGameHud : HudPart, IFieldHud
{
    public const float WideInitiativeScale = 1.25f;
    public const float WideOptionsScale = 1.5f;

    private const double MenuPauseSeconds = 1;

    private int inputBlockerCounter;
    private double menuBtnEventTs;
    private Action? onClickFullScreenTrigger;

    /// <summary>The player has ended the turn with the button.</summary>
    public event Action? OnTurnButtonTap;

    public required UiGameHudTeam playerTeam { get; init; }
    public required InputTrigger turnEndButton { get; init; }
    public required InputTrigger menuBtn { get; init; }
    public required InputTrigger stopCover { get; init; }
    public required RectTransform initiativeArea { get; init; }
    public required RectTransform optionsArea { get; init; }

    /// <summary>The area of the screen in which the HUD leaves the battlefield visible.</summary>
    public required RectTransform visualRect { get; init; }

    /// <summary>The parts of the HUD that cover the battlefield.</summary>
    public required RectTransform[] parts { get; init; }
    public required RectTransform adsBannerRect { get; init; }
    public required Transform randomSpeechViewRoot { get; init; }
    public required RandomSpeechView randomSpeechView { get; init; }
    public required UiGameHudShortTooltip shortTooltip { get; init; }
    public required TurnReminder turnReminder { get; init; }
    public required UiGameHudGladiatorLeave gladiatorLeave { get; init; }

    /// <summary>The developers' panel; none in players' battles.</summary>
    public UiGameHudCheat? cheatsTab { get; set; }

    public UiGameHudEnemySpells? enemySpellControl { get; set; }

    public bool InputEnabled { get; set; } = true;

    private CanvasGroup canvasGroup => Get<CanvasGroup>();
    private static IGameServicesProvider? Services => BattleInjection.current?.ServicesProvider;

    /// <summary>Sets up the HUD for a new battle, and again for every wave.</summary>
    public void Init()
    {
        spellBook = Services?.Get<IBattleSpellBook>();
        deadUnitsReviver = Services?.Get<IDeadUnitsReviver>();
        UnlinkEvents();
        canvasGroup.alpha = 1;
        Team ours = scene.match.team1;
        if ((ours.GetAliveTurnUnit() ?? ours.deadUnits.LastOrDefault()) is { } unit)
            playerTeam.Init(unit);
        InitInitiativeBar();
        FillInitiativeBar();
        LinkEvents();
        stopCover.sceneObject.active = false;
        OnZoomChanged(scene.gameCamera);
        if (BattleInjection.current is { isReviveEnabled: true })
        {
            SetReviveActionEnabled(false);
            TestEnableReviveButton();
        }
        TestEnableSpellBook();
        ContinueLoading();
    }

    public void Release()
    {
        UnlinkEvents();
        spellBook = null;
        playerTeam.Release();
        ReleaseInitiativeBar();
    }

    public void MakeVisible(bool visible) => canvasGroup.alpha = visible ? 1 : 0;

    public void FadeOut(float seconds) =>
        world.tweens.To(() => canvasGroup.alpha, value => canvasGroup.alpha = value, 0, seconds).For(canvasGroup);

    public void LockInput() => Lock(inputBlockerCounter + 1);

    public void UnlockInput() => Lock(inputBlockerCounter - 1);

    public void ResetLockInput() => Lock(0);

    public void OnTurnEndButton(InputTrigger trigger)
    {
        if (!InputEnabled || !MayEndTurn(scene.context))
            return;
        if (GameService.AvailableActionsHelper.IsDisabled(AvailableActionsHelper.Action.NEXT_TURN))
        {
            scene.status.ElseTapped();
            return;
        }
        scene.status.NextTurnButtonTap();
        OnTurnButtonTap?.Invoke();
        scene.context.endedTurn = (scene.context.turn, ByItself: false);
        TurnEndInstant();
    }

    /// <summary>Ends the turn: the next one begins or, when the battle is decided, its result is processed.</summary>
    public void TurnEndInstant()
    {
        SceneContext context = scene.context;
        // A beaten team is revived only while nobody has won: it may have fallen just before the last enemy.
        if (context is { winner: null, teamToRevive: { } beaten })
        {
            if (scene.status.OnStartRevive is not null)
            {
                scene.status.StartRevive();
                return;
            }
            // No lesson is there to revive the team, so it has lost.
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

    /// <summary>Opens the menu, even while input is locked, so that the player can always leave.</summary>
    public void MenuBtnEventTap(InputTrigger trigger)
    {
        if (GameService.AvailableActionsHelper.IsDisabled(AvailableActionsHelper.Action.OPTIONS) || world.time.now <= menuBtnEventTs)
            return;
        BattleInjection.current?.ShowPauseView();
        menuBtnEventTs = world.time.now + MenuPauseSeconds;
    }

    /// <summary>Opens the developers' panel, unless a lesson has disabled it.</summary>
    public void ShowCheats(InputTrigger trigger)
    {
        if (!GameService.AvailableActionsHelper.IsDisabled(AvailableActionsHelper.Action.INITIATIVE_TAP))
            cheatsTab?.Show();
    }

    /// <param name="betOnBlue">Whether the player has bet on the side that stands at the left.</param>
    public void EnableGladiatorMode(bool betOnBlue)
    {
        gladiatorLeave.sceneObject.active = true;
        gladiatorLeave.bet.Get<LocalizedText>().key = betOnBlue ? "ui/ID_BET_ON_BLUE" : "ui/ID_BET_ON_RED";
    }

    public void HideMenuButton() => menuBtn.sceneObject.active = false;

    public UiGameHudTeam GetPlayerTeam() => playerTeam;

    public bool IsPreview() => scene.context.previewUnit is not null;

    public void UpdateView()
    {
        if (CalcNextPlayerUnit() is { } unit)
            playerTeam.SetActiveUnit(unit);
    }

    public void ShowPreviewUnit()
    {
        if ((scene.context.previewUnit ?? scene.context.activeUnit) is not { } unit)
            return;
        if ((unit.team == playerTeam.team ? unit : CalcNextPlayerUnit()) is { } shown)
            playerTeam.ShowPreviewUnit(shown);
    }

    /// <summary>The active unit if it is the player's, or the one of his team that acts next.</summary>
    public Unit? CalcNextPlayerUnit()
    {
        Team ours = scene.match.team1;
        if (scene.context.activeUnit is { } active && active.team == ours)
            return active;
        for (int looked = 0, slot = ours.currentIndex; looked <= ours.maxIndex; looked++, slot = slot + 1 < ours.maxIndex ? slot + 1 : 0)
            foreach (Unit unit in ours.units)
                if (unit.alive && unit.index == slot)
                    return unit;
        // While a decided battle is shown to its end, the player's last unit may already have fallen.
        if (scene.context is { winner: null, teamToRevive: null })
            Log.Error("CalcNextPlayerUnit ~ not found");
        return null;
    }

    /// <summary>Covers the whole screen until the next tap, which calls back wherever it lands.</summary>
    public void StartFullScreenTrigger(Action onClick)
    {
        onClickFullScreenTrigger = onClick;
        StartRoutine(CoverOnceSeen());
    }

    public void StopFullScreenTrigger()
    {
        onClickFullScreenTrigger = null;
        stopCover.sceneObject.active = false;
    }

    public void OnZoomChanged(GameCamera camera)
    {
        initiativeArea.localScale = new(camera.wideCameraMode ? WideInitiativeScale : 1);
        optionsArea.localScale = new(camera.wideCameraMode ? WideOptionsScale : 1);
    }

    /// <summary>The size of the part of the screen that the HUD leaves free, in units of the battlefield.</summary>
    public Vector2 GetVisualRectSize() => visualRect.size * visualRect.lossyScale * WorldUnitsPerPixel;

    /// <summary>The way from the middle of the screen to the middle of its free part, in units of the battlefield.</summary>
    public Vector2 GetVisualRectOffset() => (visualRect.ToWorld(visualRect.rect.Middle) - world.view.size / 2) * WorldUnitsPerPixel;

    /// <param name="pixel">A point of the screen. Points outside it count as hidden, and so do those near to its edges.</param>
    /// <param name="edgeShare">The width of the screen's edges that count as hidden, as a share of the screen's height.</param>
    public bool Hides(Vector2 pixel, float edgeShare)
    {
        float edge = edgeShare * world.view.height;
        if (MathF.Min(pixel.X, pixel.Y) < edge || MathF.Max(pixel.X - world.view.width, pixel.Y - world.view.height) > -edge)
            return true;
        foreach (RectTransform part in parts)
            if (GetScreenRect(part).Contains(pixel))
                return true;
        return false;
    }

    public int GetAdsBannerWidth()
    {
        world.canvases.LayOut();
        return (int)GetScreenRect(adsBannerRect).Size.X;
    }

    /// <summary>Where a part of the interface lies on the screen, in pixels.</summary>
    public static Rectangle GetScreenRect(RectTransform rectTransform)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        rectTransform.GetWorldCorners(corners);
        return Rectangle.Between(corners[0], corners[2]);
    }

    protected override void LateFrame()
    {
        if (SceneManager.Get is not { } running)
            return;
        // Checked late in the frame, when windows above the HUD have already had the chance to use the key.
        if (
            running.context?.control is { } control
            && world.input.keys.WentUp(Key.Escape)
            && !UIManager.main.tookBackKey
            && !world.keyboard.HasTaken(Key.Escape)
            && !control.OnBackKey()
            && menuBtn.sceneObject.active
        )
            MenuBtnEventTap(menuBtn);
        turnEndButton.Get<Button>().interactable = running.context is { } context && MayEndTurn(context);
    }

    protected override void Destroyed() => UnlinkEvents();

    private float WorldUnitsPerPixel => scene.cameras.main.orthographicSize * 2 / world.view.height;

    /// <summary>Whether the turn is the player's to end. The button is lit for as long, and doesn't flicker whenever the camera glides.</summary>
    private static bool MayEndTurn(SceneContext context) =>
        context is { winner: null, activeUnit: { } unit, control: not (null or ControlPlayer { mayBeEnded: false }) }
        && !context.IsAiUnitControl(unit);

    private void Lock(int locks)
    {
        inputBlockerCounter = locks;
        InputEnabled = locks < 1;
    }

    private void LinkEvents()
    {
        turnEndButton.EventTap += OnTurnEndButton;
        menuBtn.EventTap += MenuBtnEventTap;
        stopCover.EventTapBegin += InputCoverTap;
        spellBookButton.SpellBookTap += OnSpellBookTap;
        reviveButton.clicked = ReviveButtonTap;
        scene.gameCamera.OnZoomChanged += OnZoomChanged;
        if (BattleInjection.current is { isReviveEnabled: true })
        {
            scene.status.OnUserUnitDied += TestEnableReviveButton;
            scene.status.OnUserUnitRevived += TestEnableReviveButton;
        }
        scene.uiStats.isAnimated = () => CountAnimatedOnjects() > 0;
    }

    // Removes all event handlers before they are added again, since the HUD is set up several times.
    private void UnlinkEvents()
    {
        turnEndButton.EventTap -= OnTurnEndButton;
        menuBtn.EventTap -= MenuBtnEventTap;
        stopCover.EventTapBegin -= InputCoverTap;
        spellBookButton.SpellBookTap -= OnSpellBookTap;
        reviveButton.clicked = null;
        if (SceneManager.Get is not { } running)
            return;
        running.gameCamera.OnZoomChanged -= OnZoomChanged;
        running.status.OnUserUnitDied -= TestEnableReviveButton;
        running.status.OnUserUnitRevived -= TestEnableReviveButton;
    }

    // On a slow computer the player goes on before he has seen the first step of what he would stop. It is taken in the next picture.
    private IEnumerator CoverOnceSeen()
    {
        yield return null;
        yield return null;
        stopCover.sceneObject.active = onClickFullScreenTrigger is not null;
    }

    private void InputCoverTap(InputTrigger trigger, PointerEventData data)
    {
        Action? tapped = onClickFullScreenTrigger;
        StopFullScreenTrigger();
        tapped?.Invoke();
    }
}
