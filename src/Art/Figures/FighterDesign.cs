/*
 * Joins a body, a head and two held things into one fighter and answers, bone by bone, what to
 * draw. Piece picks a drawing by bone, side and mood, and passes on to the body what isn't head,
 * hair or hand. Heads go through WithCollar and hands through Hand, which settle what covers what.
 * Measures supplies the matching joints for the same side, and Clips the movements.
 */
using System.Numerics;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures.Motions;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Figures;

/// <summary>The parts of one fighter, put together.</summary>
public sealed class FighterDesign(
    string name,
    Body body,
    Head head,
    HeldThing main,
    HeldThing off,
    Dyes dyes,
    Bearing bearing,
    float size = 1
)
{
    public string Name { get; } = name;

    /// <summary>All that decides how the fighter looks, besides the code that draws it.</summary>
    public string About { get; init; } = name;
    public Gait Gait { get; init; }

    /// <summary>The height at which marks, texts and bullets meet the fighter, as a share of its size.</summary>
    public float MarkHeight { get; init; } = 1;
    public Dyes Dyes => dyes;

    /// <summary>The fighter's size; 1 is the usual height of 420.</summary>
    public float Size => size;
    public Head Head => head;
    public HeldThing Main => main;
    public HeldThing Off => off;
    public bool IsRooted => body.IsRooted;

    /// <summary>
    /// Worked out once, when the design is made, from the bearing, both grips and whether the body
    /// is rooted.
    /// </summary>
    public IReadOnlyList<FigureClip> Clips { get; } = Movements.Of(bearing, main.Grip, off.Grip, body.IsRooted);

    public Measures Measures(FigureSide side)
    {
        Measures measures = side == FigureSide.Front ? body.Measures : body.Measures.FromBehind();
        Vector2 tied = head.HairJoint(side);
        // The head gives its joint in the drawing's terms, where y grows downwards, so the sign is
        // turned for the measures. The with expression makes a copy, which matters because
        // fighters with the same body share one Body.
        return measures with { Hair = new(tied.X, -tied.Y), HairTurn = head.HairTurn(side) };
    }

    /// <summary>
    /// Arms are tried from the top, so a front case must stand before the one that takes any side.
    /// Mood counts only for the head's front. Calm and Hurt return equal delegates on repeated
    /// calls; other moods make a new one each time, because it captures the mood.
    /// </summary>
    public DrawPiece? Piece(Bone bone, FigureSide side, Mood mood = Mood.Calm) =>
        (bone, side) switch
        {
            (Bone.Head, FigureSide.Front) => mood switch
            {
                Mood.Calm => Face,
                Mood.Hurt => HurtFace,
                _ => (pen, dyes) => DrawFace(pen, dyes, mood),
            },
            (Bone.Head, _) => Nape,
            (Bone.Hair, _) => head.Hair(side),
            (Bone.MainHand, _) => MainHand,
            (Bone.OffHand, FigureSide.Front) => OffHand,
            (Bone.OffHand, _) => OffHandInside,
            _ => body.Piece(bone, side),
        };

    private void Face(Pen pen, Dyes dyes) => DrawFace(pen, dyes, Mood.Calm);

    private void HurtFace(Pen pen, Dyes dyes) => DrawFace(pen, dyes, Mood.Hurt);

    private void DrawFace(Pen pen, Dyes dyes, Mood mood) => WithCollar(pen, dyes, FigureSide.Front, () => head.Face(pen, dyes, mood));

    private void Nape(Pen pen, Dyes dyes) => WithCollar(pen, dyes, FigureSide.Back, () => head.Nape(pen, dyes));

    /// <summary>
    /// Draws the collar exactly once: under the head, or over it when it has to hide the chin.
    /// </summary>
    private void WithCollar(Pen pen, Dyes dyes, FigureSide side, Action draw)
    {
        if (!body.CollarCoversChin)
            body.Collar(pen, dyes, side);
        draw();
        if (body.CollarCoversChin)
            body.Collar(pen, dyes, side);
    }

    private void MainHand(Pen pen, Dyes dyes) => Hand(pen, dyes, main, main.Draw, main.CoversHand);

    private void OffHand(Pen pen, Dyes dyes) => Hand(pen, dyes, off, off.Draw, off.CoversHand);

    /// <summary>
    /// From behind, the inner side of the thing is seen, so the fist goes over it even if the thing
    /// covers the hand in front.
    /// </summary>
    private void OffHandInside(Pen pen, Dyes dyes) => Hand(pen, dyes, off, off.DrawInside, covered: false);

    /// <summary>
    /// A thing with its own hand draws that itself and gets the body's hand tone as its skin, so
    /// the body's fist is left out and covered is ignored. Otherwise covered decides the order:
    /// fist first if the thing hides it, fist last if the fingers close round the thing.
    /// </summary>
    private void Hand(Pen pen, Dyes dyes, HeldThing thing, DrawPiece draw, bool covered)
    {
        if (thing.HasHand)
        {
            draw(pen, dyes with { Skin = body.Hand(dyes) });
            return;
        }
        if (covered)
            body.Fist(pen, dyes);
        draw(pen, dyes);
        if (!covered)
            body.Fist(pen, dyes);
    }
}
