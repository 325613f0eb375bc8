/*
 * Flies a bubble in, keeps it for a while and fades it out, one remark at a time. Show fills in
 * text and pictures and starts both the opening move and the closing timer; the timer or a tap
 * leads to Hide, which fades the bubble and then tells the caller. The stored onComplete also
 * marks the bubble as open, since taps count only while it is set.
 */
using Viruzurive.BattleScene.Hud;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Pointers;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.BattleScene.Speech;

/// <summary>A remark in a bubble, and who makes it. It goes by itself, or at a tap, which also reaches what the bubble covers.</summary>
public sealed class RandomSpeechItemView : HudPart
{
    private Routine? autoClose;
    private Action? onComplete;

    public Vector3 startPos { get; init; } = new(100, 0, 0);
    public Vector3 normPos { get; init; }
    public Vector3 endPos { get; init; } = new(0, 20, 0);
    public float autoCloseTime { get; init; } = 3;
    public float startTime { get; init; } = .5f;
    public float endTime { get; init; } = .3f;
    public Easing easing { get; init; } = Easing.Linear;
    public required RectTransform bubble { get; init; }
    public required Image icon { get; init; }
    public required Label text { get; init; }
    public required CanvasGroup canvas { get; init; }
    public required SceneObject ours { get; init; }
    public required SceneObject theirs { get; init; }

    /// <param name="onComplete">Called once, when the bubble has disappeared.</param>
    public void Show(RandomSpeechManager.SequenceItem active, Action? onShown, Action? onComplete)
    {
        sceneObject.active = true;
        autoClose?.Stop();
        this.onComplete = onComplete;
        text.text = Localization.Loc("randomSpeech/" + active.item.locId);
        icon.sprite = scene.uiManager.pictures.Find(active.owner.hero.avatarMiniIcon);
        icon.sceneObject.active = icon.sprite is not null;
        ours.active = active.owner.team.isPlayers;
        theirs.active = !ours.active;
        (transform.localPosition, canvas.alpha) = (startPos, 0);
        Move(normPos, 1, startTime, onShown);
        // The timer runs from the start of the opening, so with the defaults of 3 and .5 seconds
        // the bubble rests for about 2.5.
        autoClose = StartRoutine(CloseLater());
    }

    public void Hide()
    {
        autoClose?.Stop();
        Move(endPos, 0, endTime, () =>
        {
            sceneObject.active = false;
            Action? told = onComplete;
            // Cleared before the call, since the caller may show the next remark at once, and
            // clearing it afterwards would wipe out that remark's callback.
            onComplete = null;
            told?.Invoke();
        });
    }

    protected override void Created()
    {
        canvas.alpha = 0;
        Listen(() => world.pointers.OnPressed += HideWhenPressed, () => world.pointers.OnPressed -= HideWhenPressed);
    }

    private void HideWhenPressed(SceneObject? pressed, PointerEventData data)
    {
        if (onComplete is not null && bubble.Contains(data.position))
            Hide();
    }

    private void Move(Vector3 to, float alpha, float fadeTime, Action? then)
    {
        // Stops the move under way, so that opening and closing do not pull at the same position
        // and opacity. The new move starts from wherever the bubble is.
        world.tweens.Kill(this);
        world
            .tweens.Sequence()
            .Append(
                world.tweens.To(() => transform.localPosition, value => transform.localPosition = value, to, startTime).Ease(Easing.Linear)
            )
            .Join(world.tweens.To(() => canvas.alpha, value => canvas.alpha = value, alpha, fadeTime).Ease(Easing.Linear))
            .Ease(easing)
            .For(this)
            .Then(() => then?.Invoke());
    }

    private IEnumerator CloseLater()
    {
        yield return Wait.Seconds(autoCloseTime);
        Hide();
    }
}
