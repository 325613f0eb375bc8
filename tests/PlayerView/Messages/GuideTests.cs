/*
 * Tests the guide window with sections made up here, not with those of the game. The constructor
 * fills and opens the view for each test. A click on a section changes both the list of its items
 * and the text beside it, and the tests read that text back through the labels on the stage.
 */
using Viruzurive.PlayerView.Messages.Guide;
using Viruzurive.Tests.Core.Windows;

namespace Viruzurive.Tests.PlayerView.Messages;

public sealed class GuideTests : IDisposable
{
    private readonly WindowStage game = new();
    private readonly GameGuideView guide;

    public GuideTests()
    {
        guide = game.Make<GameGuideView>("Metagame/UI/Widgets/HelpView");
        guide.FillWith([
            new() { localizationId = "soup", texts = [new() { headerId = "why", content = ["hot", "thick", "late"] }] },
            new()
            {
                localizationId = "socks",
                color = HelpSectionColor.Pink,
                texts = [new() { headerId = "whose" }],
                items =
                [
                    new() { localizationId = "left" },
                    new() { localizationId = "right", texts = [new() { headerId = "where", content = ["gone"] }] },
                ],
            },
        ]);
        guide.Open();
        game.Run(1);
    }

    /// <summary>
    /// All labels below the text's content in the order found, headers and lines alike, so that one
    /// comparison covers both what is shown and its order.
    /// </summary>
    private string Read => string.Join(' ', guide.text.content.sceneObject.FindAll<Label>().Select(label => label.text));

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_section_folds_out_and_each_line_has_its_own_answer()
    {
        Assert.Equal("why hot thick late", Read);
        SceneObject lines = game.Find("socks").sceneObject.transform.parent!.sceneObject.Find<GameGuideSection>()!.items;
        Assert.False(lines.active);
        game.Click("socks");
        game.Run(.1f);
        Assert.Equal((true, "whose"), (lines.active, Read));
        game.Click("right");
        Assert.Equal("where gone", Read);
        // A second click folds the items in and brings back the section's own text in place of the
        // item's.
        game.Click("socks");
        Assert.Equal((false, "whose"), (lines.active, Read));
        // Keeps hold of the object that shows the text. Were the text built anew by the next
        // click, this one would be destroyed and the place in it lost.
        SceneObject read = guide.text.content.children.First().sceneObject;
        game.Click("socks");
        Assert.Equal((true, false), (lines.active, read.isDestroyed)); // the text stays where it was scrolled to
    }

    [Fact]
    public void Another_text_begins_where_the_one_before_was_scrolled_to()
    {
        // Forty lines for both sections, so that there is something to scroll and both texts are
        // equally long.
        HelpTextSettings[] texts = [.. Enumerable.Range(0, 40).Select(i => new HelpTextSettings { headerId = $"line {i}" })];
        HelpSectionSettings[] sections =
        [
            new() { localizationId = "soup", texts = texts },
            new() { localizationId = "socks", texts = texts },
        ];
        guide.FillWith(sections);
        game.Run(.1f);
        guide.text.verticalNormalizedPosition = .5f;
        game.Click("socks");
        game.Run(1);
        Assert.Equal(.5f, guide.text.verticalNormalizedPosition, .01f);
        guide.FillWith(sections); // as when the guide is opened again
        game.Run(1);
        // FillWith starts from the beginning, unlike the change of section above, which kept .5.
        Assert.Equal(1, guide.text.verticalNormalizedPosition);
    }
}
