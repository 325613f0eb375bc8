/*
 * Breaks one entry of the real comics configuration in a changed copy and expects ComicsCheck to
 * name the page and what is wrong with it.
 */
using Viruzurive.Common.Content;
using Viruzurive.PlayerView.Messages.Comics;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.PlayerView.Messages;

public sealed class ComicsCheckTests
{
    [Theory]
    [InlineData("ending_torch/page", "ending_torch_1/page", "ENDING.pages[5]: shows 'ending_torch_1/page', which nobody draws.")]
    // This sound exists, but only in battles.
    [InlineData("\"sound\": \"roll_call_bell\"", "\"sound\": \"cast_strike\"", "ENDING.pages[4]: plays 'cast_strike'")]
    public void A_page_that_stays_black_or_silent_is_named(string sound, string nonsense, string fault)
    {
        const string File = "Metagame/Comics/Config.json";
        using FreshFolder folder = new();
        // The constant File hides the class of that name, hence the full System.IO.File.
        string text = System.IO.File.ReadAllText(ContentFolder.Find().PathOf(File));
        // Replace does nothing when the text isn't found, so a renamed entry is noticed here and
        // not as a missing fault.
        Assert.Contains(sound, text);
        ContentReport report = new(new ChangedContent(folder.path, File, text.Replace(sound, nonsense)).Folder);
        new ComicsCheck().Run(report);
        Assert.Contains(report.Faults, told => told.ToString().Contains(fault));
    }
}
