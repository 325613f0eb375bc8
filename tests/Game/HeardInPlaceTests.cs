using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery;
using Viruzurive.Tests.Engine.Sound;

namespace Viruzurive.Tests.Game;

/// <summary>What happens in the town is heard when it happens.</summary>
public sealed class HeardInPlaceTests : IDisposable
{
    private const string Click = "button";

    public void Dispose() => Localization.table = null;

    [Theory]
    [InlineData("pass", "", "cloakroom")]
    [InlineData("adventure", "", "page")]
    [InlineData("adventure", "adventures/ID_CHANGE", Click, "page")]
    [InlineData("event-giving", "game_events/ID_SPEND", Click)]
    [InlineData("draft", "arena/ID_REROLL", Click, "purchase")]
    [InlineData("gladiators", "arena/ID_GLADIATOR_RESULT", Click, "purchase")]
    [InlineData("gladiators-jackpot", "arena/ID_GLADIATOR_COLLECT", Click, "chest", "thing")]
    [InlineData("arena-end", "ui/ID_OK", Click)]
    [InlineData("gladiators", "arena/ID_GLADIATOR_YOURS", Click)] // a card is a button, too
    public void It_is_heard(string page, string pressed, params string[] expected)
    {
        Localization.table = new TextSheets(ContentFolder.Find());
        using Stage stage = new() { draws = false };
        HeardDevice? device = null;
        GalleryPage shown = (GalleryPage)Activator.CreateInstance(GalleryPages.Find(page)!.GetType())!;
        shown.device = clock => device = new(clock);
        shown.Build(stage);
        if (pressed.Length > 0)
        {
            device!.heard.Clear();
            stage.Click(pressed);
            stage.Run(.7f, framesPerSecond: 30);
            if (stage.FindButtons("ui/ID_YES").Any())
                stage.Click("ui/ID_YES"); // what gives something up asks first
            stage.Run(3, framesPerSecond: 30);
        }
        string[] heard = [.. device!.heard.Select(sound => sound.Clip)];
        int from = 0;
        foreach (string clip in expected)
        {
            int at = Array.FindIndex(heard, from, name => name.StartsWith(clip, StringComparison.Ordinal));
            Assert.True(at >= 0, $"No {clip} in: {string.Join(' ', heard)}");
            from = at + 1;
        }
    }
}
