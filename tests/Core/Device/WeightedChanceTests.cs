/*
 * Checks how Draw picks by weight, with WrittenChance giving the drawn number in advance.
 */
using Viruzurive.Core.Device;
using Viruzurive.Tests.Player.Arenas.Draft;

namespace Viruzurive.Tests.Core.Device;

public sealed class WeightedChanceTests
{
    /// <summary>
    /// The weights 0, 3 and 1 share the numbers 0 to 3: 0 to 2 fall to "often", 3 to "seldom".
    /// </summary>
    [Theory]
    [InlineData(0, "often")]
    [InlineData(2, "often")]
    [InlineData(3, "seldom")]
    public void What_weighs_more_comes_more_often_and_what_weighs_nothing_never(int drawn, string expected) =>
        Assert.Equal(expected, new WrittenChance(drawn).Draw(["never", "often", "seldom"], static thing => thing switch
                {
                    "often" => 3,
                    "seldom" => 1,
                    _ => 0,
                }));

    [Fact]
    public void Nothing_comes_of_nothing() => Assert.Null(new WrittenChance(0).Draw(["never"], static _ => 0));
}
