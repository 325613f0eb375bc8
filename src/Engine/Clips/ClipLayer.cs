using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Clips;

/// <summary>One clip that plays on an object; several layers play side by side.</summary>
internal sealed class ClipLayer(Animator animator, Clip clip, float phase)
{
    private readonly Transform?[] targets = Resolve(animator.transform, clip);
    private readonly IFadable?[] fadables = new IFadable?[clip.Tracks.Count];
    private float elapsed = phase * clip.length;
    private int nextMark = CountMarks(clip, phase * clip.length);

    public Clip Clip => clip;
    public bool Ended { get; private set; }

    /// <summary>Advances the clip and calls every mark on the way, in order, even when all are passed in one step.</summary>
    public void Advance(float seconds)
    {
        if (Ended)
            return;
        elapsed += seconds;
        while (true)
        {
            while (nextMark < clip.Marks.Count && clip.Marks[nextMark].At <= elapsed)
            {
                ClipMark mark = clip.Marks[nextMark++];
                animator.Call(mark.Operation, mark.Text);
                if (!animator.Plays(this))
                    return; // the call has started another clip
            }
            if (elapsed < clip.length)
                break;
            if (!clip.loops || clip.length <= 0)
            {
                elapsed = clip.length;
                Ended = true;
                break;
            }
            elapsed -= clip.length;
            nextMark = 0;
        }
        Show();
    }

    public void Show()
    {
        for (int i = 0; i < targets.Length; i++)
            Show(i, elapsed);
    }

    /// <summary>
    /// Ends this clip because another one begins. Properties that the new clip doesn't change are taken to their end, or they would stay
    /// half done.
    /// </summary>
    public void GiveWayTo(Clip next)
    {
        if (Ended || clip.loops)
            return;
        for (int i = 0; i < targets.Length; i++)
            if (!next.Moves(clip.Tracks[i]))
                Show(i, clip.length);
    }

    private void Show(int track, float seconds)
    {
        if (targets[track] is not { } target)
            return;
        Vector2 value = clip.Tracks[track].At(seconds);
        switch (clip.Tracks[track].Kind)
        {
            case ClipTrackKind.Place when target is RectTransform rectangle:
                rectangle.anchoredPosition = value;
                break;
            case ClipTrackKind.Place:
                target.localPosition = new(value, target.localPosition.Z);
                break;
            case ClipTrackKind.Scale:
                target.localScale = new(value, 1);
                break;
            case ClipTrackKind.Turn:
                target.localRotation = value.X;
                break;
            case ClipTrackKind.Shown:
                target.sceneObject.active = value.X > .5f;
                break;
            case ClipTrackKind.Opacity:
                if ((fadables[track] ??= target.sceneObject.Find<IFadable>()) is { } fadable)
                    fadable.alpha = value.X;
                break;
        }
    }

    private static int CountMarks(Clip clip, float before) => clip.Marks.Count(mark => mark.At < before);

    private static Transform?[] Resolve(Transform top, Clip clip) => [.. clip.Tracks.Select(track => track.FindTarget(top))];
}
