namespace Viruzurive.PlayerView.Hints;

/// <summary>Darkens the screen except for the elements that a lesson's step is about.</summary>
public interface ITutorialHighlight
{
    void MakeVisible(ITutorialHighlightSettings settings, float startDelay);
    void MakeInvisible();

    /// <summary>Whether something bright lies at this place.</summary>
    /// <param name="place">The place in pixels of the screen.</param>
    bool IsBrightAt(Rectangle place);
}

public interface ITutorialHighlightSettings
{
    bool showBlackout { get; }

    /// <summary>Whether the step uses the dark sheet at all.</summary>
    bool showHighlight { get; }

    /// <summary>Whether clicks pass through the dark sheet, for steps that limit the player in another way.</summary>
    bool faderTransparentForClicks { get; }
    IBacklightSettingsProvider backlightSettingsProvider { get; }
}

public sealed record TutorialHighlightSettings(
    bool showBlackout,
    bool showHighlight,
    bool faderTransparentForClicks,
    IBacklightSettingsProvider backlightSettingsProvider
) : ITutorialHighlightSettings;

public interface ITutorialClickHandler
{
    /// <summary>The player has clicked on the dark sheet, or on something bright that doesn't handle clicks.</summary>
    event Action OnClick;
}

/// <summary>An object in the world, outside the interface, that receives clicks through the dark sheet.</summary>
public interface ITutorialPointerClickHandler
{
    void OnPointerClick(Viruzurive.Engine.Pointers.PointerEventData data);
}
