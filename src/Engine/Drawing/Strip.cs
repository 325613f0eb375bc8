using Viruzurive.Common.Pictures;

namespace Viruzurive.Engine.Drawing;

/// <summary>
/// One row or column of a stretched picture: a length of the sheet and where it goes, both in pixels from the picture's upper left corner.
/// </summary>
internal readonly record struct Strip(int From, int Length, float To, float Size)
{
    public const int Most = 64;

    public bool IsStretched => Size > 2 * Length;

    public Strip UpTo(in Strip last) => this with { Size = last.To + last.Size - To };

    /// <summary>
    /// Cuts one direction into an end, a middle and an end. With a grain the middle is made of whole lengths of it, set apart evenly by
    /// plain pieces: nothing with a texture is ever stretched.
    /// </summary>
    /// <returns>How many strips there are.</returns>
    public static int Slice(Span<Strip> strips, int from, int length, int first, int last, int grain, int bleed, float size)
    {
        if (first + last == 0)
        {
            float stretched = bleed * size / length;
            strips[0] = new(from - bleed, length + 2 * bleed, -stretched, size + 2 * stretched);
            return 1;
        }
        (int start, int middle, int end) = (from + first, length - first - last, from + length - last);
        // A picture that is too short for both its ends cuts the same from each, at the inner side.
        int missing = (int)MathF.Ceiling(Math.Max(0, first + last - size));
        first -= missing / 2;
        last -= missing - missing / 2;
        end += missing - missing / 2;

        int count = 0;
        strips[count++] = new(from - bleed, first + bleed, -bleed, first + bleed);
        if (size - first - last > 0)
            count +=
                grain > 0
                    ? Grained(strips[count..], start, middle, grain, first, size - first - last)
                    : Plain(strips[count..], start, middle, first, size - first - last);
        strips[count++] = new(end, last + bleed, size - last, last + bleed);
        return count;
    }

    private static int Plain(Span<Strip> strips, int start, int middle, float at, float room)
    {
        strips[0] = new(start, middle, at, room);
        return 1;
    }

    private static int Grained(Span<Strip> strips, int start, int middle, int grain, float at, float room)
    {
        int plain = (middle - Cut.Strips * grain) / 2,
            count = 0;
        int times = Math.Min((int)(room / grain), Most / 2 - 4);
        float gap = (room - times * grain) / (times + 1),
            began = at;
        for (int i = 0; i <= times; i++)
        {
            float until = i == times ? began + room : MathF.Round(began + gap * (i + 1) + grain * i);
            strips[count++] = new(start, Math.Max(1, plain / 2), at, until - at);
            at = until;
            if (i == times)
                break;
            strips[count++] = new(start + plain + i % Cut.Strips * grain, grain, at, grain);
            at += grain;
        }
        return count;
    }
}
