using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Viruzurive.Player.Rewards;

/// <summary>
/// A reward as configurations and the profile write it: <c>{"currency":{"gold":50},"lootboxes":[{"chests":[{"id":"X","probability":100}]}],
/// "inventories":[{"id":"Y","amount":2}],"heroes":[{"id":"Z","level":3}]}</c>. One chest is drawn of each group. Quotes may be single or
/// missing.
/// </summary>
public sealed class RewardText
{
    /// <summary>The amounts of the currencies. This and the following lists are none when the text doesn't name them.</summary>
    public List<Entry>? currency { get; private set; }
    public List<Entry[]>? lootboxes { get; private set; }
    public List<Entry>? inventories { get; private set; }
    public List<Entry>? heroes { get; private set; }

    /// <summary>Entries that were left out since their number makes no sense.</summary>
    public List<string> faults { get; } = [];

    /// <exception cref="ArgumentException">It has a part that no reward has.</exception>
    /// <exception cref="JsonException">It is no reward at all.</exception>
    public static RewardText Parse(string text)
    {
        RewardText reward = new();
        foreach ((string key, JToken? value) in JObject.Parse(text))
            reward.Read(key, value!);
        return reward;
    }

    private void Read(string key, JToken value)
    {
        switch (key)
        {
            case "currency":
                currency = [.. Sound(Of<JObject>(value, key).Properties().Select(amount => (amount.Name, (JToken?)amount.Value)), key)];
                break;
            case "lootboxes":
                lootboxes =
                [
                    .. Of<JArray>(value, key)
                        .Select(group => Sound(Records(Field(group, "chests"), "chests", "probability"), "chests").ToArray()),
                ];
                break;
            case "inventories":
                inventories = [.. Sound(Records(value, key, "amount"), key)];
                break;
            case "heroes":
                heroes = [.. Sound(Records(value, key, "level"), key)];
                break;
            default:
                throw new ArgumentException($"Invalid reward type: {key}.");
        }
    }

    private static IEnumerable<(string, JToken?)> Records(JToken? list, string key, string number) =>
        Of<JArray>(list, key).Select(record => ((string?)Field(record, "id") ?? "", Field(record, number)));

    private static JToken? Field(JToken record, string name) => Of<JObject>(record, name)[name];

    private static T Of<T>(JToken? value, string key)
        where T : JToken =>
        value as T ?? throw new JsonReaderException($"{key} is no {(typeof(T) == typeof(JArray) ? "list" : "record")}.");

    // Leaves out entries that can't be read, so that the player still gets the others.
    private IEnumerable<Entry> Sound(IEnumerable<(string Id, JToken? Number)> entries, string key)
    {
        foreach ((string id, JToken? number) in entries)
            if (id.Length > 0 && int.TryParse(number?.ToString(), NumberStyles.None, CultureInfo.InvariantCulture, out int amount))
                yield return new(id, amount);
            else
                faults.Add($"{key} \"{id}\" can't be {number ?? "without a number"}.");
    }

    public readonly record struct Entry(string id, int number);
}
