/*
 * Setting the amount first finds how far all letters reach from left to right, spaces included,
 * then clears the edges that lie before the boundary.
 */
using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Windows.Texts;

/// <summary>Wipes a text away from its left: 0 shows all of it, 1 nothing.</summary>
public sealed class HorizontalTextFade : ComponentUnderProfiler
{
    public float fadeAmount
    {
        set
        {
            Span<Letter> letters = Get<ITextLabel>().block.letters;
            if (letters.IsEmpty)
                return;
            float left = letters[0].Place.Left,
                right = letters[0].Place.Right;
            foreach (ref readonly Letter letter in letters)
                (left, right) = (MathF.Min(left, letter.Place.Left), MathF.Max(right, letter.Place.Right));
            // With left 10, right 110 and 0.25 the boundary is 35, so a letter from 30 to 40 gets
            // a clear left edge and an opaque right one.
            float faded = value >= 1 ? right : left + (right - left) * value;
            foreach (ref Letter letter in letters)
            {
                if (letter.IsSpace)
                    continue;
                letter.LeftOpacity = letter.Place.Left < faded ? (byte)0 : byte.MaxValue;
                letter.RightOpacity = letter.Place.Right <= faded ? (byte)0 : byte.MaxValue;
            }
        }
    }
}
