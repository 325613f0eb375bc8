using Viruzurive.Common.Content;

namespace Viruzurive.Player.City;

/// <summary>What a house in the city opens.</summary>
public enum CityBuilderAction
{
    None = 0,
    Build = 1,
    Tower = 2,
    Conquest = 3,
    Quest = 4,
    Heroes = 5,
    Defenders = 6,
    Totem = 7,
    Healing = 8,
    Shop = 9,
    Duel = 10,
    Telescope = 11,
    Obelisk = 12,
    Store = 13,
    Arena = 14,
    HeroesLevels = 15,
}

/// <summary>All houses of the city, and how far the timer stands from a building site.</summary>
public sealed record BuildingParametersConfig
{
    public float deltaConstructionTimerX { get; init; }
    public float deltaConstructionTimerY { get; init; }
    public SerializableCityBuildingConfig[] cityBuildingConfigs { get; init; } = [];
}

/// <summary>Positions are those of the city's picture.</summary>
public sealed record SerializableCityBuildingConfig
{
    [OwnId<Kind.Building>]
    public string name { get; init; } = "undefined";

    /// <summary>The name by which lessons find the building.</summary>
    public string tag { get; init; } = "";
    public CityBuilderAction action { get; init; }
    public string? constructionResourceName { get; init; }

    /// <summary>
    /// The house's place in the drawing order. Houses with a higher number stand in front; usually those are the nearer ones.
    /// </summary>
    public int? sortingOrder { get; init; }
    public float xPosition { get; init; }
    public float yPosition { get; init; }
    public float xConstructionAnimationPosition { get; init; }
    public float yConstructionAnimationPosition { get; init; }

    /// <summary>The scaffold's size; usually that of the house.</summary>
    public float? constructionAnimationScale { get; init; }
    public float scale { get; init; } = 1;

    // The area in which the building can be touched, relative to its place.
    public float boundsX { get; init; }
    public float boundsY { get; init; }
    public float boundsWidth { get; init; }
    public float boundsHeight { get; init; }

    /// <summary>What is shown in the house's place before it is built.</summary>
    public string? ruinsResourceName { get; init; }

    /// <summary>The house's grades, beginning with grade 1.</summary>
    public SerializableCityBuildingGrade[] grades { get; init; } = [];
    public SerializableCityBuildingAnimation[] animations { get; init; } = [];
}

public sealed record SerializableCityBuildingGrade
{
    /// <summary>Whether this grade can be built. The first grade that can't ends the list.</summary>
    public bool availableInGame { get; init; }
    public string resourceName { get; init; } = "";
    public string avatarResourceName { get; init; } = "";

    /// <summary>The key of the grade's name. Like the description's key, it is in the sheet "city".</summary>
    public string localizationId { get; init; } = "";
    public string descriptionId { get; init; } = "";
    public int cityLevelUnlock { get; init; }
    public SerializableCityBuildingGradeLock[] blockingBuildings { get; init; } = [];
    public SerializableCityBuildingCost[] price { get; init; } = [];

    /// <summary>The time that the construction takes, in seconds.</summary>
    public int constructionTime { get; init; }
    public float avatarScale { get; init; } = 1;
}

public sealed record SerializableCityBuildingGradeLock([IdOf<Kind.Building>] string buildingName, int gradeLevel);

public sealed record SerializableCityBuildingCost([IdOf<Kind.CurrencyName>] string currencyName, int currencyAmount);

/// <summary>Something that moves on a house now and then.</summary>
/// <param name="id">The animation's id, which no other animation in the city has.</param>
public sealed record SerializableCityBuildingAnimation(int id, string resourcePath, SerializableAnimationGradeSettings[] gradeSettings);

public sealed record SerializableAnimationGradeSettings(int buildingGrade, Vector2 position, float scale, int sortingOrder)
    : IBuildingGradeAnimationSettings
{
    int IBuildingGradeAnimationSettings.gradeNumber => buildingGrade;
}
