using System.Runtime.InteropServices;

namespace Viruzurive.Engine.Text;

/// <summary>Parts signs into lines.</summary>
internal sealed class Wrapping
{
    private readonly List<Line> lines = [];

    public ReadOnlySpan<Line> Lines => CollectionsMarshal.AsSpan(lines);
    public float Widest { get; private set; }

    /// <summary>Whether no line is longer than there is room for, and no word was torn apart for that.</summary>
    public bool Fits { get; private set; }

    /// <param name="room">The width that the lines may have; 0 sets no limit.</param>
    /// <param name="tear">Whether words that are too long are torn apart and go on in the next line.</param>
    /// <param name="binds">Whether no line may end in a short word that belongs to the next one.</param>
    public void Wrap(ReadOnlySpan<Sign> signs, float size, float room, bool tear = false, bool binds = false)
    {
        lines.Clear();
        (Widest, Fits) = (0, true);
        int from = 0,
            broken = 0;
        float at = 0,
            seen = 0,
            seenAtBreak = 0;
        for (int i = 0; i < signs.Length; i++)
        {
            ref readonly Sign sign = ref signs[i];
            if (sign.EndsLine)
            {
                Add(from, i, seen);
                (from, at, seen) = (i + 1, 0, 0);
                continue;
            }
            float after = at + sign.Width(size);
            if (room > 0 && after > room && !sign.IsSpace && i > from)
            {
                if (broken > from)
                {
                    Add(from, broken, seenAtBreak);
                    (from, at, seen, i) = (broken, 0, 0, broken - 1);
                    continue;
                }
                Fits = false;
                if (tear)
                {
                    Add(from, i, seen);
                    (from, at, seen, i) = (i, 0, 0, i - 1);
                    continue;
                }
            }
            at = after;
            if (!sign.IsSpace)
                seen = at;
            if (sign.MayBreak && !(binds && sign.Binds))
                (broken, seenAtBreak) = (i + 1, seen);
        }
        Add(from, signs.Length, seen);
    }

    /// <summary>
    /// Makes the block as narrow as it can be with the same number of lines, so that no word stands alone on the last one. Where that takes
    /// no further line, none ends in a short word that belongs to the next one.
    /// </summary>
    public void Balance(ReadOnlySpan<Sign> signs, float size, float room)
    {
        int count = lines.Count;
        Wrap(signs, size, room, binds: true);
        bool binds = lines.Count == count && Fits;
        if (!binds)
            Wrap(signs, size, room);
        float enough = Widest,
            tooLittle = Widest / 2;
        for (int i = 0; i < 6; i++)
        {
            float tried = (enough + tooLittle) / 2;
            Wrap(signs, size, tried, binds: binds);
            if (lines.Count == count && Fits)
                enough = tried;
            else
                tooLittle = tried;
        }
        Wrap(signs, size, enough + .01f, binds: binds);
    }

    private void Add(int from, int until, float width)
    {
        lines.Add(new(from, until, width));
        Widest = MathF.Max(Widest, width);
    }
}
