using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Text;

/// <summary>
/// Draws texts. One that rests upright gets letters made for exactly its size, at quarters of a pixel. While a text grows or turns, the
/// letters that it had before are stretched: otherwise each frame of the movement would need letters of its own.
/// </summary>
public sealed class TextPainter(Batch batch, Fonts fonts)
{
    private const float Alike = .0005f;

    private readonly GlyphPages pages = new(batch.textures, fonts);

    /// <param name="place">The transformation from the units of the text's area to pixels.</param>
    public void Draw(TextBlock block, in Matrix3x2 place, in Look look)
    {
        float scale = MathF.Sqrt(MathF.Abs(place.GetDeterminant()));
        Span<Letter> letters = block.letters;
        letters = letters[..Math.Clamp(block.maxVisibleLetters, 0, letters.Length)];
        if (letters.IsEmpty || scale == 0)
            return;

        Matrix3x2 toScreen = Matrix3x2.CreateTranslation(block.area.Lower) * place;
        float sharp = ChooseScale(block, scale);
        bool atRest = sharp == scale && place is { M12: 0, M21: 0, M11: > 0, M22: > 0 } && IsAlike(place.M11, place.M22);
        Pass pass = new(block.fontSize * sharp, sharp, toScreen, atRest);
        // All halos are drawn before the letters: a letter's halo would otherwise lie over its neighbour.
        TextStyle style = block.style;
        if (style.Halo.Opacity > 0)
        {
            Pass halo = pass with { Halo = style.HaloWidth * sharp, Colour = style.Halo };
            if (style.Drop > 0)
                DrawLetters(letters, halo with { ToScreen = Matrix3x2.CreateTranslation(0, -style.Drop) * toScreen }, look);
            DrawLetters(letters, halo, look);
        }
        DrawLetters(letters, pass, look);
    }

    private static bool IsAlike(float a, float b) => MathF.Abs(a / b - 1) < Alike;

    private static float ChooseScale(TextBlock block, float scale)
    {
        const float MostGrown = 1.5f,
            MostShrunk = .4f;
        (float sharp, float last) = block.Scales;
        bool rests = sharp == 0 || IsAlike(scale, last);
        if (rests || scale > sharp * MostGrown || scale < sharp * MostShrunk)
            sharp = scale;
        block.Scales = (sharp, scale);
        return sharp;
    }

    private void DrawLetters(ReadOnlySpan<Letter> letters, in Pass pass, in Look look)
    {
        foreach (ref readonly Letter letter in letters)
        {
            if (letter.IsSpace || (letter.LeftOpacity | letter.RightOpacity) == 0)
                continue;
            Tint colour = (pass.Colour ?? letter.Colour).Times(look.Tint);
            if (letter.Picture is not null)
            {
                if (pass.Colour is null)
                    DrawPicture(letter, pass, look with { Tint = look.Tint.Faded(letter.LeftOpacity / 255f) });
                continue;
            }
            Vector2 start = new(letter.Place.Left, letter.Baseline);
            Corners corners;
            Glyph glyph;
            if (pass.IsAtRest && letter.IsAtRest)
            {
                start = Vector2.Transform(start, pass.ToScreen);
                float whole = MathF.Floor(start.X);
                glyph = pages.Get(letter.Face, pass.Size, letter.Glyph, pass.Halo, start.X - whole);
                corners = new Corners(glyph.Box).Moved(new(whole, MathF.Round(start.Y)));
            }
            else
            {
                glyph = pages.Get(letter.Face, pass.Size, letter.Glyph, pass.Halo, 0);
                corners = new(glyph.Box, Matrix3x2.CreateScale(1 / pass.Scale) * Moved(letter, start) * pass.ToScreen);
            }
            if (glyph.Page is not null)
                batch.Draw(
                    glyph.Page,
                    glyph.Page.Cut(glyph.Area, isMixed: true),
                    corners,
                    look with
                    {
                        Tint = colour.Faded(letter.LeftOpacity / 255f),
                    },
                    colour.Faded(letter.RightOpacity / 255f)
                );
        }
    }

    private void DrawPicture(in Letter letter, in Pass pass, in Look look)
    {
        Rectangle box = new(Vector2.Zero, letter.Place.Size);
        batch.Draw(letter.Picture!.texture, letter.Picture.picture, box, Moved(letter, letter.Place.Lower) * pass.ToScreen, look);
    }

    private static Matrix3x2 Moved(in Letter letter, Vector2 start)
    {
        Matrix3x2 moved =
            letter.Turn == 0
                ? Matrix3x2.Identity
                : Matrix3x2.CreateRotation(letter.Turn * (MathF.PI / 180), new(letter.Place.Width / 2, 0));
        moved.Translation += start + letter.Offset;
        return moved;
    }

    /// <summary>One round over all letters: for their halos, or for themselves.</summary>
    /// <param name="Size">The letters' size in pixels. The halo around them is measured in pixels too.</param>
    /// <param name="Scale">How many pixels one unit of the text takes.</param>
    private readonly record struct Pass(float Size, float Scale, Matrix3x2 ToScreen, bool IsAtRest)
    {
        public float Halo { get; init; }

        /// <summary>A colour that replaces the letters' own.</summary>
        public Tint? Colour { get; init; }
    }
}
