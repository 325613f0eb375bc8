/*
 * Pins down the edge cases of IntVector2: reading untidy text, choosing a step along one axis, and
 * cutting off fractions in casts and arithmetic.
 */
namespace Viruzurive.Tests.Common.Vectors;

public sealed class IntVector2Tests
{
    /// <summary>
    /// A text without a comma gives zero for both, even if it is a number. A part that is no number
    /// becomes 0 by itself, and a third part is ignored.
    /// </summary>
    [Theory]
    [InlineData("4,7", 4, 7)]
    [InlineData(" 4 , 7 ", 4, 7)]
    [InlineData("4", 0, 0)]
    [InlineData("a,7", 0, 7)]
    [InlineData("1,2,3", 1, 2)]
    public void Short_text_is_read_leniently(string text, int x, int y) =>
        Assert.Equal(new IntVector2(x, y), IntVector2.ParseShortString(text));

    /// <summary>
    /// When both axes are equally long, y wins: (-3, 3) gives (0, 1).
    /// </summary>
    [Theory]
    [InlineData(2, 2, 0, 1)]
    [InlineData(-3, 3, 0, 1)]
    [InlineData(5, 0, 1, 0)]
    [InlineData(0, 0, 0, 0)]
    [InlineData(-2, 1, -1, 0)]
    [InlineData(1, -1, 0, -1)]
    public void Truncated_is_one_step_along_the_longer_axis(int x, int y, int stepX, int stepY) =>
        Assert.Equal(new IntVector2(stepX, stepY), new IntVector2(x, y).Truncated);

    [Fact]
    public void Fractions_are_cut_towards_zero()
    {
        Assert.Equal(new IntVector2(1, -1), (IntVector2)new Vector2(1.9f, -1.9f));
        Assert.Equal(new IntVector2(-1, 2), new IntVector2(-3, 4) * .5f);
        // 7 / 2 is cut to 3, and the division by zero gives 0 instead of throwing.
        Assert.Equal(new IntVector2(3, 0), 7 / new IntVector2(2, 0));
    }
}
