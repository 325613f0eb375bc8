/*
 * Builds gallery pages on a sound device that records, and checks which clips are heard and in
 * what order. Listen builds the page, presses a button if one is named, and returns the clips'
 * names, which the tests search by their beginnings. The text table is static, so Listen sets it
 * for each case and Dispose takes it away again.
 */
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery;
using Viruzurive.Gallery.Pages.Arenas;
using Viruzurive.Metagame.Arenas.Gladiators;
using Viruzurive.Metagame.Arenas.Hall;
using Viruzurive.Player.Arenas.Gladiators;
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
        // The page that is found serves for its type alone; a new one is made, so that the device
        // set in Listen doesn't stay on the page from the list.
        string[] heard = Listen((GalleryPage)Activator.CreateInstance(GalleryPages.Find(page)!.GetType())!, pressed);
        int from = 0;
        foreach (string clip in expected)
        {
            // The search goes on behind the last hit: the expected clips must come in this order,
            // but others may lie between them. A purchase before the button's click wouldn't do
            // for "button", "purchase".
            int at = Array.FindIndex(heard, from, name => name.StartsWith(clip, StringComparison.Ordinal));
            Assert.True(at >= 0, $"No {clip} in: {string.Join(' ', heard)}");
            from = at + 1;
        }
    }

    [Fact]
    public void A_bet_of_an_earlier_visit_is_heard_again() =>
        Assert.Contains(Listen(new EarlierBetPage(), ""), static clip => clip.StartsWith("purchase", StringComparison.Ordinal));

    private static string[] Listen(GalleryPage shown, string pressed)
    {
        Localization.table = new TextSheets(ContentFolder.Find());
        using Stage stage = new() { draws = false };
        HeardDevice? device = null;
        shown.device = clock => device = new(clock);
        shown.Build(stage);
        if (pressed.Length > 0)
        {
            // Forgets what building the page has sounded, so that the press alone is judged.
            // Without a press, the clips from the building are what is returned.
            device!.heard.Clear();
            stage.Click(pressed);
            stage.Run(.7f, framesPerSecond: 30);
            if (stage.FindButtons("ui/ID_YES").Any())
                stage.Click("ui/ID_YES"); // what gives something up asks first
            stage.Run(3, framesPerSecond: 30);
        }
        return [.. device!.heard.Select(sound => sound.Clip)];
    }

    /// <summary>The player comes back to gladiators on whom he has bet.</summary>
    private sealed class EarlierBetPage() : GladiatorsPage("earlier bet")
    {
        protected override void Play(Stage stage)
        {
            base.Play(stage);
            // The session is started behind the open view. Closing that view and coming in again
            // through the hall's panel is what has to make the bet heard.
            services.Require<GladiatorModel>().SetSessionStatus(GladiatorSessionStatus.STARTED);
            stage.world.scenes.Find<GladiatorView>()!.CloseInstantly();
            stage.Run(.5f);
            stage.world.scenes.Find<ArenaView>()!.OnGladiatorPanelClick();
            stage.Run(1);
        }
    }
}
