using System.Text.Json;
using System.Text.Json.Serialization;
using Viruzurive.Player.Adventures;

namespace Viruzurive.Metagame.Adventures.Goals;

/// <summary>All that has to be kept of a goal.</summary>
public sealed record GoalPrefs
{
    [JsonPropertyName("g")]
    public AdventureType goalType { get; set; }

    [JsonPropertyName("c")]
    public int chapterIndex { get; set; }

    /// <summary>The seconds that the hero is away.</summary>
    [JsonPropertyName("d")]
    public int duration { get; set; }

    /// <summary>The experience that the hero gets.</summary>
    [JsonPropertyName("r")]
    public int reward { get; set; }

    [JsonPropertyName("t")]
    public string staticText { get; set; } = "";

    [JsonPropertyName("p")]
    public string[] staticTextParams { get; set; } = [];
}

public interface IAdventureTaskGoal
{
    AdventureType adventureType { get; }
    int duration { get; }
    int reward { get; }

    /// <summary>The text of the request for a hero.</summary>
    string description { get; }

    /// <summary>The text that the hero writes home.</summary>
    string postcard { get; }

    /// <summary>The text that tells the town how it ended.</summary>
    string outcome { get; }
    IAdventureParticipantRestrictions restrictions { get; }
    string Serialize();
}

public sealed class AdventureTaskGoal(
    GoalPrefs prefs,
    string description,
    string postcard,
    string outcome,
    IAdventureParticipantRestrictions restrictions
) : ObjectUnderProfiler, IAdventureTaskGoal
{
    public AdventureType adventureType => prefs.goalType;
    public int duration => prefs.duration;
    public int reward => prefs.reward;
    public string description { get; } = description;
    public string postcard { get; } = postcard;
    public string outcome { get; } = outcome;
    public IAdventureParticipantRestrictions restrictions { get; } = restrictions;

    public static string PostcardKey(string textKey) => textKey + "_WAY";

    public static string OutcomeKey(string textKey) => textKey + "_END";

    public static IEnumerable<string> ListTextKeys(string textKey) => [textKey, PostcardKey(textKey), OutcomeKey(textKey)];

    public string Serialize() => JsonSerializer.Serialize(prefs);
}
