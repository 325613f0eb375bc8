using Viruzurive.Common.Figures;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Engine.Figures;

/// <summary>
/// One side of a fighter, moving. It stands on its object's place and looks to the left; a negative scale turns it round, and the light
/// stays where it is.
/// </summary>
public sealed class JointedFigure : Renderer
{
    /// <summary>Fighters are drawn with 100 units to one of their object, as all that stands in the world.</summary>
    public const float DrawnUnits = 100;

    /// <summary>Where the late sun throws the shadow of something that is 1 high.</summary>
    private static readonly Vector2 longShadow = new(.74f, -.15f);

    private readonly Track track = new();
    private readonly Piece?[] pieces = new Piece?[Bones.Count];
    private readonly Corners[] places = new Corners[Bones.Count],
        onScreen = new Corners[Bones.Count];
    private FigureCast? cast;
    private FigureAtlas? drawn;
    private FigureLook? shown;
    private Skeleton skeleton = null!;
    private Sway hair,
        cape;
    private Rectangle reach;

    /// <summary>Whether the fighter casts a shadow on the ground: long under one that has fallen, faint under one that leaps.</summary>
    public bool castsShadow { get; set; } = true;

    /// <summary>Whether hiding this side also ends the movement that it played.</summary>
    public bool clearsWhenDisabled { get; set; }

    /// <summary>Whether a <see cref="FigureImage"/> draws the figure on a window, so that it is no part of the world.</summary>
    internal bool isOnCanvas { get; init; }

    public FigureLook fighter => shown ?? throw new InvalidOperationException($"{this} shows no fighter yet.");
    public TrackEntry? current => track.current;
    public override Rectangle bounds => new Corners(reach, transform.localToWorld).Bounds;

    protected internal override bool isPieced => true;

    private float Scale => fighter.Size / DrawnUnits;

    /// <summary>Shows another fighter at once, without any movement.</summary>
    public void Show(FigureCast from, string name, FigureSide side)
    {
        (cast, drawn, shown) = (from, from.atlas, from.Get(name, side));
        skeleton = new(shown.Measures);
        Restart();
    }

    /// <summary>Puts the figure back to how it was when it had just been shown.</summary>
    public void Restart()
    {
        track.Clear();
        (hair, cape) = (default, default);
        skeleton.Take(track.pose);
        FitPieces();
    }

    /// <param name="animation">The movement's full name, such as "idle_front".</param>
    public TrackEntry SetAnimation(string animation, bool loop = false) => track.Set(fighter.GetClip(animation), loop);

    public void ClearTrack() => track.Clear();

    /// <summary>Moves the figure on. With zero seconds it takes its current pose at once, without waiting for the next frame.</summary>
    public void UpdatePose(float seconds)
    {
        if (shown is null)
            return;
        Vector2 head = skeleton.Joint(Bone.Head),
            torso = skeleton.Joint(Bone.Torso);
        track.Update(seconds);
        Pose pose = track.pose;
        skeleton.Take(pose with { Hair = pose.Hair + hair.Angle, Cape = pose.Cape + cape.Angle });
        if (seconds > 0)
        {
            hair.Update((head.X - skeleton.Joint(Bone.Head).X) / seconds, seconds);
            cape.Update((torso.X - skeleton.Joint(Bone.Torso).X) / seconds, seconds);
        }
        FitPieces();
    }

    /// <summary>Where a joint is in the world.</summary>
    public Vector2 GetBone(Bone bone) => GetPoint(bone, default);

    /// <summary>Where a point of a piece is in the world, such as the tip of a weapon.</summary>
    /// <param name="within">The point's distance from its joint, in units of the drawing.</param>
    public Vector2 GetPoint(Bone bone, Vector2 within) => transform.ToWorld(skeleton.Point(bone, within) * Scale);

    /// <summary>Whether one of the pieces lies over a point. The clear corners of a piece's picture count too.</summary>
    /// <param name="point">The point in the world.</param>
    public bool Covers(Vector2 point)
    {
        Vector2 within = transform.ToLocal(point);
        for (int i = 0; i < places.Length; i++)
            if (pieces[i] is not null && places[i].Contains(within))
                return true;
        return false;
    }

    /// <summary>Whether the fighter is drawn at a point: there is more air than body within the rectangles of its pieces.</summary>
    /// <param name="point">The point in the world.</param>
    /// <param name="bodyOnly">Whether to leave out what the fighter holds, and what flutters behind him.</param>
    public bool IsDrawnAt(Vector2 point, bool bodyOnly)
    {
        if (shown is not null && drawn != cast!.atlas)
            TakeAgain();
        Vector2 within = transform.ToLocal(point);
        for (int i = 0; i < places.Length; i++)
            if (
                pieces[i] is { } piece
                && !(bodyOnly && (Bone)i is Bone.MainHand or Bone.OffHand or Bone.Cape or Bone.Hair)
                && places[i].Contains(within)
                && cast!.IsDrawnAt(piece.Ink, places[i].ShareOf(within))
            )
                return true;
        return false;
    }

    protected override void Frame()
    {
        if (!isOnCanvas)
            UpdatePose(world.time.delta);
    }

    protected override void Enabled()
    {
        if (!isOnCanvas)
            base.Enabled();
    }

    protected override void Disabled()
    {
        if (!isOnCanvas)
            base.Disabled();
        if (clearsWhenDisabled)
            track.Clear();
    }

    protected internal override void Draw(WorldPainter painter) => Draw(painter.Batch, transform.localToWorld * painter.view);

    /// <param name="place">The transformation from the figure's own units to pixels.</param>
    internal void Draw(Batch batch, in Matrix3x2 place)
    {
        if (shown is null)
            return;
        if (drawn != cast!.atlas)
            TakeAgain();
        float area = place.GetDeterminant(),
            unit = MathF.Sqrt(MathF.Abs(area)) * Scale;
        for (int i = 0; i < onScreen.Length; i++)
            if (pieces[i] is not null)
                onScreen[i] = places[i].Changed(place);
        if (castsShadow)
            DrawShadow(batch, place, unit);
        new FigurePainter(batch, cast, pieces, onScreen, skeleton, mirrored: area < 0, unit, look).Draw(
            Bones.Order(shown.Side, shown.Measures.Skirted)
        );
    }

    // The fighters were drawn anew for another size of the screen: the figure takes its new pieces and goes on moving as it did.
    private void TakeAgain()
    {
        (drawn, shown) = (cast!.atlas, cast.Get(shown!.Name, shown.Side));
        FitPieces();
    }

    private void FitPieces()
    {
        bool isHurt = track.pose.Pain >= .5f && shown!.HurtFace is not null;
        (Vector2 lower, Vector2 upper) = (new(float.MaxValue), new(float.MinValue));
        for (int i = 0; i < Bones.Count; i++)
        {
            Bone bone = (Bone)i;
            if ((pieces[i] = isHurt && bone == Bone.Head ? shown!.HurtFace : shown!.Pieces[i]) is not { } piece)
                continue;
            Vector2 axis = skeleton.Axis(bone) * Scale,
                joint = skeleton.Joint(bone) * Scale;
            places[i] = new(
                new Rectangle(
                    -piece.Joint / shown.PixelsPerUnit,
                    new Vector2(piece.Ink.Area.Width, piece.Ink.Area.Height) / shown.PixelsPerUnit
                ),
                new Matrix3x2(axis.X, axis.Y, -axis.Y, axis.X, joint.X, joint.Y)
            );
            Rectangle box = places[i].Bounds;
            (lower, upper) = (Vector2.Min(lower, box.Lower), Vector2.Max(upper, box.Upper));
        }
        reach = Rectangle.Between(lower, upper).Grown(.1f);
    }

    // The shadow is as long as the body is wide on the ground; its middle lies a little away from the light.
    private void DrawShadow(Batch batch, in Matrix3x2 place, float unit)
    {
        const float Flat = .38f,
            Aside = 12;
        float main = skeleton.Point(Bone.MainShin, new(0, -shown!.Measures.Sole)).X,
            off = skeleton.Point(Bone.OffShin, new(0, -shown.Measures.Sole)).X;
        float hips = skeleton.Joint(Bone.Hips).X,
            head = skeleton.Joint(Bone.Head).X;
        (float first, float last) = (
            Math.Min(Math.Min(main, off), Math.Min(hips, head)),
            Math.Max(Math.Max(main, off), Math.Max(hips, head))
        );
        Vector2 middle = Vector2.Transform(new Vector2((first + last) / 2, 0) * Scale, place) + new Vector2(Aside, 2) * unit;
        float faint = 1 / (1 + track.pose.Jump / 60);
        Vector2 half = new Vector2(shown.Measures.Footing + (last - first) / 2, shown.Measures.Footing * Flat) * (unit * (.5f + faint / 2));
        Look shade = look with { Flash = default, Tint = look.Tint.Faded(faint) };
        cast!.Draw(batch, drawn!.Shadow, new Corners(new Rectangle(middle - half, half * 2)), shade);
    }

    /// <summary>
    /// Draws the shadow that the late sun draws out to the right, as long as those of trees and stones. Whoever has fallen has a short one.
    /// </summary>
    internal void DrawLongShadow(Batch batch, in Matrix3x2 place)
    {
        const float AboveHead = 80;
        if (shown is null || drawn != cast!.atlas)
            return;
        float unit = MathF.Sqrt(MathF.Abs(place.GetDeterminant())) * Scale;
        Vector2 along = longShadow * ((skeleton.Joint(Bone.Head).Y + AboveHead) * unit),
            across = new Vector2(-longShadow.Y, longShadow.X) * (shown.Measures.Footing * unit),
            foot = Vector2.Transform(new Vector2(skeleton.Joint(Bone.Hips).X, 0) * Scale, place);
        Look shade = look with { Flash = default, Tint = look.Tint.Faded(.72f) };
        // One soft spot for the body and one for head and shoulders: a single one would be pale at both ends.
        Cast(.34f, .52f, 1.05f);
        Cast(.78f, .52f, .95f);

        void Cast(float at, float half, float breadth)
        {
            Vector2 middle = foot + along * at;
            Matrix3x2 spot = new(along.X * half, along.Y * half, across.X * breadth, across.Y * breadth, middle.X, middle.Y);
            cast.Draw(batch, drawn.Shadow, new Corners(new Rectangle(-1, -1, 2, 2), spot), shade);
        }
    }
}
