/*
 * Checks how a text block turns marked-up text into placed letters: which tags vanish, where lines
 * break, how letters shrink, align and keep their opacity. Most cases set the area and the text on
 * one shared block and then read the result back through Lines, which rebuilds the visible text
 * from the letters and puts a bar between lines. The expected breaks depend on the widths of the
 * real fonts in the content folder, so another font or size calls for other widths in the cases.
 */
using Viruzurive.Common.Content;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Tests.Engine.Text;

public sealed class TextBlockTests
{
    private const string Russian = "Никто никогда не видел, кто сквозь них проходит: стража слышит лишь чьи-то шаги.";

    /// <summary>
    /// Static because xUnit makes a new instance of the class for each case, and the fonts need to
    /// be read only once.
    /// </summary>
    private static readonly Fonts fonts = new(ContentFolder.Find());

    private readonly TextBlock block = new(fonts, new(Face.Body, 16, Tint.Black)) { wraps = true };

    /// <summary>
    /// Tags count in either case, and a colour may stand in quotes. An unknown tag or an unreadable
    /// colour stays visible as text, and \r\n makes one break, not two.
    /// </summary>
    [Theory]
    [InlineData("a <B>b</b><BR>c", "a b|c")]
    [InlineData("1 < 2 <i>", "1 < 2 <i>")]
    [InlineData("one\ntwo\r\nthree", "one|two|three")]
    [InlineData("<color=#f00>red</color> <COLOR=\"#00FF00\">green</color>", "red green")]
    [InlineData("<color=oops>", "<color=oops>")]
    public void Known_tags_are_no_text(string text, string seen)
    {
        block.text = text;
        Assert.Equal(seen, Lines());
    }

    /// <summary>
    /// A hyphenated word is split only when it is too wide for a line of its own: "three-four"
    /// breaks at 70 but stays whole at 85. The height of 0 sets no limit, so the text still counts
    /// as fitting.
    /// </summary>
    [Theory]
    [InlineData(70, "one two three-four", "one two|three-|four")]
    [InlineData(85, "one two three-four", "one two|three-four")]
    [InlineData(210, "Приносят вечером. Кто-то должен расписаться.", "Приносят вечером. Кто-то|должен расписаться.")]
    public void Lines_break_between_words_and_after_hyphens(int width, string text, string seen)
    {
        block.area = new(0, 0, width, 0);
        block.text = text;
        Assert.Equal((seen, true), (Lines(), block.fits));
    }

    /// <summary>
    /// The short word moves down together with the word that follows it, so the line before it ends
    /// early.
    /// </summary>
    [Theory]
    [InlineData(115, "Они ушли на войну и не вернулись", "Они ушли|на войну|и не вернулись")]
    [InlineData(70, "one two in three", "one two|in three")]
    [InlineData(80, "кто-то на дороге", "кто-то|на дороге")]
    public void A_line_does_not_end_in_a_preposition(int width, string text, string seen)
    {
        block.area = new(0, 0, width, 0);
        block.text = text;
        Assert.Equal((seen, true), (Lines(), block.fits));
    }

    /// <summary>
    /// A dash between numbers holds both of them, even across a tag, while a dash between words may
    /// begin a line but not end one.
    /// </summary>
    [Theory]
    [InlineData("one <nobr>two three</nobr>", "one|two three")]
    [InlineData("one 200 - <b>300</b>", "one|200 - 300")]
    [InlineData("he came - late", "he came|- late")]
    public void What_must_stay_together_does(string text, string seen)
    {
        block.area = new(0, 0, 70, 0);
        block.text = text;
        Assert.Equal(seen, Lines());
    }

    [Fact]
    public void A_text_wraps_alike_at_every_scale()
    {
        block.area = new(0, 0, 210, 0);
        block.text = Russian;
        string lines = Lines();
        // Copied before the loop, because each change of style or area lays the letters out anew.
        float[] places = [.. block.letters.ToArray().Select(letter => letter.Place.Left)];
        foreach (float scale in new[] { .9f, 16f / 15, 2 })
        {
            block.style = block.style with { Size = 16 * scale };
            block.area = new(0, 0, 210 * scale, 0);
            // Comes before the places are compared, since Zip stops at the shorter list and would
            // not notice missing letters.
            Assert.Equal(lines, Lines());
            Assert.All(places.Zip(block.letters.ToArray()), pair => Assert.Equal(pair.First, pair.Second.Place.Left / scale, .01f));
        }
    }

    [Fact]
    public void Letters_shrink_until_the_text_fits_or_says_that_it_does_not()
    {
        // Allows sizes from the style's 16 down to 12. A height of 76 is met somewhere between,
        // while 30 is too low even for the least size, so the size ends near 12 and the block
        // reports that it does not fit.
        block.leastSize = 12;
        block.text = Russian;
        block.area = new(0, 0, 200, 76);
        Assert.True(block.fits);
        Assert.InRange(block.fontSize, 12, 15.9f);
        Assert.True(block.height <= 76 + 5);

        block.area = new(0, 0, 200, 30);
        Assert.False(block.fits);
        Assert.InRange(block.fontSize, 12, 12.5f);

        block.area = new(0, 0, 40, 0); // shorter than one word
        Assert.False(block.fits);
        Assert.True(block.width <= 40);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(.5f, .5f)]
    [InlineData(1, 1)]
    public void It_lies_where_it_is_aligned(float x, float y)
    {
        // Places are measured from the area's lower corner, so the 50 does not appear in the
        // expected values. Only the free space is shared out: were the text 40 wide, x = .5 would
        // put it at (300 - 40) * .5 = 130.
        block.area = new(50, 50, 300, 100);
        block.align = new(x, y);
        block.text = "Hill";
        Letter first = block.letters[0];
        Assert.Equal((300 - block.width) * x, first.Place.Left, .01f);
        Assert.InRange(first.Place.Bottom, (100 - block.height) * y, (100 - block.height) * y + 6);
    }

    /// <summary>
    /// Kerning: a pair must be more than .2 narrower than its two letters measured apart.
    /// </summary>
    [Theory]
    [InlineData("AV", Face.Title)]
    [InlineData("AV", Face.Body)]
    [InlineData("Го", Face.Body)]
    [InlineData("To", Face.Bold)]
    public void Some_pairs_stand_nearer(string pair, Face face) =>
        Assert.True(Width(pair, face) < Width(pair[..1], face) + Width(pair[1..], face) - .2f);

    [Fact]
    public void Letters_keep_fading_when_only_the_layout_changes()
    {
        // A new area moves the existing letters and keeps their opacity, while a new text makes
        // letters that begin at 255.
        block.text = "abc";
        block.letters[1].Opacity = 10;
        block.area = new(0, 0, 100, 100);
        Assert.Equal(10, block.letters[1].Opacity);
        block.text = "abcd";
        Assert.Equal(255, block.letters[1].Opacity);
    }

    private static float Width(string text, Face face) => new TextBlock(fonts, new(face, 20, Tint.Black)) { text = text }.width;

    /// <summary>
    /// Y grows upwards, so a letter whose bottom is lower than that of the letter before it begins
    /// a new line. This needs the bottoms within one line to be equal. The space left at the end of
    /// a broken line is trimmed, as in "a b|c".
    /// </summary>
    private string Lines()
    {
        string seen = "";
        float line = float.MaxValue;
        foreach (Letter letter in block.letters)
        {
            if (letter.Place.Bottom < line && seen.Length > 0)
                seen = seen.TrimEnd() + "|";
            line = letter.Place.Bottom;
            seen += letter.Rune;
        }
        return seen;
    }
}
