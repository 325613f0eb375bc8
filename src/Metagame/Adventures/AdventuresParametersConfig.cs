using Viruzurive.Player.Adventures;

namespace Viruzurive.Metagame.Adventures;

public sealed record AdventuresParametersConfig
{
    /// <summary>How many seconds an offer waits for a hero.</summary>
    public required int autoEndDuration { get; init; }

    /// <summary>The pause in seconds from the end of one adventure to the next offer.</summary>
    public required int cooldownBetweenAdventures { get; init; }
    public int modeUnlockCityLevel { get; init; } = 10;
    public required int adventureTaskSwitchPriceInGold { get; init; }

    /// <summary>How much likelier a type becomes with each adventure that is of another type.</summary>
    public float typeProbabilityAdditionalWeight { get; init; }
    public required AdventureTypeParametersConfig[] typeSettings { get; init; }
    public AdventureTextMutablePartsParametersConfig[] textsMutableParts { get; init; } = [];
}

/// <summary>The numbers of one type of adventure. Each list has one number for each chapter.</summary>
public sealed record AdventureTypeParametersConfig
{
    public required AdventureType adventureType { get; init; }
    public required float generationProbability { get; init; }
    public int[] minExperience { get; init; } = [];
    public int[] maxExperience { get; init; } = [];

    /// <summary>The experience that a hero gets for an hour. The longer he is away, the more he brings home.</summary>
    public float[] timeModifiers { get; init; } = [];
    public AdventureTextParametersConfig[] texts { get; init; } = [];
}

/// <param name="descriptionCoreTextIds">
/// The key of the request's text. Two more texts with keys made from it tell how the story goes on.
/// </param>
public sealed record AdventureTextParametersConfig(
    int chapterIndex,
    AdventureRestrictionsParametersConfig restrictions,
    string descriptionCoreTextIds
);

/// <summary>The conditions for the hero who is asked for. An empty name is no condition.</summary>
public sealed record AdventureRestrictionsParametersConfig(int minHeroLevel, string heroClass, string heroRace, string heroKindred);

/// <summary>One of the texts that may stand in a gap of a request.</summary>
public sealed record AdventureTextMutablePartsParametersConfig(string descriptionCoreTextIds, int partIndex, string partTextId);
