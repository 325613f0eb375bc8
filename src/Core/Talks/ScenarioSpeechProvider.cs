using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using Viruzurive.Common.Content;

namespace Viruzurive.Core.Talks;

/// <summary>All talks that are written, and which of them belong to this battle.</summary>
public sealed class ScenarioSpeechProvider : ObjectUnderProfiler, IReleasable
{
    private static readonly JsonSerializerOptions lenient = new(JsonSerializerDefaults.Web) { RespectNullableAnnotations = true };

    public ScenarioSpeechProvider(IEnumerable<ScenarioSpeechDialog> dialogs) => this.dialogs = [.. dialogs];

    public ScenarioSpeechDialog[] dialogs { get; private set; }
    public SpeechConfig speech { get; private set; } = new();

    /// <param name="text">
    /// The part of the battle's set-up that says which talks belong to it, as JSON. An empty text changes nothing.
    /// </param>
    public void ParseScenario(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return;
        try
        {
            speech = JsonSerializer.Deserialize<SpeechConfig>(text, lenient) ?? new();
        }
        catch (JsonException wrong)
        {
            Log.Error($"ScenarioSpeechProvider.ParseScenario ~ nobody speaks in this battle [{text}]", wrong);
            speech = new();
        }
        foreach (SpeechConfigItem item in speech.speech)
            item.shown = false;
    }

    /// <summary>The talk with which the battle begins.</summary>
    public ScenarioSpeechDialog? FindStartDialog() =>
        FindDialog(Array.Find(speech.speech, static item => !item.shown && string.IsNullOrEmpty(item.death))?.id);

    public ScenarioSpeechDialog? FindDialog(string? id) => string.IsNullOrEmpty(id) ? null : Array.Find(dialogs, dialog => dialog.id == id);

    public void Release() => dialogs = [];

    public sealed record SpeechConfig
    {
        /// <summary>The battle's talks, in the order in which they are shown.</summary>
        public SpeechConfigItem[] speech { get; init; } = [];
    }

    public sealed record SpeechConfigItem
    {
        [IdOf<Kind.Talk>]
        public string id { get; init; } = "";

        /// <summary>The look of the hero whose death starts the conversation; empty for one that begins a round.</summary>
        public string? death { get; init; }

        /// <summary>Whether the conversation is shown when the player has won.</summary>
        public bool victory { get; init; }
        public bool shown { get; set; }

        [JsonIgnore]
        public bool beginsRound => !shown && !victory && string.IsNullOrEmpty(death);
    }
}

/// <summary>Marks a text that says which talks belong to a battle.</summary>
public sealed class BattleTalksAttribute : HoldsIdsAttribute
{
    public override object Read(string text) => StrictJson.Read<ScenarioSpeechProvider.SpeechConfig>(Encoding.UTF8.GetBytes(text), "talks");
}
