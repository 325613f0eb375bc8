/*
 * Checks and reads the JSON parameters of a task. The constructor looks the type up in a table of
 * required names and refuses the text if one is absent; Get and Pick then hand out single values.
 * TaskIdsAttribute uses the same Parse to collect the ids that a task's text mentions, without
 * knowing its type.
 */
using System.Collections.Frozen;
using System.Text.Json;
using System.Text.Json.Nodes;
using Viruzurive.Common.Content;

namespace Viruzurive.Player.Quests.Tasks;

/// <summary>The parameters of a task, read from its JSON text.</summary>
public sealed class TaskParameters
{
    private const string Amount = "amount",
        Level = "level";

    /// <summary>
    /// Names that must be present for each type; the lookup is case-sensitive. An optional
    /// parameter such as "type" isn't listed, and an empty array means that any JSON object will
    /// do.
    /// </summary>
    private static readonly FrozenDictionary<string, string[]> needed = new Dictionary<string, string[]>
    {
        ["USE_SPELL"] = [Amount],
        ["SPEND_ELEMENTS"] = [Amount],
        ["GATHER_ELEMENTS"] = [Amount],
        ["USE_SPELLS_SPELL_BOOK"] = [Amount],
        ["SPEND_ELEMENTS_SPELL_BOOK"] = [Amount],
        ["UNLOCK_SPELLS_SPELL_BOOK"] = [Amount],
        ["UPGRADE_SPELLS_SPELL_BOOK"] = [Amount],
        ["DEFEAT_ARMIES"] = [Amount],
        ["KILL_HEROES"] = [Amount],
        ["CAUSE_DAMAGE"] = [Amount],
        ["HEAL_ALLY"] = [Amount],
        ["WIN_BATTLES_WITH_HERO_KINDRED"] = [Amount, "kindred"],
        ["WIN_BATTLES_WITH_HERO_RACE"] = [Amount, "race"],
        ["GRAB_PROVINCES"] = [Amount],
        ["SAVE_UP_CURRENCY"] = [Amount, "currency"],
        ["LEVEL_UP_HEROES"] = [Amount],
        ["OPEN_CHESTS"] = [Amount],
        ["TOWER_STEPS_FINISHED"] = [Amount],
        ["TAKE_DAILY_BONUS"] = [Amount],
        ["UPGRADE_BUILDINGS"] = [Amount],
        ["UPGRADE_INVENTORIES"] = [Amount],
        ["FULLY_UPGRADE_INVENTORIES"] = [Amount],
        ["RECEIVE_UNIQUE_INVENTORIES"] = [Amount],
        ["ACHIEVE_LEVEL"] = [Level],
        ["UPGRADE_HERO"] = ["hero_id", Level],
        ["IMPROVE_BUILDING"] = ["building_name", "grade"],
        ["CHANGE_CITY_NAME"] = [],
        ["CONQUE_PROVINCE"] = ["province_id"],
    }.ToFrozenDictionary();

    private readonly string taskType;
    private readonly JsonObject parameters;

    /// <exception cref="ArgumentException">There is no such type, or it lacks something.</exception>
    public TaskParameters(string taskType, string text)
    {
        this.taskType = taskType;
        if (!needed.TryGetValue(taskType, out string[]? names))
            throw new ArgumentException($"Invalid task type {taskType}.");
        parameters = Parse(text);
        // Reports the first absent name: a race task with only {"amount": 5} fails with "race". A
        // JSON null counts as absent too. Only presence is tested here, not the kind of value.
        if (Array.Find(names, name => parameters[name] is null) is { } missing)
            throw new ArgumentException($"{taskType} needs \"{missing}\".");
    }

    public T Get<T>(string name)
    {
        try
        {
            // A value of the wrong kind comes to light only here: "amount": "five" passes the
            // constructor, but Get<int> fails on it. The catch turns this into the
            // ArgumentException that callers expect.
            return parameters[name]!.GetValue<T>();
        }
        catch (Exception wrong) when (wrong is NullReferenceException or InvalidOperationException or FormatException)
        {
            throw new ArgumentException($"{taskType} can't make use of its \"{name}\".", wrong);
        }
    }

    /// <summary>The counter of the element that "type" names, or of all together.</summary>
    public Func<int> Pick(Func<int> fire, Func<int> earth, Func<int> air, Func<int> water, Func<int> all) =>
        parameters["type"]?.GetValue<string>() switch
        {
            "fire" => fire,
            "earth" => earth,
            "air" => air,
            "water" => water,
            _ => all,
        };

    internal static JsonObject Parse(string text)
    {
        try
        {
            // An array, a number or a bare null is valid JSON but no object. The exception thrown
            // for it is caught just below, so it leaves as an ArgumentException, like broken JSON.
            return JsonNode.Parse(text) as JsonObject ?? throw new JsonException("They are no record.");
        }
        catch (JsonException wrong)
        {
            throw new ArgumentException($"The parameters of a task can't be read: {wrong.Message}", wrong);
        }
    }
}

/// <summary>Marks what a task has to know in a record of the content.</summary>
public sealed class TaskIdsAttribute : HoldsIdsAttribute
{
    public override object Read(string text)
    {
        try
        {
            JsonObject parameters = TaskParameters.Parse(text);
            // One array for each kind of id, empty when the parameter is absent.
            return new object[]
            {
                Of<Kind.Hero>(parameters, "hero_id"),
                Of<Kind.Building>(parameters, "building_name"),
                Of<Kind.CurrencyName>(parameters, "currency"),
            };
        }
        catch (ArgumentException wrong)
        {
            throw new ContentException(wrong.Message, wrong);
        }
    }

    /// <summary>
    /// ToString takes a JSON string without its quotes, and accepts a number as well, where
    /// GetValue&lt;string&gt; would throw.
    /// </summary>
    private static Id<TKind>[] Of<TKind>(JsonObject parameters, string name)
        where TKind : Kind => parameters[name] is { } value ? [new(value.ToString())] : [];
}
