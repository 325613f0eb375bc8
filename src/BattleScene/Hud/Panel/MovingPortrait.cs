/*
 * Brings a still portrait to life by moving its body and head pictures with a fighter's skeleton.
 * Show poses the skeleton once and keeps the neck and waist of that pose as the zero point. After
 * that, Frame advances the track, poses the skeleton anew and lets Place shift and turn each piece
 * by its joint's difference from the zero point. Play runs a clip once, and LoopPointReached then
 * lets the owner choose the next one.
 */
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Figures;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleScene.Hud.Panel;

/// <summary>A portrait in two pieces that follow a fighter's own movements, as far as the frame lets them.</summary>
public sealed class MovingPortrait : ComponentUnderProfiler
{
    private const float MixSeconds = .3f;

    private static readonly Reach ofBody = new(2, 2.5f),
        ofHead = new(6, 9);

    private readonly Track track = new();
    private Skeleton? skeleton;
    private Joint neck,
        waist;

    /// <summary>The movement is over.</summary>
    public event Action? LoopPointReached;

    public required Image body { get; init; }
    public required Image head { get; init; }

    /// <param name="ready">The pose in which the pieces were drawn.</param>
    public void Show(Sprite? bodyPicture, Sprite? headPicture, Measures measures, in Pose ready)
    {
        (body.sprite, head.sprite) = (bodyPicture, headPicture);
        // Otherwise the new fighter's first clip would blend over from the previous fighter's
        // movement.
        track.Clear();
        skeleton = new(measures);
        skeleton.Take(ready);
        (neck, waist) = (Find(skeleton, Bone.Head), Find(skeleton, Bone.Torso));
        Vector2 middle = neck.place + new Vector2(0, Portraits.NeckBelowMiddle);
        // The pivot is put on the joint, so that a piece turns around its neck or waist. In a
        // piece 104 high, a joint 26 below the middle gives a pivot of .5 - 26 / 104 = .25. The
        // pieces must have their size by now, since it is the divisor.
        foreach ((Image piece, Joint joint) in (ReadOnlySpan<(Image, Joint)>)[(body, waist), (head, neck)])
            piece.rectangle.pivot = new Vector2(.5f) + (joint.place - middle) / piece.rectangle.sizeDelta;
        Place();
    }

    public void Play(FigureClip clip)
    {
        TrackEntry entry = track.Set(clip, loop: false);
        entry.mixDuration = MixSeconds;
        entry.Complete += _ => LoopPointReached?.Invoke();
    }

    protected override void Frame()
    {
        if (skeleton is null)
            return;
        track.Update(world.time.delta);
        skeleton.Take(track.pose);
        Place();
    }

    // The portrait looks to the right, the fighter's measures to the left.
    private static Joint Find(Skeleton skeleton, Bone bone) =>
        new(skeleton.Joint(bone) * new Vector2(-Portraits.LargeScale, Portraits.LargeScale), -skeleton.Turn(bone));

    private void Place()
    {
        Move(body, waist, Find(skeleton!, Bone.Torso), ofBody);
        Move(head, neck, Find(skeleton!, Bone.Head), ofHead);
    }

    private void Move(Image piece, in Joint ready, in Joint now, in Reach reach)
    {
        RectTransform place = piece.rectangle;
        // Undoes the shift that the pivot alone would cause: a pivot of .25 at a height of 104
        // gives -26, so without movement the picture stays exactly where it was drawn.
        Vector2 way = now.place - ready.place,
            drawnAt = (place.pivot - new Vector2(.5f)) * place.sizeDelta;
        // Shortens the shift but keeps its direction: the head's (6, 8) is 10 long and becomes
        // (3.6, 4.8). A length of 0 never gets to the division.
        if (way.Length() > reach.way)
            way *= reach.way / way.Length();
        place.anchoredPosition = drawnAt + way;
        place.localRotation = Math.Clamp(now.turn - ready.turn, -reach.turn, reach.turn);
    }

    private readonly record struct Joint(Vector2 place, float turn);

    /// <param name="way">The longest shift, in units.</param>
    /// <param name="turn">The largest turn, in degrees.</param>
    private readonly record struct Reach(float way, float turn);
}
