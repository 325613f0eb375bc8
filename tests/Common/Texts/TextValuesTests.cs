/*
 * Checks how TextValues.Fill puts a value into a text and lets its number choose between forms
 * parted by bars. Two forms are for one and for more; three follow the Russian rule of 1, 2 to 4
 * and the rest, where 11 to 14 belong to the rest. A # inside a form becomes the value as it was
 * given.
 */
using Viruzurive.Common.Texts;

namespace Viruzurive.Tests.Common.Texts;

public sealed class TextValuesTests
{
    /// <summary>
    /// The first form has no #, so it fits the number 1 alone: 21 takes the third form instead.
    /// </summary>
    private const string Chests = "Откройте {amount:один сундук|# сундука|# сундуков}";
    private const string Spells = "{amount:# заклинание|# заклинания|# заклинаний}, {amount}";

    /// <summary>
    /// The number is found inside the value: "1 - 2" goes by its last number, and the coloured "1
    /// 002" counts as 1002, takes the second form and keeps its markup. A brace that is never
    /// closed leaves the text as it is.
    /// </summary>
    [Theory]
    [InlineData("Open {amount:a chest|# chests}", "1", "Open a chest")]
    [InlineData("Open {amount:a chest|# chests}", "21", "Open 21 chests")]
    [InlineData(Chests, "1", "Откройте один сундук")]
    [InlineData(Chests, "3", "Откройте 3 сундука")]
    [InlineData(Chests, "12", "Откройте 12 сундуков")]
    [InlineData("{amount:# вещь|# вещи|# вещей}", "11", "11 вещей")]
    [InlineData("{amount:# вещь|# вещи|# вещей}", "14", "14 вещей")]
    [InlineData("{amount:# вещь|# вещи|# вещей}", "21", "21 вещь")]
    [InlineData("{amount:# вещь|# вещи|# вещей}", "1 - 2", "1 - 2 вещи")]
    [InlineData(Chests, "21", "Откройте 21 сундуков")] // no good Russian, but never "one chest"
    [InlineData(Spells, "21", "21 заклинание, 21")]
    [InlineData(Spells, "<color=#ffd83c>1 002</color>", "<color=#ffd83c>1 002</color> заклинания, <color=#ffd83c>1 002</color>")]
    [InlineData("Open {amount:a chest|# chests", "2", "Open {amount:a chest|# chests")]
    public void A_number_rules_the_form_of_its_words(string text, string value, string expected) =>
        Assert.Equal(expected, TextValues.Fill(text, "{amount}", value));
}
