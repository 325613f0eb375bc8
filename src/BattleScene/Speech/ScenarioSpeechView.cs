/*
 * Runs one conversation at a time as a routine. Show starts PlayDialog inside the service's
 * semaphore; that waits for the routine given as before, then has the service run PlayLines, which
 * plays the phrases in order and passes over one that fails. PlayLine fills in face, name and
 * text, picks side and height, opens, waits for a tap or the time limit, and closes. The service
 * has to be set through InitWith before the first Show, while the audio player may be missing.
 * Opening tweens belong to the view and closing ones to canvasGroup, so each kind can be killed
 * alone.
 */
using Viruzurive.BattleView.Touch;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Talks;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.BattleScene.Speech;

/// <summary>Plays a written talk line by line. A line stays until the player has tapped, or for some seconds.</summary>
public sealed class ScenarioSpeechView : ComponentUnderProfiler
{
    /// <summary>
    /// Both are distances from the lower edge: Below is used after a victory, AboveHud when
    /// fighters stand at the usual place.
    /// </summary>
    private const float Below = 40,
        AboveHud = 168;

    private static readonly Vector3 mirrored = new(-1, 1, 1);

    /// <summary>
    /// PlayDialog clears it at its end. isBusy also asks the routine itself, so one that has ended
    /// doesn't block the next talk.
    /// </summary>
    private Routine? current;
    private IScenarioSpeechViewService? service;
    private IAudioPlayer? audioPlayer;
    /// <summary>
    /// Set by the tap event and by the wait in PlayLine, which reads it to end the line.
    /// </summary>
    private bool hideAction,
        isTopFree = true;
    /// <summary>
    /// The height as the template set it, read before the first move, because Put overwrites pivot
    /// and position.
    /// </summary>
    private (float Share, float Y)? usual;

    public required Image avatar { get; init; }

    /// <summary>The avatar with its frame.</summary>
    public required CanvasGroup avatarRoot { get; init; }
    public required SceneObject avatarLeft { get; init; }
    public required SceneObject avatarRight { get; init; }
    public required Label textField { get; init; }
    public required Label nameField { get; init; }
    public required SceneObject root { get; init; }
    public required CanvasGroup textRoot { get; init; }
    public required InputTrigger input { get; init; }
    public required CanvasGroup canvasGroup { get; init; }
    public float fadeTime { get; init; } = .3f;
    public float autoHideTime { get; init; } = 5;
    public Easing ease { get; init; } = Easing.InCubic;
    public float textStartYPosition { get; init; } = -100;
    public float textEndYPosition { get; init; }
    public float avatarStartXPosition { get; init; } = -310;
    public float avatarEndXPosition { get; init; } = -88;
    public float avatarShowDelay { get; init; } = .1f;

    public IScenarioSpeechViewService BattleService =>
        service ?? throw new InvalidOperationException("Nobody has said where the talks are played.");

    /// <summary>Whether a conversation is running or waiting.</summary>
    public bool isBusy => current is { ended: false };

    public ScenarioSpeechView InitWith(IScenarioSpeechViewService service)
    {
        this.service = service;
        return this;
    }

    public ScenarioSpeechView InitWith(IAudioPlayer audioPlayer)
    {
        this.audioPlayer = audioPlayer;
        return this;
    }

    /// <param name="onDone">Called when the conversation is over, but never if another one was already running.</param>
    /// <param name="before">The routine that has to end before the conversation begins.</param>
    public void Show(ScenarioSpeechDialog dialog, Action? onDone, IEnumerator? before = null)
    {
        if (isBusy)
            return;
        current = StartRoutine(BattleService.WhileBusySemaphore(PlayDialog(dialog, onDone, before)));
    }

    /// <summary>Plays the following conversations at the lower edge: after a victory the winners stand above, and the HUD is gone.</summary>
    public void LeaveTopFree() => isTopFree = false;

    /// <summary>Stops the conversation. The speakers' portraits may be released afterwards.</summary>
    public void StopPlayback()
    {
        // The routine goes first, or it could open the next line after the view was cleared. The
        // talk's onDone isn't called.
        current?.Stop();
        current = null;
        world.tweens.Kill(this);
        CloseInstant();
        SetAvatar(null);
    }

    public void Open()
    {
        // A closing fade left running would pull the new line's alpha down and then switch its
        // input off.
        world.tweens.Kill(canvasGroup);
        world.tweens.Kill(this);
        RectTransform face = avatarRoot.sceneObject.rectangle,
            words = textRoot.sceneObject.rectangle;
        (face.anchoredPosition, avatarRoot.alpha) = (face.anchoredPosition with { X = avatarStartXPosition }, 0);
        (words.anchoredPosition, textRoot.alpha) = (words.anchoredPosition with { Y = textStartYPosition }, 0);
        // With the default values the words start after .1 s and take .3 s, then the portrait
        // takes another .3 s: .7 s in all. OpenYield waits for fadeTime only, so the line's
        // reading time begins while this still runs.
        world
            .tweens.Sequence()
            .AppendDelay(avatarShowDelay)
            .AppendCall(() => audioPlayer?.PlaySound("open_tutorial_hero"))
            .Append(
                world.tweens.To(
                    () => words.anchoredPosition,
                    value => words.anchoredPosition = value,
                    words.anchoredPosition with
                    {
                        Y = textEndYPosition,
                    },
                    fadeTime
                )
            )
            .Join(world.tweens.To(() => textRoot.alpha, value => textRoot.alpha = value, 1, fadeTime))
            .Append(
                world.tweens.To(
                    () => face.anchoredPosition,
                    value => face.anchoredPosition = value,
                    face.anchoredPosition with
                    {
                        X = avatarEndXPosition,
                    },
                    fadeTime
                )
            )
            .Join(world.tweens.To(() => avatarRoot.alpha, value => avatarRoot.alpha = value, 1, fadeTime))
            .Ease(ease)
            .For(this);
        // The last closing left this at 0. The words and the portrait stay hidden through their
        // own alphas until their tweens begin.
        canvasGroup.alpha = 1;
        TakeInput(true);
    }

    public void Close()
    {
        // Input is held until the fade is over, so a tap on a fading line doesn't reach the battle
        // beneath.
        world.tweens.Kill(canvasGroup);
        world
            .tweens.To(() => canvasGroup.alpha, value => canvasGroup.alpha = value, 0, fadeTime)
            .For(canvasGroup)
            .Then(() => TakeInput(false));
    }

    public void CloseInstant()
    {
        world.tweens.Kill(canvasGroup);
        canvasGroup.alpha = 0;
        TakeInput(false);
    }

    public IEnumerator OpenYield()
    {
        Open();
        yield return Wait.Seconds(fadeTime);
    }

    public IEnumerator CloseYield()
    {
        Close();
        // As long as the fade in Close, so the next line isn't filled in while this one can still
        // be seen.
        yield return Wait.Seconds(fadeTime);
    }

    protected override void Created()
    {
        CloseInstant();
        input.EventTap += _ => hideAction = true;
    }

    private IEnumerator PlayDialog(ScenarioSpeechDialog dialog, Action? onDone, IEnumerator? before)
    {
        // Waited for outside ShowYield, so the service doesn't hold the battle yet, though isBusy
        // is already true.
        if (before is not null)
            yield return before;
        yield return BattleService.ShowYield(PlayLines(dialog));
        // Cleared before onDone, which may start the next waiting conversation: Show would drop
        // that one if the view still counted as busy.
        current = null;
        onDone?.Invoke();
    }

    // A line that can't be shown must not hold the battle for ever.
    private IEnumerator PlayLines(ScenarioSpeechDialog dialog)
    {
        foreach (ScenarioSpeechPhrase phrase in dialog.dialog)
            yield return new Guarded(PlayLine(phrase), fault =>
                Log.Error($"ScenarioSpeechView.PlayLines ~ passed over [{phrase.locId}]", fault)
            );
    }

    private IEnumerator PlayLine(ScenarioSpeechPhrase phrase)
    {
        SetAvatar(BattleService.FindHeroAvatar(phrase.heroId));
        nameField.text = BattleService.FindHeroName(phrase.heroId);
        nameField.sceneObject.active = nameField.text.Length > 0;
        textField.text = Localization.Loc("speech/" + phrase.locId);
        // The enemy's frame needs both: a friend who speaks on the right keeps the left frame,
        // which is mirrored along with the root.
        avatarRight.active = phrase is { alignRight: true, isFriend: false };
        avatarLeft.active = !avatarRight.active;
        PutAside(root.rectangle, phrase.alignRight);
        // The root's scale of -1 moves the portrait to the other side. The texts are mirrored once
        // more, and -1 * -1 = 1 keeps them readable.
        root.transform.localScale =
            textField.transform.localScale =
            nameField.transform.localScale =
                phrase.alignRight ? mirrored : Vector3.One;
        // Has to follow the side and the mirroring, since it tests the corners that result from
        // them.
        PutWhereNobodyStands(root.rectangle);
        yield return OpenYield();
        hideAction = false; // a tap while the line was opening was meant for something else
        for (double end = world.time.now + autoHideTime; world.time.now < end && !hideAction; )
        {
            yield return null;
            // Keeps a tap that the event has already noted; TakeAnswer is still called then, as |=
            // evaluates both sides.
            hideAction |= world.TakeAnswer();
        }
        yield return CloseYield();
        SetAvatar(null);
    }

    // The avatar's pivot lies at the edge of the screen, where the avatar is mirrored for the right side.
    private static void PutAside(RectTransform place, bool right)
    {
        // Starting from the absolute value makes repeated calls harmless: 104 becomes -104 on the
        // right, stays so for a second line there, and is 104 again on the left.
        float away = MathF.Abs(place.anchoredPosition.X);
        place.anchorMin = place.anchorMax = new(right ? 1 : 0, place.anchorMax.Y);
        place.anchoredPosition = place.anchoredPosition with { X = right ? -away : away };
    }

    private void PutWhereNobodyStands(RectTransform place)
    {
        if (!isTopFree)
        {
            Put(0, Below);
            return;
        }
        (float share, float y) = usual ??= (place.pivot.Y, place.anchoredPosition.Y);
        // Goes back to the usual height first, as the previous line may have been moved down.
        Put(share, y);
        if (!BattleService.IsTaken(PlaceOf(place)))
            return;
        Put(0, AboveHud);
        // When both places are taken, the usual one wins.
        if (BattleService.IsTaken(PlaceOf(place)))
            Put(share, y);

        // Anchors and pivot get the same share, so y counts from that edge: share 1 with -80 hangs
        // 80 below the top, share 0 with 168 stands 168 above the bottom. X stays as PutAside left
        // it.
        void Put(float share, float y)
        {
            (place.anchorMin, place.anchorMax) = (place.anchorMin with { Y = share }, place.anchorMax with { Y = share });
            (place.pivot, place.anchoredPosition) = (place.pivot with { Y = share }, place.anchoredPosition with { Y = y });
        }
    }

    private static Rectangle PlaceOf(RectTransform place)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        place.GetWorldCorners(corners);
        // Corners 0 and 2 lie opposite each other. In a mirrored root they swap sides, so minimum
        // and maximum are taken instead of trusting their order.
        return Rectangle.Between(Vector2.Min(corners[0], corners[2]), Vector2.Max(corners[0], corners[2]));
    }

    /// <summary>
    /// Without a face the whole avatar is switched off, frame included.
    /// </summary>
    private void SetAvatar(Sprite? face)
    {
        avatar.sprite = face;
        avatarRoot.sceneObject.active = face is not null;
    }

    /// <summary>
    /// A closed view must let touches through, because its input area covers most of the screen.
    /// </summary>
    private void TakeInput(bool takes) => (canvasGroup.blocksPointer, canvasGroup.interactable) = (takes, takes);
}
