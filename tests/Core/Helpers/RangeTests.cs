/*
 * Checks which numbers Range.Parse reads from a text and which texts it refuses.
 */
using Range = Viruzurive.Core.Helpers.Range;

namespace Viruzurive.Tests.Core.Helpers;

public sealed class RangeTests
{
    /// <summary>
    /// A span that runs backwards gives nothing, repeats stay, and "1-3-9" is read as 1 to 3.
    /// </summary>
    [Theory]
    [InlineData("1,3,5-7", new[] { 1, 3, 5, 6, 7 })]
    [InlineData("5-3", new int[0])]
    [InlineData("2,2", new[] { 2, 2 })]
    [InlineData("4 - 6", new[] { 4, 5, 6 })]
    [InlineData("1-3-9", new[] { 1, 2, 3 })]
    public void Lists_are_read_as_a_person_means_them(string text, int[] numbers) => Assert.Equal(numbers, Range.Parse(text).numbers);

    /// <summary>
    /// One bad part spoils the whole: for "1,,2" the message names the full text.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("1,,2")]
    [InlineData("-2")]
    [InlineData("a")]
    [InlineData("99999999999")]
    public void What_is_no_list_is_named_whole(string text) =>
        Assert.Equal($"Invalid range: {text}.", Assert.Throws<ArgumentException>(() => Range.Parse(text)).Message);
}
