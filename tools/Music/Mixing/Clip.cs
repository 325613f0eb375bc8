namespace Viruzurive.Music.Mixing;

/// <summary>Stereo sound in memory.</summary>
public sealed class Clip(int length)
{
    public const int Rate = 44100;

    public float[] Left { get; private set; } = new float[length];
    public float[] Right { get; private set; } = new float[length];

    public int Length => Left.Length;
    public double Seconds => (double)Length / Rate;

    public float Peak => Math.Max(Left.Max(Math.Abs), Right.Max(Math.Abs));
    public float[][] Sides => [Left, Right];

    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);

    public void Add(Clip other, int offset = 0, double gain = 1)
    {
        for (int index = Math.Max(0, -offset); index < other.Length && index + offset < Length; index++)
        {
            Left[index + offset] += (float)(gain * other.Left[index]);
            Right[index + offset] += (float)(gain * other.Right[index]);
        }
    }

    public void Scale(double gain)
    {
        foreach (float[] side in Sides)
            for (int index = 0; index < side.Length; index++)
                side[index] *= (float)gain;
    }

    /// <summary>Makes the stereo sound narrower: 1 leaves the width as it is, 0 makes the sound mono.</summary>
    public void Narrow(double width)
    {
        for (int index = 0; index < Length; index++)
        {
            float middle = (Left[index] + Right[index]) / 2;
            float side = (float)width * (Left[index] - Right[index]) / 2;
            (Left[index], Right[index]) = (middle + side, middle - side);
        }
    }

    public Clip Slice(int start, int length)
    {
        Clip slice = new(length);
        slice.Add(this, -start);
        return slice;
    }

    /// <summary>
    /// Makes a loop that begins at the offset. What rings on after the end is heard over the beginning, and what came before the offset is
    /// heard at the end.
    /// </summary>
    public Clip Loop(int offset, int loopLength)
    {
        Clip loop = new(loopLength);
        for (int start = offset - loopLength; start < Length; start += loopLength)
            loop.Add(this, -start);
        return loop;
    }

    /// <summary>Cuts what can't be heard at the end and fades the rest out.</summary>
    public void TrimEnd(double thresholdDecibels, double fadeSeconds)
    {
        float threshold = (float)Decibels.ToGain(thresholdDecibels);
        int end = Length;
        while (end > 1 && Math.Abs(Left[end - 1]) < threshold && Math.Abs(Right[end - 1]) < threshold)
            end--;
        Left = Left[..end];
        Right = Right[..end];
        FadeOut(fadeSeconds);
    }

    public void FadeOut(double seconds)
    {
        int fade = Math.Min(Samples(seconds), Length);
        for (int index = 0; index < fade; index++)
        {
            float gain = (float)Math.Pow((double)index / fade, 1.5);
            Left[Length - 1 - index] *= gain;
            Right[Length - 1 - index] *= gain;
        }
    }
}
