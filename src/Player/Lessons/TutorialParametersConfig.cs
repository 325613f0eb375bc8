using Viruzurive.Common.Content;

namespace Viruzurive.Player.Lessons;

/// <summary>All lessons of the game, with the views and hints that they use.</summary>
public sealed record TutorialParametersConfig
{
    /// <summary>The lessons. Each part of the game uses its own, in this order.</summary>
    public required TutorialScenarioParameters[] scenarios { get; init; }

    /// <summary>Paths of view templates. Steps name them by the beginning of their last part.</summary>
    public required string[] popupPrefabs { get; init; }
    public required TutorialDescriptionSpriteParameters[] sprites { get; init; }

    /// <summary>Hints from which authors of lessons can choose. The game doesn't read them.</summary>
    public TutorialHintParameters[] hints { get; init; } = [];
}

public sealed record TutorialScenarioParameters
{
    public required string id { get; init; }
    public bool activeInGame { get; init; } = true;

    /// <summary>Whether the scenario starts by itself. Otherwise it waits until another one releases it.</summary>
    public bool autoRun { get; init; } = true;
    public bool repeatable { get; init; }
    public GameData gameDataSection { get; init; }
    public required string activationEventId { get; init; }
    public string activationEventParameters { get; init; } = "";
    public required TutorialScenarioStepParameters[] steps { get; init; }

    /// <summary>A note for the lessons' authors, which the game doesn't use: lessons give rewards through their tasks.</summary>
    public string reward { get; init; } = "";

    /// <summary>The analytics events of the steps, one for each; there may be fewer than steps.</summary>
    public string[] stepAnalyticsEvents { get; init; } = [];

    /// <summary>The scenarios that the player no longer needs after this one.</summary>
    public string[] rejectedScenarios { get; init; } = [];

    /// <summary>The scenarios that may begin once this one has ended.</summary>
    public string[] pendingScenarios { get; init; } = [];

    public string GetAnalyticsEventFor(int stepIndex) => stepIndex < stepAnalyticsEvents.Length ? stepAnalyticsEvents[stepIndex] : "";
}

public sealed record TutorialScenarioStepParameters
{
    public required string id { get; init; }

    /// <summary>After a restart the scenario goes on from here.</summary>
    public bool save { get; init; }
    public TutorialScenarioStepDescriptionParameters description { get; init; } = new();
    public required string taskId { get; init; }
    public string taskParams { get; init; } = "";
    public bool showBlackout { get; init; }
    public bool showHighlight { get; init; }
    public bool faderTransparentForClicks { get; init; }
    public float startDelay { get; init; }
    public TutorialScenarioStepBacklightParameters[] backlights { get; init; } = [];
}

public sealed record TutorialScenarioStepDescriptionParameters
{
    public string messagePopup { get; init; } = "";

    [MessageTexts]
    public string messagePopupParameters { get; init; } = "";
    public TutorialMessageAnchor anchor { get; init; }
    public Vector2 offset { get; init; }
    public string hint { get; init; } = "";
    public bool findHintBeforeStep { get; init; }
}

/// <summary>Marks what a message window is told: a text's key, and more between commas or colons.</summary>
public sealed class MessageTextsAttribute : HoldsIdsAttribute
{
    public override string[] Read(string text) => text.Split(',', ':');
}

/// <summary>
/// An element that a step highlights. Sizes are in the interface's units, or in the world's if the element stands in the world.
/// </summary>
public sealed record TutorialScenarioStepBacklightParameters
{
    public bool showPointer { get; init; }
    public TutorialScenarioBacklightPointerParameters pointerParameters { get; init; } = new();
    public BacklightShape shape { get; init; }
    public Vector2 size { get; init; }

    /// <summary>A note for the lessons' authors, as are the two canvas flags: the game finds out by itself where the target is.</summary>
    public BacklightTargetType targetType { get; init; }
    public bool battleCanvasToUiCanvasTransform { get; init; }
    public bool battleCameraToUiCanvasTransform { get; init; }
    public string targetTag { get; init; } = "";
    public string targetUniqName { get; init; } = "";
    public bool multipleTargets { get; init; }
    public bool findTargetBeforeStep { get; init; }
    public Vector2 alignment { get; init; }
    public Vector2 pivot { get; init; }
    public Vector2 offset { get; init; }

    /// <summary>Whether the hole and the area that can be clicked are as large as the target.</summary>
    public bool autoClickAreaSize { get; init; }
    public Vector2 clickAreaSize { get; init; }
    public bool clickHandle { get; init; }
    public bool doubleClickHandle { get; init; }
    public bool dragHandle { get; init; }
    public bool holdHandle { get; init; }
}

public sealed record TutorialScenarioBacklightPointerParameters
{
    public TutorialPointerType pointerType { get; init; }
    public bool flip { get; init; }

    /// <summary>The point of the hole at which the pointer is placed.</summary>
    public Vector2 alignment { get; init; }

    /// <summary>The point of the pointer's picture that is placed at the hole; by default its tip.</summary>
    public Vector2? pivot { get; init; }
    public Vector2 offset { get; init; }
    public float angle { get; init; }
}

public sealed record TutorialDescriptionSpriteParameters(string id, string sprite);

public sealed record TutorialHintParameters(string id, string category);

public enum BacklightTargetType
{
    SceneObject = 0,
    UiElement = 1,
}

public enum BacklightShape
{
    Rectangle = 0,
    Round = 1,
    None = 2,
}

public enum TutorialPointerType
{
    Hand = 0,
    Arrow = 1,
}

public enum TutorialMessageAnchor
{
    /// <summary>The pop-up stays where its template has put it.</summary>
    None = 0,
    LeftTop = 1,
    LeftMiddle = 2,
    LeftBottom = 3,
    CenterTop = 4,
    CenterMiddle = 5,
    CenterBottom = 6,
    RightTop = 7,
    RightMiddle = 8,
    RightBottom = 9,
}
