/*
 * Pins down the rounding of ToFixed: -2.5 gives -3 and -0.5 gives -1, where Math.Round would by
 * default go to the even neighbour.
 */
using Viruzurive.Common.Numbers;

namespace Viruzurive.Tests.Common.Numbers;

public sealed class FloatExtensionsTests
{
    [Theory]
    [InlineData(2.5f, 3)]
    [InlineData(-2.5f, -3)]
    [InlineData(2.49f, 2)]
    [InlineData(-.5f, -1)]
    [InlineData(.49f, 0)]
    public void Halves_are_rounded_away_from_zero(float number, int expected) => Assert.Equal(expected, number.ToFixed());
}
