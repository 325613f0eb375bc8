/*
 * Checks that the generator gives the same numbers as the runtime's seeded Random and can go on
 * from a saved state.
 */
using Viruzurive.Common.Chance;

namespace Viruzurive.Tests.Common.Chance;

public sealed class RandomGeneratorTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(12345)]
    [InlineData(-7)]
    [InlineData(int.MinValue)]
    public void Numbers_are_those_of_the_runtimes_seeded_source(int seed)
    {
        Random runtime = new(seed);
        RandomGenerator ours = new(seed);
        for (int i = 0; i < 200; i++)
        {
            Assert.Equal(runtime.Next(0, 100), ours.Get(0, 100));
            // The span of 4000000000 doesn't fit into an int, which the runtime draws in another
            // way.
            Assert.Equal(runtime.Next(-2000000000, 2000000000), ours.Get(-2000000000, 2000000000));
            // Equality is exact, so the number must become a float before it is scaled.
            Assert.Equal((float)runtime.NextDouble() * 2 + 2, ours.Get(2f, 4f));
        }
    }

    [Fact]
    public void A_saved_state_goes_on_with_the_same_numbers()
    {
        RandomGenerator first = new(7);
        for (int i = 0; i < 100; i++)
            first.Get(0, 10);
        RandomState saved = first.State;
        int[] expected = [.. Enumerable.Range(0, 100).Select(_ => first.Get(0, 1000))];

        // Another seed, so that equal numbers can come from the saved state alone.
        RandomGenerator second = new(1) { State = saved };

        Assert.Equal(expected, Enumerable.Range(0, 100).Select(_ => second.Get(0, 1000)));
    }
}
