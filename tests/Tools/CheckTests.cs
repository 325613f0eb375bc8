/*
 * Spoils copies of the game's content on purpose and expects the checks to name each fault and its
 * place. The first two tests work on a whole copy made by Copy, the theory on a single file
 * changed through ChangedContent. In the first test a run over sound content tells which ids and
 * texts each configuration holds; SpoilId, MisspellField and RemoveText then damage them, and a
 * second run has to report every line gathered in wanted.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Game.Start.Configs;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tools.Check;

namespace Viruzurive.Tests.Tools;

public sealed class CheckTests
{
    private static readonly JsonSerializerOptions readable = new() { WriteIndented = true };

    /// <summary>Spoils one field, one id and one text in every configuration. A new configuration has to be added here.</summary>
    [Fact]
    public void One_run_names_a_misspelt_field_a_dead_id_and_a_missing_text_in_every_configuration()
    {
        using FreshFolder folder = new();
        Copy(ContentFolder.Find().Root, folder.path);
        ContentFolder content = new(folder.path);
        ConfigurationsCheck sound = new();
        // Has to run before anything is spoiled: it fills mentions and textKeys, which tell the
        // loop below what each file holds.
        sound.Run(new(content));
        List<string> wanted = [];
        foreach ((string file, string[] keys) in sound.textKeys)
        {
            JsonNode root = JsonNode.Parse(File.ReadAllText(folder[file]))!;
            // Ids of three characters or fewer are passed over. A file without a longer one gets
            // no dead id, only the misspelt field and, if it has text keys, the missing text.
            IdWalk.Mention[] mentions = [.. sound.mentions.Where(mention => mention.file == file && mention.shownId.Length > 3)];
            if (mentions.Length > 0)
                wanted.Add($"{file}: there is no * '{SpoilId(root, mentions[^1])}'");
            // Comes after SpoilId, which follows a path of field names and would lose its way if
            // one of them had been renamed already.
            wanted.Add($"{file}: .{MisspellField(root)}: is no field");
            File.WriteAllText(folder[file], root.ToJsonString(readable));
            if (keys.Length > 0)
                wanted.Add($"{file}, {RemoveText(content, keys[0])}: has no text.");
        }

        ContentReport report = new(content);
        Checks.Run(report);

        string[] told = [.. report.Faults.Select(fault => fault.ToString())];
        // Each wanted line is cut at its first ': '. A told line matches if it begins with the
        // left part and contains all pieces of the right part, which is split at '*'. So "there is
        // no * 'WREQQ'" asks for "there is no " and " 'WREQQ'", whatever stands between them.
        Assert.All(wanted, fault =>
            Assert.Contains(told, line =>
                fault.Split(": ", 2) is var parts && line.StartsWith(parts[0]) && parts[1].Split('*').All(line.Contains)
            )
        );
    }

    [Fact]
    public void What_players_would_miss_is_named()
    {
        using FreshFolder folder = new();
        Copy(ContentFolder.Find().Root, folder.path);
        Damage("audio/effects/hit-claw-b.ogg");
        Damage("fonts/Lato-Heavy.ttf");
        Replace("Configs/Commands.json", "\"WREN_TWIN_CUT\"", "\"WREN_TWIN_CAT\"");
        Replace("Configs/Maps/meadow_ford.json", "\"ridge_2\"", "\"ridge_9\"");
        Replace("Configs/Maps/the_doormat.json", "\"parallaxLayers\"", "\"parallaxGroups\"");
        Replace("texts/en/ui.json", "\"notify_round\"", "\"notify_rounds\"");
        Replace("Metagame/PvP/GeneralConfig.json", "\"maxRanksDiff\": 3,", "\"maxRanksDiff\": 2,");
        Replace("Metagame/Warmode/BoostersConfig.json", "\"#E2445C\"", "\"red\"");

        ContentReport report = new(new(folder.path));
        Checks.Run(report);

        string[] told = [.. report.Faults.Select(fault => fault.ToString())];
        Assert.Contains("audio/effects/hit-claw-b.ogg: is damaged.", told);
        Assert.Contains("fonts/Lato-Heavy.ttf: is damaged.", told);
        Assert.Contains("Configs/SpellsConfig.json, WREN_TWIN_CUT: nobody sees it: Configs/Commands.json has no such id.", told);
        Assert.Contains(told, fault => fault.StartsWith("Configs/Maps/meadow_ford.json, parallaxLayers: names 'ridge_9'"));
        Assert.Contains("Configs/Maps/the_doormat.json, parallaxLayers: is empty: nothing lies behind the field.", told);
        Assert.Contains("texts/en/ui.json, notify_round: has no text.", told);
        Assert.Contains("Metagame/PvP/GeneralConfig.json, rewardModifiers: a difference of 3 places needs one of them.", told);
        Assert.Contains("Metagame/Warmode/BoostersConfig.json: 'red' is no colour: #RRGGBB is one.", told);

        // If the file doesn't contain the wanted text, it is written back unchanged. The fault is
        // then missing from the report, and the assertion for it fails.
        void Replace(string file, string from, string to) =>
            File.WriteAllText(folder[file], File.ReadAllText(folder[file]).Replace(from, to));

        void Damage(string file)
        {
            byte[] bytes = File.ReadAllBytes(folder[file]);
            // Flips a single bit in the middle and keeps the length, so the size of the file
            // doesn't give the damage away.
            bytes[bytes.Length / 2] ^= 1;
            // Copy links files that aren't JSON. Deleting the link first makes the next line
            // create a new file instead of writing through to the real content.
            File.Delete(folder[file]);
            File.WriteAllBytes(folder[file], bytes);
        }
    }

    [Theory]
    [InlineData("Metagame/Quests/DailyQuests", "records")]
    [InlineData("Metagame/News", "news")]
    [InlineData("Metagame/ReturnersGifts", "gifts")]
    [InlineData("Metagame/GameEventsObjectsConfig", "objects")]
    public void Two_records_with_one_id_are_named(string file, string list)
    {
        using FreshFolder folder = new();
        JsonNode root = JsonNode.Parse(File.ReadAllText(ContentFolder.Find().PathOf(file + ".json")))!;
        JsonArray records = root[list]!.AsArray();
        string id = records[0]!["id"]!.ToString();
        // A JsonNode can have only one parent, so the id has to be cloned before it can stand in a
        // second record. The list needs at least two records.
        records[1]!["id"] = records[0]!["id"]!.DeepClone();
        ContentReport report = new(new ChangedContent(folder.path, file + ".json", root.ToJsonString(readable)).Folder);
        new ConfigurationsCheck().Run(report);
        Assert.Contains(
            $"{file}.json, {list}[1]: '{id}' stands there twice: one of the two is never found.",
            report.Faults.Select(fault => fault.ToString())
        );
    }

    /// <summary>
    /// Walks along the mention's path and replaces the id in the text at its end. A path like
    /// 'list[2].id' becomes 'list.[2].id' and gives the steps 'list', '[2]' and 'id'. The dead id
    /// loses its last character and gains two: 'WREN' becomes 'WREQQ'.
    /// </summary>
    private static string SpoilId(JsonNode root, IdWalk.Mention mention)
    {
        JsonNode node = root;
        foreach (string step in mention.path.Replace("[", ".[").Split('.', StringSplitOptions.RemoveEmptyEntries))
        {
            JsonNode? next =
                node is JsonArray list ? list[int.Parse(step.Trim('[', ']'))]
                : node is JsonObject record ? record[step]
                : null;
            if (next is null)
                break; // the rest of the way leads through a text
            node = next;
        }
        string dead = mention.shownId[..^1] + "QQ";
        // Only the id is exchanged and the rest of the text stays, as the id may be just a part of
        // it.
        node.ReplaceWith(node.GetValue<string>().Replace(mention.shownId, dead));
        return dead;
    }

    /// <summary>
    /// Misspells the last field of the first record at the deepest level. Points are skipped, since their faults are reported differently.
    /// </summary>
    private static string MisspellField(JsonNode root)
    {
        JsonObject record = root.AsObject();
        // Goes one level down as long as a field holds a filled record, or a list that begins with
        // one. The first such field wins, and records with an 'x' are the points to skip.
        while (
            record
                .Select(field => field.Value is JsonArray { Count: > 0 } list ? list[0] : field.Value)
                .OfType<JsonObject>()
                .FirstOrDefault(inner => inner.Count > 0 && !inner.ContainsKey("x"))
                is { } inner
        )
            record = inner;
        (string name, JsonNode? value) = record.Last();
        // The value must leave the record before it can be added under the new name, since it may
        // not have two parents. The field 'cost' would come back as 'coste'.
        record.Remove(name);
        record[name + "e"] = value;
        return name + "e";
    }

    /// <summary>
    /// Takes the text out of every language and returns the key for the expected message. The key
    /// is cut at its first slash: 'ui/notify_round' means the entry 'notify_round' in ui.json.
    /// </summary>
    private static string RemoveText(ContentFolder content, string key)
    {
        string[] parts = key.Split('/', 2);
        foreach (string language in TextSheets.LanguagesOf(content))
        {
            string sheet = content.PathOf($"{TextSheets.Folder}/{language}/{parts[0]}.json");
            JsonObject texts = JsonNode.Parse(File.ReadAllText(sheet))!.AsObject();
            texts.Remove(parts[1]);
            File.WriteAllText(sheet, texts.ToJsonString(readable));
        }
        return key;
    }

    /// <summary>
    /// JSON files are really copied, because the tests overwrite them in place; everything else is
    /// only linked. File.Copy refuses to overwrite, so the target has to be empty.
    /// </summary>
    private static void Copy(string from, string to)
    {
        foreach (string file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            if (Path.GetExtension(file) == ".json")
                File.Copy(file, copy);
            else
                FreshFolder.Link(file, copy);
        }
    }
}
