/*
 * Measures a turn against the game clock, shows its last seconds with a pulse and tells through
 * IsTimeOut when the time is up; ending the turn is left to the caller. Init reads the limits and
 * subscribes to the clock, whose ticks keep currentTime up to date. The time left follows from
 * currentTime and timeStamp, so starting, resetting and loading only move timeStamp. Lessons
 * suspend the countdown through the tutorial's events, and Release undoes both subscriptions.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.BattleScene;

/// <summary>Limits the player's turns where the battle asks for it, and counts their last seconds down. Lessons stop it.</summary>
public sealed class TurnTimeOutAction : ComponentUnderProfiler, IReleasable
{
    /// <summary>Extra time for the turn in which a battle is resumed, since the player has to find his way again.</summary>
    private const int SecondsMoreAfterRestart = 14;
    private const float PulseScale = 1.3f;
    private const float PulseSeconds = .3f;

    private IClock? clock;
    private ITutorial? tutorial;
    private bool modeEnabled;
    private bool isRunning;
    private bool isTutorialActive;
    private int currentTime;
    /// <summary>
    /// The clock's reading at which the turn counts as begun. After loading it can lie ahead of
    /// currentTime.
    /// </summary>
    private int timeStamp;
    private int _turnTime;
    private int _turnTimeShow;
    private string prevTimeString = "";

    /// <summary>Raised again and again while the turn's time runs, so that the battle can be saved during a long turn.</summary>
    public event Action? OnSaveRequest;

    public required Label text { get; init; }
    public required SceneObject root { get; init; }

    /// <summary>Called once for each battle.</summary>
    public void Init()
    {
        // Drops the subscriptions of an earlier call, so that no handler is attached twice. This
        // also detaches the tutorial, so AttachToTotorial belongs after Init.
        Release();
        modeEnabled = BattleInjection.current is { turnTimeoutLimitMode: true };
        if (!modeEnabled || BattleInjection.current?.ServicesProvider is not { } services)
            return;
        IBattleScreenConfig config = services.Require<IConfigsRepository>().GetConfig<IBattleScreenConfig>("")
            ?? throw new InvalidOperationException("Turns are limited, and nobody says to what.");
        (_turnTime, _turnTimeShow) = (config.turnTime, config.turnTimeShow);
        clock = services.Require<IClock>();
        // Read at once, because a turn may start before the first tick and would otherwise be
        // stamped with an old time.
        currentTime = clock.gameTime;
        clock.OnGameTimeChanged += OnGameTimeChanged;
    }

    /// <summary>Called again with each wave of enemies.</summary>
    public void AttachToTotorial()
    {
        DetachFromTutorial();
        tutorial = BattleInjection.current?.ServicesProvider?.Get<ITutorial>();
        if (tutorial is null)
            return;
        tutorial.OnStarted += StopForLesson;
        tutorial.OnCompleted += GoOnAfterLesson;
    }

    public void Release()
    {
        if (clock is not null)
            clock.OnGameTimeChanged -= OnGameTimeChanged;
        DetachFromTutorial();
        (clock, isTutorialActive) = (null, false);
        Hide();
    }

    public void StartTimer()
    {
        // Repeated calls give a running turn no new time; ResetTimer does that.
        if (isRunning)
            return;
        isRunning = true;
        ResetTimer();
    }

    /// <summary>
    /// The empty string lets the next visible tick write its text and pulse, even if the same time
    /// was shown before.
    /// </summary>
    public void ResetTimer() => (timeStamp, prevTimeString) = (currentTime, "");

    public void Hide()
    {
        SetVisible(false);
        isRunning = false;
    }

    /// <summary>
    /// With a turn of 60 seconds begun at 100, a clock at 145 leaves 60 + 100 - 145 = 15. The
    /// result goes below 0 once the time has run out.
    /// </summary>
    public int CalcTimeLeft() => _turnTime + timeStamp - currentTime;

    /// <summary>
    /// At exactly 0 the turn still goes on; it is over from -1.
    /// </summary>
    public bool IsTimeOut() => isRunning && modeEnabled && !isTutorialActive && CalcTimeLeft() < 0;

    public bool IsVisible() => CalcTimeLeft() < _turnTimeShow;

    public void SetVisible(bool show) => root.active = show;

    /// <summary>
    /// 75 gives 01:15. Just after the end, -5 gives 00:00, since a negative remainder counts as 0.
    /// </summary>
    public static string GetTime(int seconds) =>
        string.Create(CultureInfo.InvariantCulture, $"{seconds / 60:00}:{Math.Max(0, seconds % 60):00}");

    /// <summary>
    /// Saves the time left rather than timeStamp, so that it can be resumed at another reading of
    /// the clock.
    /// </summary>
    public TimeOutSave IngameSave() => new() { left = CalcTimeLeft(), active = isRunning };

    public void IngameLoad(TimeOutSave? save)
    {
        // Solves CalcTimeLeft for timeStamp, so Init must have run before. With a turn of 60, 20
        // left and the clock at 500, timeStamp becomes 474, and the time left is 60 + 474 - 500 =
        // 34, the saved 20 and the 14 extra.
        if (save is not null)
            (isRunning, timeStamp) = (save.active, currentTime + save.left - _turnTime + SecondsMoreAfterRestart);
    }

    protected override void Created() => SetVisible(false);

    protected override void Destroyed() => Release();

    private void DetachFromTutorial()
    {
        if (tutorial is null)
            return;
        tutorial.OnStarted -= StopForLesson;
        tutorial.OnCompleted -= GoOnAfterLesson;
        tutorial = null;
    }

    private void OnGameTimeChanged(int newTime)
    {
        // Kept up to date even while the timer stands still, so that the next start or reset
        // counts from now.
        currentTime = newTime;
        if (!isRunning || isTutorialActive)
        {
            SetVisible(false);
            return;
        }
        // Comes before the test of visibility, so that saves are also asked for in the long part
        // of the turn without a countdown.
        OnSaveRequest?.Invoke();
        if (!IsVisible())
            return;
        SetVisible(true);
        string left = GetTime(CalcTimeLeft());
        // An unchanged text, such as 00:00 after the end, doesn't pulse again.
        if (left == prevTimeString)
            return;
        text.text = prevTimeString = left;
        Pulse();
    }

    private void Pulse()
    {
        // Ends a pulse still under way, so that two tweens don't pull at the same scale.
        world.tweens.Kill(this);
        world.tweens.Sequence().Append(ScaleTo(PulseScale)).Append(ScaleTo(1)).Ease(Easing.OutCubic).For(this);
    }

    private Tween ScaleTo(float scale) =>
        world
            .tweens.To(() => text.transform.localScale, now => text.transform.localScale = now, new Vector3(scale, scale, 1), PulseSeconds)
            .Ease(Easing.Linear);

    private void StopForLesson(ITutorialScenario scenario) => isTutorialActive = true;

    private void GoOnAfterLesson(ITutorialScenario scenario)
    {
        isTutorialActive = false;
        // The clock ran on during the lesson. Without a new start that time would be taken from
        // the player's turn.
        ResetTimer();
    }
}
