using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Windows.Animations;
using Viruzurive.Core.Windows.Fitting;

namespace Viruzurive.Core.Windows;

/// <summary>
/// The base of every window, dialog and full screen. It stands on the manager's stack from the start of its opening to the end of its
/// closing. Closed it stays active and is only hidden, so its routines go on.
/// </summary>
public abstract class Widget : ReleasableComponent, IWidget
{
    private const string CloseSound = "close_window";

    private WidgetAnimation? openAnimation;
    private WidgetAnimation? closeAnimation;
    private AnimatedPart? animationTarget;
    private bool opening;
    private bool closing;
    private Action? afterLeaving;

    public event Action<IWidget>? OnFullyOpened;
    public event Action<IWidget>? OnStartClosing;
    public event Action<IWidget>? OnClosed;

    /// <summary>Raised after <see cref="OnClosed"/>, unless the widget was opened again while it was closing.</summary>
    public event Action? OnLeft;

    /// <summary>Whether everything beneath the widget is darkened while it is on top.</summary>
    public bool fadeBackground { get; init; }
    public bool bornVisible { get; init; } = true;

    /// <summary>
    /// The sound that is played when the widget opens. Houses have none here, because the person at their door brings one.
    /// </summary>
    public string openSound { get; init; } = "";
    public bool ignoreBackButton { get; init; }
    public bool showInSingleMode { get; set; }
    public bool closeOnBackground { get; init; }

    /// <summary>Whether the widget only says something about the window beneath it, which the player goes on using.</summary>
    public bool isRemark { get; init; }

    /// <summary>Whether clicks and keys count from the first moment, even when the widget has opened by itself.</summary>
    public virtual bool answersAtOnce => false;

    /// <summary>
    /// Whether the widget is a whole screen rather than a window. Windows that are already open when it opens stay above it.
    /// </summary>
    public virtual bool isScreen => false;

    /// <summary>Whether the widget must be readable even while a curtain hides the screen.</summary>
    public bool liesAboveCurtain { get; init; }

    /// <summary>The part of the window that comes and goes by animation. Without one the window changes at once.</summary>
    public CanvasGroup? animatedPart { get; init; }
    public ScreenAspectFitConfig[] screenFitConfigs { get; init; } = [];

    public State state { get; protected set; }
    public virtual bool ignoreByBackButtonClose => ignoreBackButton;
    public virtual bool fadeBack => fadeBackground;
    public virtual bool singleMode
    {
        get => showInSingleMode;
        set => showInSingleMode = value;
    }
    public virtual bool closeOnBackgroundClick => closeOnBackground;

    protected CanvasGroup? canvasGroup { get; private set; }
    protected IAudioPlayer? audioPlayer { get; private set; }

    /// <summary>Whether the widget is closing: it can't be opened again before that has ended.</summary>
    protected bool isLeaving => state == State.Animated && !opening || state == State.Closed && UIManager.main.Holds(this);

    /// <summary>
    /// Whether the widget is open below another one. What it has to say now must come up: below a wait box nobody could answer it, and the
    /// box may be waiting for that answer.
    /// </summary>
    protected bool isCovered =>
        state != State.Closed && UIManager.main is IWidgetsStatusProvider { topWidget: var top } && !ReferenceEquals(top, this);

    /// <summary>Whether the widget was opened again while it was closing, and will come back at once.</summary>
    protected bool isAwaited => afterLeaving is not null;

    public virtual void Open()
    {
        if (state != State.Closed)
            return;
        if (openSound.Length > 0)
            UIManager.main.audioPlayer?.PlaySound(openSound);
        if (canvasGroup is not null)
            (canvasGroup.alpha, canvasGroup.blocksPointer) = (1, true);
        UIManager.main.MakeTopMost(this);
        animationTarget?.Restore();
        if (openAnimation is null || animationTarget is null)
        {
            MakeActive();
            return;
        }
        (state, opening) = (State.Animated, true);
        openAnimation.RunOn(animationTarget);
    }

    public virtual void OpenInstantly()
    {
        if (state != State.Closed)
            return;
        animationTarget?.Restore();
        MakeActive();
        UIManager.main.MakeTopMost(this);
    }

    public virtual void Close()
    {
        // A second call must not start the closing again, or repeated clicks would keep the widget from ever closing.
        if (state == State.Closed || state == State.Animated && !opening)
            return;
        OnStartClosing?.Invoke(this);
        // An opening that still goes on is ended first, so that its listeners are told.
        if (opening)
            animationTarget?.controller?.Stop();
        if (state == State.Closed)
            return;
        if (closeAnimation is null || animationTarget is null)
        {
            MakeInactive();
            return;
        }
        (state, opening, closing) = (State.Animated, false, true);
        if (canvasGroup is not null)
            canvasGroup.interactable = false; // it is still seen, but whoever has closed it wants none of its buttons
        if (fadeBack && !isRemark)
            UIManager.main.audioPlayer?.PlaySound(CloseSound);
        closeAnimation.RunOn(animationTarget);
    }

    /// <summary>Called for the back key. Windows with a single button do here what that button does.</summary>
    public virtual void GoBack() => Close();

    /// <summary>Called for Enter in a window without a main button, which closes if it is only there to be looked at.</summary>
    public virtual void Answer()
    {
        if (closeOnBackground)
            Close();
    }

    public virtual void CloseInstantly()
    {
        if (state == State.Closed)
            return;
        animationTarget?.Drop();
        MakeInactive();
    }

    public virtual void Hide() => Show(false);

    public virtual void Unhide() => Show(true);

    public virtual void SetSiblingLevel(int level)
    {
        transform.SetAsLastSibling();
        transform.siblingIndex -= level;
    }

    /// <summary>Called when another window covers this one. <see cref="MoveForeground"/> is called when this one is on top again.</summary>
    public virtual void MoveBackground() { }

    public virtual void MoveForeground() { }

    /// <summary>Called whenever the stack changes. A mere remark, such as a tooltip, covers nothing.</summary>
    protected internal virtual void ShowCovered(bool isCovered) { }

    protected internal void MakeActive()
    {
        Unhide();
        (state, opening) = (State.Opened, false);
        OnBecameActive();
        OnFullyOpened?.Invoke(this);
    }

    protected internal void MakeInactive()
    {
        Hide();
        (state, opening, closing) = (State.Closed, false, false);
        OnBecameInactive();
        OnClosed?.Invoke(this);
        Action? next = afterLeaving;
        afterLeaving = null;
        if (next is null)
            OnLeft?.Invoke();
        else
            next();
    }

    protected virtual void OnBecameActive() { }

    protected virtual void OnBecameInactive() { }

    /// <summary>
    /// Runs the action once the window has left the stack, or at once if the window isn't leaving. A later call takes the place of an
    /// earlier one.
    /// </summary>
    protected void WhenFree(Action? action)
    {
        if (isLeaving)
            afterLeaving = action;
        else
            action?.Invoke();
    }

    protected override void Created()
    {
        canvasGroup = Find<CanvasGroup>();
        if (bornVisible)
        {
            if (canvasGroup is not null)
                (canvasGroup.alpha, canvasGroup.blocksPointer) = (1, true);
            MakeActive();
            UIManager.main.MakeTopMost(this);
        }
        else
            MakeInactive();
        if (ScreenAspectFit.ScaleFor(world.view.aspect, screenFitConfigs) is { } scale)
            transform.localScale = new(scale);
    }

    protected override void FirstFrame()
    {
        UIManager manager = UIManager.main;
        foreach (WidgetAnimation own in sceneObject.components.OfType<WidgetAnimation>())
            if (own.animationStage == WidgetAnimationStage.Open)
                openAnimation ??= own;
            else
                closeAnimation ??= own;
        openAnimation ??= manager.openWidgetAnimation;
        closeAnimation ??= manager.closeWidgetAnimation;
        if (animatedPart is not null)
            animationTarget = new(animatedPart, this);
        audioPlayer = manager.audioPlayer;
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        animationTarget?.Drop();
        UIManager.Existing(world)?.Forget(this);
    }

    private void Show(bool seen)
    {
        if (canvasGroup is not null)
            (canvasGroup.alpha, canvasGroup.interactable, canvasGroup.blocksPointer) = (seen ? 1 : 0, seen && !closing, seen);
    }
}
