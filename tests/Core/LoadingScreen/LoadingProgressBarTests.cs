/*
 * Checks how a section turns the whole progress into its own fill: empty up to .2, full from .6,
 * and at .4, halfway, .5.
 */
using Viruzurive.Core.LoadingScreen;

namespace Viruzurive.Tests.Core.LoadingScreen;

public sealed class LoadingProgressBarTests
{
    [Theory]
    [InlineData(.1f, 0)]
    [InlineData(.4f, .5f)]
    [InlineData(.6f, 1)]
    [InlineData(.7f, 1)]
    public void An_item_fills_between_its_own_two_moments(float progress, float fill) =>
        Assert.Equal(
            fill,
            new ProgressBarSection(item: null, fillMin: 0, fillMax: 1, amountMin: .2f, amountMax: .6f).FillAt(progress),
            1e-5f
        );
}
