using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Hud;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Clips;

namespace Viruzurive.BattleScene.Banners;

/// <summary>A banner over the battlefield. It waits until the one before has gone.</summary>
public class NotificationBase : HudPart
{
    private bool openAnimationActive;
    private bool closeAnimationActive;
    private bool givesWay;

    /// <summary>The background of a banner about the player's side; the next two are for the enemy's side and for neither.</summary>
    public SceneObject? bg_blue { get; init; }
    public SceneObject? bg_red { get; init; }
    public SceneObject? bg_gray { get; init; }

    /// <summary>Whether the banner closes by itself; otherwise it waits for a tap.</summary>
    public bool autoClose { get; init; } = true;
    public float pendingDuration { get; init; } = 1;

    public CanvasGroup canvasGroup { get; set; } = null!;

    /// <summary>Keeps the banner open after its time is up, for as long as this is set.</summary>
    public bool waitBeforeAutoClose { get; set; }

    protected static NotificationHelper helper => scene.uiManager.Notification;

    private Animator? appearanceAnimator { get; set; }
    private float? overriddenDuration { get; set; }

    public void BackgroundBlue() => ShowBackground(bg_blue);

    public void BackgroundRed() => ShowBackground(bg_red);

    public void BackgroundGray() => ShowBackground(bg_gray);

    public void OverridePendingDuration(float seconds) => overriddenDuration = seconds;

    /// <summary>Closes the banner before its time is up, because something else needs its place.</summary>
    public void GiveWay() => givesWay = true;

    public void OpenAnimationFinished() => openAnimationActive = false;

    public void CloseAnimationFinished() => closeAnimationActive = false;

    /// <param name="tapTrigger">Whether it takes a whole tap, not only a touch, to close the banner.</param>
    /// <param name="prepare">Writes the banner, once the one before has gone: that may be the same banner with other words.</param>
    public IEnumerator Show(bool tapTrigger, Action? prepare = null)
    {
        while (helper.IsLockCounter)
            yield return null;
        if (appearanceAnimator is null)
            yield break;
        prepare?.Invoke();
        givesWay = false;
        helper.IncreaseLockCounter();
        (canvasGroup.interactable, canvasGroup.blocksPointer) = (true, true);
        openAnimationActive = true;
        appearanceAnimator.Set(BannerClips.Open, true);
        while (openAnimationActive)
            yield return null;
        if (autoClose)
        {
            while (waitBeforeAutoClose)
                yield return null;
            double end = world.time.now + (overriddenDuration ?? pendingDuration);
            yield return Wait.Until(() => givesWay || world.time.now >= end);
        }
        else
            yield return WaitForTap(tapTrigger);
        closeAnimationActive = true;
        appearanceAnimator.Set(BannerClips.Open, false);
        while (closeAnimationActive)
            yield return null;
        (canvasGroup.interactable, canvasGroup.blocksPointer) = (false, false);
        helper.DecreaseLockCounter();
    }

    protected static string NameOf(Unit unit) => Localization.Loc(unit.hero.locId);

    /// <summary>What a banner says of one side. Gladiators are named by their colours, on which the player has bet.</summary>
    protected static string Text(bool isPlayers, string players, string enemys) =>
        Localization.Loc((isPlayers ? players : enemys) + (SceneContext.isOnlyWatched ? "_gladiators" : ""), Localization.Dir.ui);

    protected void ShowSide(bool isPlayers)
    {
        if (isPlayers)
            BackgroundBlue();
        else
            BackgroundRed();
    }

    protected override void Created()
    {
        canvasGroup ??= Get<CanvasGroup>();
        (canvasGroup.alpha, canvasGroup.interactable, canvasGroup.blocksPointer) = (0, false, false);
        appearanceAnimator = Find<Animator>();
        // The engine reports the end of every clip, so clips need no event of their own for it.
        if (appearanceAnimator is not null)
            appearanceAnimator.OnStateEnded += state =>
            {
                if (state == BannerClips.Opening)
                    OpenAnimationFinished();
                else if (state == BannerClips.Closing)
                    CloseAnimationFinished();
            };
    }

    private void ShowBackground(SceneObject? shown)
    {
        foreach (SceneObject? background in (ReadOnlySpan<SceneObject?>)[bg_blue, bg_red, bg_gray])
            if (background is not null)
                background.active = background == shown;
    }

    private IEnumerator WaitForTap(bool tapTrigger)
    {
        bool isClosed = false;
        if (tapTrigger)
            helper.StartFullScreenTriggerTap(() => isClosed = true);
        else
            helper.StartFullScreenTrigger(() => isClosed = true);
        while (!isClosed)
            yield return null;
        helper.StopFullScreenTrigger();
    }
}
