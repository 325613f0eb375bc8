/*
 * Checks that entries are drawn in proportion to their weights and that an empty choice still
 * answers.
 */
using Viruzurive.Common.Chance;

namespace Viruzurive.Tests.Common.Chance;

public sealed class RelativeProbabilityTests
{
    [Fact]
    public void Things_are_chosen_by_their_weight()
    {
        RelativeProbability<string> choice = new(new RandomGenerator(5));
        choice.Add("one", 1);
        choice.Add("never", 0);
        choice.Add("three", 3);

        // Weights of 1 and 3 make about 3000 of 4000 draws "three", and the fixed seed makes the
        // result repeatable.
        Dictionary<string, int> drawn = Enumerable.Range(0, 4000).Select(_ => choice.Get().data!).CountBy(name => name).ToDictionary();

        Assert.Equal(["one", "three"], drawn.Keys.Order());
        Assert.InRange(drawn["three"], 2850, 3150);
    }

    /// <summary>
    /// An id of -1 marks that nothing was drawn.
    /// </summary>
    [Fact]
    public void Nothing_to_choose_from_gives_an_empty_entry() =>
        Assert.Equal(-1, new RelativeProbability<string>(new RandomGenerator(5)).Get().id);
}
