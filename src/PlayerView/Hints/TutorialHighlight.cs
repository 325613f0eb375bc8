/*
 * Darkens the screen for a lesson's step, cuts a hole for each bright element and decides which
 * touches get through. MakeVisible hides the holes of the step before, opens the widget and starts
 * a routine that, after the delay, hands one backlight to each element and fades the sheet. While
 * the sheet is enabled, LateFrame lists the holes anew. Pointer events are offered to the
 * backlights in list order, and a press, click or drag ends at the first one that accepts it.
 */
using Viruzurive.Engine.Pointers;

namespace Viruzurive.PlayerView.Hints;

/// <summary>
/// The dark sheet that lies over everything while a lesson shows something. Touches only reach what is bright; all others are reported as
/// clicks on the sheet.
/// </summary>
public sealed class TutorialHighlight
    : Widget,
        ITutorialHighlight,
        ITutorialClickHandler,
        IPointerClickHandler,
        IPointerDownHandler,
        IPointerUpHandler,
        IDragHandler
{
    private const float FadeSeconds = .25f;

    /// <summary>
    /// This is a pool that only grows: backlights that a step doesn't need stay in the list,
    /// hidden, and are still asked about touches.
    /// </summary>
    private readonly List<Backlight> backlights = [];
    private Routine? pendingShowing;

    public event Action? OnClick;

    public required DarkSheet sheet { get; init; }
    public required TouchArea faderImage { get; init; }

    /// <summary>Ends the lesson, for developers. Where it does nothing, as in players' games, it is hidden.</summary>
    public required Button cheatsButton { get; init; }

    /// <summary>Makes another hole with a pointer beside it.</summary>
    public required Func<TutorialHighlight, Backlight> backlightPrefab { get; init; }

    public override bool answersAtOnce => true;

    public void MakeVisible(ITutorialHighlightSettings settings, float startDelay)
    {
        // Hiding comes before the wait, so that the holes of the previous step don't stay during
        // the new step's delay.
        foreach (Backlight backlight in backlights)
            backlight.Hide();
        faderImage.blocksPointer = !settings.faderTransparentForClicks;
        Open();
        // Without this stop, a step still waiting out its delay would later put its own elements
        // over those of the new step.
        pendingShowing?.Stop();
        pendingShowing = StartRoutine(ShowDelayed(settings, startDelay));
    }

    public void MakeInvisible()
    {
        foreach (Backlight backlight in backlights)
            backlight.Hide();
        // A showing that still waits must end here, or it would light up its elements after the
        // lesson has hidden them.
        pendingShowing?.Stop();
        pendingShowing = null;
        faderImage.blocksPointer = false;
        cheatsButton.sceneObject.active = false;
        Fade(0);
        Close();
    }

    public bool IsBrightAt(Rectangle place)
    {
        foreach (Backlight backlight in backlights)
            if (backlight.IsAt(place))
                return true;
        return false;
    }

    public void PointerDown(PointerEventData data)
    {
        foreach (Backlight backlight in backlights)
            if (backlight.Press(data))
                return;
    }

    public void PointerUp(PointerEventData data)
    {
        // A release goes to all backlights, not just to the first that accepts it, because LetGo
        // doesn't report whether the press was its own.
        foreach (Backlight backlight in backlights)
            backlight.LetGo(data);
    }

    public void PointerClicked(PointerEventData data)
    {
        if (!data.isPrimary)
            return;
        // Gathered over the whole loop, so one lost element among several is enough; it only
        // counts when no backlight has taken the click.
        bool isLost = false;
        foreach (Backlight backlight in backlights)
        {
            if (backlight.Click(data))
                return;
            isLost |= backlight.isLost;
        }
        if (OnClick is not null)
            OnClick();
        // The element that should be bright doesn't exist, so the sheet is hidden: otherwise the player would be locked in.
        else if (isLost)
            MakeInvisible();
        else
            foreach (Backlight backlight in backlights)
                backlight.Recall();
    }

    public void DragBegan(PointerEventData data)
    {
        foreach (Backlight backlight in backlights)
            if (backlight.BeginDrag(data))
                return;
    }

    public void Dragged(PointerEventData data)
    {
        foreach (Backlight backlight in backlights)
            if (backlight.Drag(data))
                return;
    }

    public void DragEnded(PointerEventData data)
    {
        foreach (Backlight backlight in backlights)
            if (backlight.EndDrag(data))
                return;
    }

    protected override void Created()
    {
        base.Created();
        sheet.alpha = 0;
        sheet.enabled = faderImage.blocksPointer = cheatsButton.sceneObject.active = false;
    }

    protected override void LateFrame()
    {
        if (!sheet.enabled || state == State.Closed)
            return;
        // The holes are listed anew in each frame, so they follow elements that move. The sheet
        // compares the list with the painted one, so an unchanged list costs no painting.
        sheet.Clear();
        foreach (Backlight backlight in backlights)
            backlight.CutInto(sheet);
    }

    private IEnumerator ShowDelayed(ITutorialHighlightSettings settings, float startDelay)
    {
        if (startDelay > 0)
            yield return Wait.Seconds(startDelay);
        // Asked for only after the wait, because this call looks up the groups of targets that
        // appear during the step.
        IReadOnlyList<IBacklightSettings> bright = settings.backlightSettingsProvider.Get();
        // With one backlight in the pool and three elements, two more are made. With three and
        // two, the third stays hidden, as MakeVisible left it.
        while (backlights.Count < bright.Count)
            backlights.Add(backlightPrefab(this));
        for (int i = 0; i < bright.Count; i++)
            backlights[i].Show(bright[i]);
        cheatsButton.sceneObject.active = settings.showBlackout && cheatsButton.clicked is not null;
        Fade(settings.showBlackout ? 1 : 0);
        pendingShowing = null;
    }

    private void Fade(float to)
    {
        // The fades are registered under the sheet, so this ends a running one; otherwise two
        // would set alpha at once, and the end of an old fade-out could disable a sheet that is
        // fading in.
        world.tweens.Kill(sheet);
        if (to > 0)
            sheet.enabled = true;
        // A fade-out leaves the sheet enabled until its end, so that it can be seen fading.
        world.tweens.To(() => sheet.alpha, value => sheet.alpha = value, to, FadeSeconds).For(sheet).Then(() => sheet.enabled = to > 0);
    }
}
