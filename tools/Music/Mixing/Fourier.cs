/*
 * Filters long sounds quickly by multiplying spectra instead of summing over every pair of
 * samples. Convolve cuts the samples into blocks, takes each through Transform, multiplies it by
 * the spectrum of the response and transforms it back. Transform works in place and doesn't scale
 * the inverse, so its caller must divide by the length.
 */
using System.Numerics;

namespace Viruzurive.Music.Mixing;

/// <summary>The fast Fourier transform, for lengths that are powers of two.</summary>
public static class Fourier
{
    public static void Transform(Complex[] values, bool inverse = false)
    {
        int length = values.Length;
        for (int index = 1, mirror = 0; index < length; index++)
        {
            // Counts mirror upwards from the highest bit, which gives the index with its bits
            // reversed: for length 8, 1 becomes 4 and 3 becomes 6.
            int bit = length >> 1;
            for (; (mirror & bit) != 0; bit >>= 1)
                mirror ^= bit;
            mirror |= bit;
            // Swaps each pair once; without the test the second visit would undo it.
            if (index < mirror)
                (values[index], values[mirror]) = (values[mirror], values[index]);
        }
        Complex[] turns = new Complex[length / 2];
        for (int index = 0; index < turns.Length; index++)
            turns[index] = Complex.FromPolarCoordinates(1, (inverse ? 2 : -2) * Math.PI * index / length);
        for (int size = 2; size <= length; size <<= 1)
        {
            int half = size / 2;
            // Smaller sizes share the one table by skipping: size 4 in length 16 takes every
            // fourth turn.
            int stride = length / size;
            for (int start = 0; start < length; start += size)
            {
                for (int index = 0; index < half; index++)
                {
                    Complex even = values[start + index];
                    Complex odd = values[start + index + half] * turns[index * stride];
                    values[start + index] = even + odd;
                    values[start + index + half] = even - odd;
                }
            }
        }
    }

    /// <summary>Plays the samples through a response; the result is longer by the response.</summary>
    public static float[] Convolve(float[] samples, float[] response)
    {
        // A block and the response together fill the size exactly, so the tail can't wrap round:
        // 1000 samples of response give size 4096 and blocks of 3096.
        int size = (int)BitOperations.RoundUpToPowerOf2((uint)(4 * response.Length));
        int block = size - response.Length;
        Complex[] answer = new Complex[size];
        for (int index = 0; index < response.Length; index++)
            answer[index] = response[index];
        Transform(answer);
        float[] result = new float[samples.Length + response.Length];
        for (int start = 0; start < samples.Length; start += block)
        {
            Complex[] values = new Complex[size];
            for (int index = 0; index < block && start + index < samples.Length; index++)
                values[index] = samples[start + index];
            Transform(values);
            for (int index = 0; index < size; index++)
                values[index] *= answer[index];
            Transform(values, inverse: true);
            // The tail of each block overlaps the next one, so the blocks are added up.
            for (int index = 0; index < size && start + index < result.Length; index++)
                result[start + index] += (float)(values[index].Real / size);
        }
        return result;
    }
}
