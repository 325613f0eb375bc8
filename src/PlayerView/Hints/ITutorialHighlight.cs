namespace Viruzurive.PlayerView.Hints;

/// <summary>Darkens the screen but for what a step is about.</summary>
public interface ITutorialHighlight
{
    void MakeVisible(ITutorialHighlightSettings settings, float startDelay);
    void MakeInvisible();

    /// <summary>Whether something that should be seen lies there.</summary>
    /// <param name="place">In pixels of the screen.</param>
    bool IsBrightAt(Rectangle place);
}

public interface ITutorialHighlightSettings
{
    bool showBlackout { get; }

    /// <summary>Without it the step does without the dark sheet.</summary>
    bool showHighlight { get; }

    /// <summary>What is dark can be touched all the same: something else says what is allowed.</summary>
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
    /// <summary>A click on the dark, or on something bright that doesn't take it.</summary>
    event Action OnClick;
}

/// <summary>Stands in the world without being part of the interface, and takes clicks through the dark sheet.</summary>
public interface ITutorialPointerClickHandler
{
    void OnPointerClick(Viruzurive.Engine.Pointers.PointerEventData data);
}
