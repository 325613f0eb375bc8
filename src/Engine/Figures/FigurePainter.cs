using Viruzurive.Common.Figures;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Figures;

/// <summary>
/// Puts the pieces of a figure on the screen. First all ink, moved a little away from the light: a contour that is thin in the light and
/// heavy in the shade. Then limb by limb a shadow on what lies below, its ink, its colours. So no joint shows.
/// </summary>
/// <param name="places">Where the figure's bones are, in pixels.</param>
/// <param name="unit">How many pixels one unit of the drawing takes.</param>
internal readonly ref struct FigurePainter(
    Batch batch,
    FigureCast cast,
    ReadOnlySpan<Piece?> pieces,
    ReadOnlySpan<Corners> places,
    Skeleton skeleton,
    bool mirrored,
    float unit,
    Look look
)
{
    private const float InkShift = 5.4f,
        CastShift = 6,
        CastShadow = .3f;
    private static readonly Vector2 awayFromLight = new(.62f, -.78f);

    private readonly ReadOnlySpan<Piece?> pieces = pieces;
    private readonly ReadOnlySpan<Corners> places = places;

    public void Draw(ReadOnlySpan<Bone[]> order)
    {
        Vector2 aside = awayFromLight * unit;
        // A flash lights the colours only: with pale ink a struck fighter would look like a ghost.
        Look ink = look with { Flash = default },
            shade = ink with { Tint = look.Tint.Faded(CastShadow) };
        foreach (Bone[] limb in order)
            DrawInk(limb, aside * InkShift, ink);
        foreach (Bone[] limb in order)
        {
            DrawInk(limb, aside * CastShift, shade);
            DrawInk(limb, default, ink);
            foreach (Bone bone in limb)
                if (pieces[(int)bone] is { } piece)
                    DrawColours(piece, places[(int)bone], skeleton.Turn(bone));
        }
    }

    private void DrawInk(Bone[] limb, Vector2 shift, in Look ink)
    {
        foreach (Bone bone in limb)
            if (pieces[(int)bone] is { } piece)
                cast.Draw(batch, piece.Ink, places[(int)bone].Moved(shift), ink);
    }

    private void DrawColours(Piece piece, in Corners place, float turn)
    {
        (int first, int second, float share) = LightDirections.Find(piece.LightStart, turn, mirrored);
        if (share < 1)
            cast.Draw(batch, piece.Lit[first], place, look);
        if (share > 0)
            cast.Draw(batch, piece.Lit[second], place, look with { Tint = look.Tint.Faded(share) });
    }
}
