using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pointers;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.PlayerView.Messages.Reminders;

/// <summary>
/// A short message over the town, between its buttons, once neither a window nor another one lies there. It disappears by itself, at a
/// click, or when a window opens.
/// </summary>
public sealed class ReminderToast : ReleasableComponent, IPointerClickHandler
{
    private const float FadeSeconds = .35f,
        ReadSeconds = 7,
        QuietSeconds = .3f,
        Rise = 24;

    public required CanvasGroup group { get; init; }
    public required RectTransform bubble { get; init; }
    public required Label message { get; init; }
    public required Image speaker { get; init; }

    /// <param name="isFree">Whether the message's place is free. A window may have buttons or a speaker there.</param>
    /// <param name="isOutdated">Whether the words are no longer true. If they had to wait, they may never be said.</param>
    public void Say(string words, string figure, Func<bool>? isFree = null, Func<bool>? isOutdated = null)
    {
        message.text = words;
        speaker.Lend($"Atlas/HeroAvatars/{figure}");
        (group.alpha, group.blocksPointer) = (0, false);
        StartRoutine(Show(isFree ?? (static () => true), isOutdated ?? (static () => false)));
    }

    public void PointerClicked(PointerEventData data) => Leave();

    protected override void Destroyed()
    {
        base.Destroyed();
        world.tweens.Kill(this);
    }

    private IEnumerator Show(Func<bool> isFree, Func<bool> isOutdated)
    {
        bool hasWaited = false;
        // Between two windows that open by themselves its place is free for a moment, in which nobody can read.
        for (double freeSince = world.time.now; ; )
        {
            if (!isFree() || IsAnotherShown())
                (hasWaited, freeSince) = (true, world.time.now);
            else if (world.time.now - freeSince >= QuietSeconds)
                break;
            yield return null;
        }
        if (hasWaited && isOutdated())
        {
            sceneObject.Destroy();
            yield break;
        }
        Appear();
        double end = world.time.now + FadeSeconds + ReadSeconds;
        yield return Wait.Until(() => world.time.now >= end || !isFree());
        Leave();
    }

    private bool IsAnotherShown() => world.scenes.FindAll<ReminderToast>().Any(static other => other.group.blocksPointer);

    private void Appear()
    {
        group.blocksPointer = true;
        Vector2 place = bubble.anchoredPosition;
        bubble.anchoredPosition = place - new Vector2(0, Rise);
        Fade(1);
        world
            .tweens.To(() => bubble.anchoredPosition, value => bubble.anchoredPosition = value, place, FadeSeconds)
            .Ease(Easing.OutCubic)
            .For(this);
    }

    private void Leave()
    {
        group.blocksPointer = false;
        world.tweens.Kill(this);
        Fade(0).Then(() => sceneObject.Destroy());
    }

    private Tween Fade(float to) => world.tweens.To(() => group.alpha, value => group.alpha = value, to, FadeSeconds).For(this);
}

internal sealed class ReminderToastTemplate : ViewTemplate<ReminderToast>
{
    public const string Path = "Metagame/UI/Prefabs/ReminderToast";

    private const float Width = 430,
        Height = 92,
        Portrait = 96,
        Edge = 18;

    public override string path => Path;

    protected override SceneObject Build(Transform? parent)
    {
        Image panel = parent!.AddPicture("window/speech", Width, Height, "Reminder");
        panel.blocksPointer = true;
        panel.rectangle.Pin(new(.5f, 0), new(0, Edge), new(Width, Height));
        Label message = panel.transform.AddText(TextStyles.Body, align: new(0, .5f), wraps: true);
        message.rectangle.Stretch(Portrait + 12, 10, 22, 10);
        RectTransform face = panel.transform.AddPlace("Speaker").Pin(new(0, .5f), new(-4, 0), new(Portrait));
        face.AddPicture("portrait/ours/big").rectangle.Pin(new(.5f), Vector2.Zero, new(Portrait));
        Image bust = face.AddPlace("Face", Portrait, Portrait).sceneObject.Add<Image>();
        bust.rectangle.Pin(new(.5f), Vector2.Zero, new(Portrait));
        panel.sceneObject.Add(new CanvasLayer { kind = CanvasLayerKind.Icons });
        panel.sceneObject.Add(
            new ReminderToast
            {
                group = panel.sceneObject.Add(new CanvasGroup { fadesAsOne = true }),
                bubble = panel.rectangle,
                message = message,
                speaker = bust,
            }
        );
        return panel.sceneObject;
    }
}
