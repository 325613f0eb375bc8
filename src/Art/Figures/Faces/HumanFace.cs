/*
 * Holds the features of one face as settings and paints them for a given mood. Draw lays down the
 * jaw with its shading, then eyes, lashes, brows, nose, freckles and mouth, each over what came
 * before. Eyes, brows and mouth follow the mood, while the rest stays as set.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Figures.Faces;

/// <summary>The face of a human or an elf, turned a little to the left. Hair, hats and beards are drawn over it.</summary>
internal sealed record HumanFace
{
    private static readonly SKColor blush = SKColor.Parse("#E0806A"),
        freckle = SKColor.Parse("#A9543F");
    /// <summary>
    /// The number of a Jaw picks its outline, so the order here must match the enum. A face that
    /// sets no jaw gets the first.
    /// </summary>
    private static readonly Shape[] jaws =
    [
        "-43,-90 -46,-72 -43,-59 -46,-45 -40,-25 -28,-8 -18,0 -8,0 14,-11 34,-31 46,-58 46,-92 6,-116 -32,-108",
        "-43,-90 -46,-72 -43,-59 -46,-45 -41,-26 -30,-6 -20,4 -12,4 8,-10 28,-30 42,-58 46,-92 6,-116 -32,-108",
        "-42,-90 -47,-72 -44,-58 -48,-44 -45,-20 -34,-2 -16,5 6,2 28,-10 42,-34 48,-60 46,-94 6,-114 -30,-108",
        "-43,-92 -49,-74 -48,-60 -57,-42 -57,-18 -42,4 -16,13 14,10 40,-6 54,-32 53,-62 46,-94 6,-114 -32,-108",
        "-41,-92 -45,-74 -42,-58 -44,-42 -41,-18 -33,8 -21,21 -10,20 6,4 26,-22 41,-56 45,-92 6,-116 -31,-108",
    ];

    public Jaw Jaw { get; init; }
    public Mouth Mouth { get; init; } = Mouth.Smile;
    public SKColor Iris { get; init; } = SKColor.Parse("#5B7FA6");

    /// <summary>How far the lids hang down.</summary>
    public float Low { get; init; } = .16f;
    public float BrowWidth { get; init; } = 5;

    /// <summary>Whether the brows are drawn down to the nose.</summary>
    public bool Frowns { get; init; }
    public bool Freckled { get; init; }
    public bool HasLashes { get; init; }
    public bool Stubbled { get; init; }

    /// <summary>How far down a hat or hair shades the brow.</summary>
    public float Shaded { get; init; } = -76;

    public void Draw(Pen pen, Dyes dyes, Mood mood)
    {
        (Tone skin, SKColor brow) = (dyes.Skin, dyes.Hair.Fold);
        pen.Surface(jaws[(int)Jaw], skin, 0, inside: () =>
        {
            // Stubble is the lowest layer, so that shadow and blush still show on it.
            if (Stubbled)
                pen.Fill("-60,-30 -40,-26 -20,-24 4,-28 30,-44 60,-40! 60,20! -60,20!", skin.Colour.Mix(dyes.Hair.Colour, .32f));
            // The shadow lies on the side away from the light: at the right when lit from the
            // left, otherwise at the left.
            pen.Fill(
                pen.LitFromLeft ? "54,-84 26,-66 29,-42 15,-18 -4,-4 -14,8 60,10" : "-60,-84 -38,-66 -40,-42 -31,-22 -18,-6 -6,8 -60,10",
                skin.Shadow
            );
            // Fills from the brow up to y -130, above every jaw. At -76 the lower edge wavers
            // between -76 and -68; a greater number brings the shade further down the face.
            pen.Fill($"-56,{Shaded}! -30,{Shaded + 6} 0,{Shaded + 4} 30,{Shaded + 8} 60,{Shaded + 4}! 60,-130! -56,-130!", skin.Shadow);
            pen.Fill("-46,-40 -38,-39 -34,-32 -42,-27 -47,-30", blush, .7f);
            pen.Fill("2,-35 15,-38 21,-32 12,-25 2,-28", blush, .7f);
        });
        pen.Eyes(-33, 4, -53, 12.4f, 11, Iris, mood, 5, Low);
        // The two moods left out show no lashes, even on a face that has them.
        if (HasLashes && mood is not (Mood.Hurt or Mood.Laughing))
            pen.Brush("17,-55 22,-57 25,-61", 2.8f, Palette.Ink, .9f, .2f, .2f);
        Expressions.Brows(pen, mood, BrowWidth, brow, Frowns);
        pen.Brush("-26,-45 -32,-37 -29,-32 -21,-31", 3, Palette.Ink, .2f, .5f, .6f);
        if (Freckled)
            foreach ((int x, int y) in ((int, int)[])[(-41, -35), (-36, -32), (-20, -42), (8, -33), (14, -30), (3, -29)])
                pen.Dot(x, y, 1.25f, freckle);
        // Tested here because Expressions.Mouth would still draw the mouth of a mood, such as
        // laughter, over a hidden one.
        if (Mouth != Mouth.Hidden)
            Expressions.Mouth(pen, mood, Mouth);
    }
}
