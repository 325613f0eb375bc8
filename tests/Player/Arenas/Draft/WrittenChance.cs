using Viruzurive.Core.Device;

namespace Viruzurive.Tests.Player.Arenas.Draft;

/// <summary>Chance that has been written down; when it is told, the last number lasts.</summary>
internal sealed class WrittenChance(params int[] numbers) : IRandom<int>
{
    private int told;

    public int Range(int min, int max)
    {
        int number = numbers[Math.Min(told++, numbers.Length - 1)];
        return Math.Clamp(number, min, Math.Max(min, max - 1));
    }
}
