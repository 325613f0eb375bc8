/*
 * Looks for texts that don't fit their labels, on gallery pages whose stages draw nothing. One
 * test builds a page in Russian, and TryAll writes the longer texts of both languages in turn into
 * the labels that hold one of them. The other builds each window page as it is and asks TextFaults
 * about it. Both set the static Localization.table before a page is built, gather the faults and
 * fail once with the whole list.
 */
using System.Text.RegularExpressions;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery;
using Viruzurive.Gallery.Pages.Windows;
using Viruzurive.Tests.Core.Windows;

namespace Viruzurive.Tests.Game;

/// <summary>
/// Shows every text for a moment in the place where a player reads it, in both languages. The screen shows only the area that every player
/// sees.
/// </summary>
public sealed partial class TextsInPlaceTests : IDisposable
{
    /// <summary>
    /// Fill writes it in place of a placeholder, so a text such as "{0} coins" is measured as "4800
    /// coins".
    /// </summary>
    private const string Number = "4800";

    // The texts of all sheets, in Russian and English.
    private static readonly Lazy<Dictionary<string, string[]>> sheets = new(ReadSheets);

    /// <summary>A page of the gallery, and the texts that are tried in turn wherever the page shows one of them.</summary>
    public static TheoryData<string, string[]> Places =>
        new()
        {
            { "province-tip", ["provinces/.*", "tips/.*"] },
            { "province-data", ["provinces/.*"] },
            { "attack", ["provinces/.*"] },
            { "boosters", ["hero/.*_SHORT_NAME", "boosters/.*_NAME", "boosters/ID_LOCKED_TOOLTIP"] },
            { "army-info", ["armies/.*_NAME", "armies/.*_DESCRIPTION"] },
            { "world", ["chapters/.*_NAME", "chapters/.*_DESC"] },
            { "town-build-menu", [@"city/ID_[A-Z]+_\d", "city/ID_(CITY_LEVEL_REQUIRED|BUILD_BEFORE)"] },
            { "house-obelisk", ["achievements/.*"] },
            { "events", ["game_events/.*_NAME", "game_events/.*_DETAILS_[12]", "game_events/.*_DETAILS_3"] },
            { "event", ["game_events/.*_NAME", "game_events/.*_DESCRIPTION"] },
            { "duels", [@"pvp/ID_RANK_\d+"] },
            { "duels-places", [@"pvp/ID_RANK_\d+"] },
            { "duels-gate", ["pvp/ID_BONUS_.*_NAME"] },
            { "duels-soup", ["pvp/ID_BONUS_.*_NAME", "pvp/ID_BONUS_.*_DESCRIPTION"] },
            { "rating-review", ["rateme/.*STARS_MESSAGE"] },
            { "duels-past", ["towns/.*_NAME"] },
            { "arena", ["arena/.*_PANEL", "arena/.*_NAME"] },
            { "arena-event", ["arena/.*_NAME", "arena/.*_SHORT"] },
            { "gladiators", ["hero/.*_SHORT_NAME"] },
            { "news", ["news/.*_TITLE", "news/ID_[A-Z]+"] },
            { "teachers", ["tutorial/(?!ID_SKIP|ID_KEEP).*"] },
            { "guide", [@"guide/ID_\d", "guide/.*_QUESTION", "guide/.*_ANSWER"] },
            { "comics", ["comics/ID_[A-Z_]+"] },
            { "comic-story", [@"comics/.*_\d+"] },
            { "loading", ["hints/ID_HINT_.*", "hero/.*_NAME"] },
            { "reminder", ["(notifications/ID_(?!ASK)|returners/.*_MESSAGE).*"] },
            { "hero-story", ["hero/.*_NAME", "hero/.*_DESCRIPTION(_LATER)?", "skill/.*(?<!_DESCRIPTION)", "skill/.*_DESCRIPTION"] },
            { "hero-level-up", ["hero/.*_SLOGAN", "default/ID_.*_HERO_PARAM", "default/ID_.*_EFFECT", "default/ID_.*_ABOUT"] },
            { "skirmish", ["map/.*"] },
            { "battle-rest-spell", ["skill/.*_DESCRIPTION"] },
            { "spell-book", ["skill/ID_BOOK_.*(?<!_DESCRIPTION)"] },
            { "spell-book-info", ["skill/ID_BOOK_.*(?<!_DESCRIPTION)", "skill/ID_BOOK_.*_DESCRIPTION"] },
            { "battle-remark", ["randomSpeech/.*"] },
            {
                "dialog-message",
                [
                    "(samples/ID_SHIP_QUESTION|(adventures|arena|boosters|city|default|gdrp|guild|news|pvp|rateme|remote_saves|settings|shop|skins|spellbook|tutorial|ui)/.*)",
                ]
            },
        };

    /// <summary>
    /// The table is static and would outlive the test. xUnit calls this after each case, so the
    /// next one starts without it.
    /// </summary>
    public void Dispose() => Localization.table = null;

    [Theory]
    [MemberData(nameof(Places))]
    public void Every_text_has_room_where_it_is_read(string page, string[] keys)
    {
        // TryAll knows a place by the Russian text in it, so the page has to be built in Russian,
        // though English texts are tried there too.
        Localization.table = new TextSheets(ContentFolder.Find()) { language = "ru" };
        using Stage stage = new(960, 720) { draws = false };
        GalleryPages.Find(page)!.Build(stage);
        stage.Run(1, framesPerSecond: 20);
        // The brackets make the anchors hold for the whole pattern: without them, "a|b" would mean
        // "begins with a, or ends with b".
        string[] faults = [.. keys.SelectMany(key => TryAll(stage, new($"^({key})$")))];
        Assert.True(faults.Length == 0, string.Join('\n', faults));
    }

    [Theory]
    [InlineData("en", 1280, 720)]
    [InlineData("ru", 960, 720)]
    public void Every_window_of_the_gallery_shows_its_texts_whole(string language, int width, int height)
    {
        Localization.table = new TextSheets(ContentFolder.Find()) { language = language };
        List<string> faults = [];
        foreach (GalleryPage page in GalleryPages.All.Where(static page => page is WindowPage))
        {
            using Stage stage = new(width, height) { draws = false };
            page.Build(stage);
            stage.Run(page.seconds, framesPerSecond: 20);
            faults.AddRange(TextFaults.In(UIManager.main.sceneObject).Select(fault => $"{page.name}: {fault}"));
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private static IEnumerable<string> TryAll(Stage stage, Regex keys)
    {
        KeyValuePair<string, string[]>[] texts = [.. sheets.Value.Where(text => keys.IsMatch(text.Key))];
        // These patterns only recognise a text on the page. One such as "{0}%" has a single
        // character left without its placeholder and would match far too much, so texts with two
        // or fewer are dropped.
        Regex[] shown = [.. texts.Select(text => text.Value[0]).Where(text => Placeholder().Replace(text, "").Length > 2).Select(AsShown)];
        // Texts that are less than half as long as the longest one needn't be tried: if they were too long, it would be too.
        int longest = texts.Max(text => text.Value.Max(one => one.Length));
        (string Key, string Text)[] tried =
        [
            .. texts.SelectMany(text => text.Value.Where(one => one.Length * 2 > longest).Select(one => (text.Key, Fill(one)))),
        ];
        // Name and size together stand for a place: twenty rows of a list with equal labels are
        // tried once.
        HashSet<(string, Vector2)> places = [];
        foreach (
            Label label in stage
                .world.scenes.FindAll<Label>()
                .Where(label => label.text.Length > 0 && !CanvasGroup.Hides(label.transform))
                .ToArray()
        )
        {
            // The label may hold more than the text. Short names within a sentence are left out, and in a list one line is tried for all.
            string before = label.text;
            // The longest match decides which part of the label is replaced. No match, or one
            // below a third of the label, skips it: in 30 characters a match of 9 is too short,
            // one of 10 is enough. Add comes last, so places holds only labels that are really
            // tried.
            if (
                shown.Select(text => text.Match(before)).MaxBy(match => match.Length) is not { Success: true } part
                || part.Length < before.Length / 3
                || !places.Add((label.sceneObject.name, label.rectangle.size))
            )
                continue;
            foreach ((string key, string text) in tried)
            {
                label.text = string.Concat(before.AsSpan(0, part.Index), text, before.AsSpan(part.Index + part.Length));
                // The checks come after the layout, so that they judge the new text and not the
                // one before.
                stage.world.canvases.LayOut();
                if (!label.fits || TextFaults.Leaves(label))
                    yield return $"{key} is too long for {label.sceneObject.path}: {label.text}";
            }
            label.text = before;
        }
        // Without this, a page that no longer shows the text would pass with nothing tried.
        if (places.Count == 0)
            yield return $"Nothing of {keys} is seen.";
    }

    /// <summary>
    /// Each placeholder becomes .+ and the rest is taken literally: "Level {0}" finds "Level 12",
    /// also in the middle of a longer label. Singleline lets the filled part run over a line break.
    /// </summary>
    private static Regex AsShown(string text) =>
        new(string.Join(".+", Placeholder().Split(text).Select(Regex.Escape)), RegexOptions.Singleline);

    /// <summary>
    /// Icons go first: "index={0}" has to become "index=0", while the placeholder's turn would make
    /// it "index=4800". A backslash followed by n in the sheet becomes a real line break.
    /// </summary>
    private static string Fill(string text) =>
        Placeholder().Replace(Icon().Replace(text, "index=0"), Number).Replace("\\n", "\n", StringComparison.Ordinal);

    /// <summary>
    /// The Russian folder decides which sheets and ids are read. An id that is missing in the
    /// English sheet throws. The order of the pair matters, since TryAll takes the first as the
    /// Russian one.
    /// </summary>
    private static Dictionary<string, string[]> ReadSheets()
    {
        ContentFolder content = ContentFolder.Find();
        Dictionary<string, string[]> read = [];
        foreach (string file in Directory.EnumerateFiles(content.PathOf("texts/ru")))
        {
            string sheet = Path.GetFileNameWithoutExtension(file);
            Dictionary<string, string> english = StrictJson.ReadFile<Dictionary<string, string>>(content.PathOf($"texts/en/{sheet}.json"));
            foreach ((string id, string text) in StrictJson.ReadFile<Dictionary<string, string>>(file))
                read[$"{sheet}/{id}"] = [text, english[id]];
        }
        return read;
    }

    [GeneratedRegex(@"\{[^{}]+\}")]
    private static partial Regex Placeholder();

    [GeneratedRegex(@"index=\{[^{}]+\}")]
    private static partial Regex Icon();
}
