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
/// What lies over the battlefield: the player's unit, the order of turns, and the buttons of the battle. It also counts who has locked the
/// player's input: taps count while nobody has.
/// </summary>
public sealed partial class UiGameHud : HudPart, IFieldHud
{
    public const float WideInitiativeScale = 1.25f;
    public const float WideOptionsScale = 1.5f;

    private const double MenuPauseSeconds = 1;
    private const float EdgeShare = 1 / 18f;

    private int inputBlockerCounter;
    private double menuBtnEventTs;
    private Action? onClickFullScreenTrigger;

    /// <summary>The press that goes on began while the button was nobody's.</summary>
    private bool pressedTooSoon;

    /// <summary>The turn that the player has ended while the camera was on its way.</summary>
    private int? turnToEnd;

    /// <summary>The player has ended the turn with the button.</summary>
    public event Action? OnTurnButtonTap;

    public required UiGameHudTeam playerTeam { get; init; }
    public required InputTrigger turnEndButton { get; init; }
    public required InputTrigger menuBtn { get; init; }
    public required InputTrigger stopCover { get; init; }
    public required RectTransform initiativeArea { get; init; }
    public required RectTransform optionsArea { get; init; }

    /// <summary>What the HUD leaves free of the battlefield.</summary>
    public required RectTransform visualRect { get; init; }

    /// <summary>What lies over the battlefield, piece by piece.</summary>
    public required RectTransform[] parts { get; init; }
    public required RectTransform adsBannerRect { get; init; }
    public required Transform randomSpeechViewRoot { get; init; }
    public required RandomSpeechView randomSpeechView { get; init; }
    public required UiGameHudShortTooltip shortTooltip { get; init; }
    public required UiGameHudGladiatorLeave gladiatorLeave { get; init; }

    /// <summary>For whoever works on the game; players have none.</summary>
    public UiGameHudCheat? cheatsTab { get; set; }

    public UiGameHudEnemySpells? enemySpellControl { get; set; }

    public bool InputEnabled { get; set; } = true;

    private CanvasGroup canvasGroup => Get<CanvasGroup>();
    private static IGameServicesProvider? Services => BattleInjection.current?.ServicesProvider;

    /// <summary>For a new battle, and again for every wave of one.</summary>
    public void Init()
    {
        spellBook = Services?.Get<IBattleSpellBook>();
        deadUnitsReviver = Services?.Get<IDeadUnitsReviver>();
        UnlinkEvents();
        canvasGroup.alpha = 1;
        Team ours = scene.match.team1;
        if ((UnitLedByPlayer ?? ours.GetAliveTurnUnit() ?? ours.deadUnits.LastOrDefault()) is { } unit)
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

    public void LockInput() => Lock(inputBlockerCounter + 1);

    public void UnlockInput() => Lock(inputBlockerCounter - 1);

    public void ResetLockInput() => Lock(0);

    public void OnTurnEndButton(InputTrigger trigger)
    {
        bool isMeant = !pressedTooSoon;
        pressedTooSoon = false;
        if (
            !isMeant
            || !MayEndTurn(scene.context)
            || GameService.AvailableActionsHelper.IsDisabled(AvailableActionsHelper.Action.NEXT_TURN)
        )
            return;
        turnToEnd = InputEnabled ? null : scene.context.turn;
        if (turnToEnd is not null)
            return;
        scene.status.NextTurnButtonTap();
        OnTurnButtonTap?.Invoke();
        TurnEndInstant();
    }

    /// <summary>A decided battle goes to whoever has set it up; else the turn passes on.</summary>
    public void TurnEndInstant()
    {
        SceneContext context = scene.context;
        // Who falls before the last enemy has won all the same.
        if (context is { winner: null, teamToRevive: { } beaten })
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

    /// <summary>Works while input is locked: the menu is the way out.</summary>
    public void MenuBtnEventTap(InputTrigger trigger)
    {
        if (GameService.AvailableActionsHelper.IsDisabled(AvailableActionsHelper.Action.OPTIONS) || world.time.now <= menuBtnEventTs)
            return;
        BattleInjection.current?.ShowPauseView();
        menuBtnEventTs = world.time.now + MenuPauseSeconds;
    }

    /// <summary>Not while a lesson has the player look elsewhere.</summary>
    public void ShowCheats(InputTrigger trigger)
    {
        if (!GameService.AvailableActionsHelper.IsDisabled(AvailableActionsHelper.Action.INITIATIVE_TAP))
            cheatsTab?.Show();
    }

    public void EnableGladiatorMode() => gladiatorLeave.sceneObject.active = true;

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

    /// <summary>The active unit if the player leads it, or the one of his team that acts next.</summary>
    public Unit? CalcNextPlayerUnit()
    {
        Team ours = scene.match.team1;
        if (UnitLedByPlayer is { } led)
            return led;
        if (scene.context.activeUnit is { } active && active.team == ours)
            return active;
        for (int looked = 0, slot = ours.currentIndex; looked <= ours.maxIndex; looked++, slot = slot + 1 < ours.maxIndex ? slot + 1 : 0)
            foreach (Unit unit in ours.units)
                if (unit.alive && unit.index == slot)
                    return unit;
        // Decided battles are shown to their end: the last one may have fallen by now.
        if (scene.context is { winner: null, teamToRevive: null })
            Log.Error("CalcNextPlayerUnit ~ not found");
        return null;
    }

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

    public void OnZoomChanged(GameCamera camera)
    {
        initiativeArea.localScale = new(camera.wideCameraMode ? WideInitiativeScale : 1);
        optionsArea.localScale = new(camera.wideCameraMode ? WideOptionsScale : 1);
    }

    /// <summary>In units of the battlefield.</summary>
    public Vector2 GetVisualRectSize() => visualRect.size * visualRect.lossyScale * WorldUnitsPerPixel;

    /// <summary>From the middle of the screen to the middle of what is free, in units of the battlefield.</summary>
    public Vector2 GetVisualRectOffset() => (visualRect.ToWorld(visualRect.rect.Middle) - world.view.size / 2) * WorldUnitsPerPixel;

    /// <param name="pixel">Of the screen. Beyond its edges, and so close to them that half a cell would be cut off, nothing is seen either.</param>
    public bool Hides(Vector2 pixel)
    {
        float edge = EdgeShare * world.view.height;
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
        // By then whoever lies above the HUD has taken the key.
        if (
            running.context?.control is { } control
            && world.input.keys.WentUp(Key.Escape)
            && !UIManager.main.tookBackKey
            && !control.OnBackKey()
            && menuBtn.sceneObject.active
        )
            MenuBtnEventTap(menuBtn);
        turnEndButton.Get<Button>().interactable = running.context is { } context && MayEndTurn(context);
        // It may have ended by itself meanwhile; the next one is somebody else's.
        if (turnToEnd != running.context?.turn)
            turnToEnd = null;
        else if (turnToEnd is not null && InputEnabled)
            OnTurnEndButton(turnEndButton);
    }

    protected override void Destroyed() => UnlinkEvents();

    private static Unit? UnitLedByPlayer =>
        scene.context.activeUnit is { } active && !scene.context.IsAiUnitControl(active) ? active : null;

    private float WorldUnitsPerPixel => scene.cameras.main.orthographicSize * 2 / world.view.height;

    /// <summary>The button belongs to whoever is at turn. It is lit exactly as long as it ends his turn.</summary>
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
        turnEndButton.EventTapBegin += BeginTurnEnd;
        turnEndButton.EventPointerExit += DropTurnEnd;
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

    // Each stands once, however often the HUD is set up.
    private void UnlinkEvents()
    {
        turnEndButton.EventTapBegin -= BeginTurnEnd;
        turnEndButton.EventPointerExit -= DropTurnEnd;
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

    // What the player has seen counts: the button is lit at the end of a frame.
    private void BeginTurnEnd(InputTrigger trigger, PointerEventData data) => pressedTooSoon = !turnEndButton.Get<Button>().interactable;

    private void DropTurnEnd(InputTrigger trigger) => pressedTooSoon = false;

    private void InputCoverTap(InputTrigger trigger, PointerEventData data)
    {
        Action? tapped = onClickFullScreenTrigger;
        StopFullScreenTrigger();
        tapped?.Invoke();
    }
}
