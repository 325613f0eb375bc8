using Viruzurive.Core.Device;

namespace Viruzurive.Tests.Player.Arenas.Draft;

/// <summary>Gives the listed numbers instead of random ones. After the last number it repeats that one.</summary>
internal sealed class WrittenChance(params int[] numbers) : IRandom<int>
{
    private int told;

    public int Range(int min, int max)
    {
        int number = numbers[Math.Min(told++, numbers.Length - 1)];
        return Math.Clamp(number, min, Math.Max(min, max - 1));
    }
}
