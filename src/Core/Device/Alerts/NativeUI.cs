/*
 * Links each alert with the caller who wants its answer. A show method stores the callback under a
 * new tag and hands the tag to the platform's implementation, which returns it as JSON together
 * with the pressed button's text; OnAlertDialogClosed then finds the callback by that tag.
 * CreateInstance wires both directions and keeps one instance for the world.
 */
using System.Text;
using Viruzurive.Engine.Frames;

namespace Viruzurive.Core.Device.Alerts;

/// <param name="buttonName">The text of the button that closed the alert.</param>
public delegate void OnAlertDialogClosedDelegate(string buttonName);

/// <summary>Alerts that need nothing of the game's own interface. A button without a text gets the usual one.</summary>
public interface INativeUI
{
    void ShowAlertDialogWithSingleButton(string title, string message, string? button, OnAlertDialogClosedDelegate? closedCallback);
    /// <summary>
    /// The answer is only a text, so a caller can tell the buttons apart only if their texts
    /// differ.
    /// </summary>
    void ShowAlertDialogWithTwoButtons(
        string title,
        string message,
        string? positiveButton,
        string? negativeButton,
        OnAlertDialogClosedDelegate? closedCallback
    );
    void ShowAlertDialogWithThreeButtons(
        string title,
        string message,
        string? positiveButton,
        string? negativeButton,
        string? neutralButton,
        OnAlertDialogClosedDelegate? closedCallback
    );
}

/// <summary>Passes alerts to the platform, and the player's answers back to the caller.</summary>
public sealed class NativeUI : Component, INativeUI
{
    /// <summary>
    /// Callbacks by tag. Several alerts can be open at once, and their answers need not come in the
    /// order of showing.
    /// </summary>
    private readonly Dictionary<string, OnAlertDialogClosedDelegate> alertDialogsCallback = new(StringComparer.Ordinal);

    public required NativeUIImpl nativeUIImpl { get; init; }

    /// <summary>
    /// Returns the instance that the scenes already hold, or makes one on an object that survives
    /// scene loads, so that callbacks stay registered when the scene changes.
    /// </summary>
    public static INativeUI CreateInstance()
    {
        World world = World.current;
        if (world.scenes.Find<NativeUI>() is { } existing)
            return existing;
        SceneObject persistent = new("NativeUI");
        world.scenes.SurviveLoads(persistent);
        DefaultNativeUIImpl drawn = new(persistent.transform);
        NativeUI made = persistent.Add(new NativeUI { nativeUIImpl = drawn });
        // Can be set only now, because the component needs the implementation at its creation and
        // the implementation needs the component's method.
        drawn.OnAlertDialogClosed = made.OnAlertDialogClosed;
        return made;
    }

    /// <summary>
    /// The callback is registered while the arguments are evaluated, thus before the platform can
    /// answer.
    /// </summary>
    public void ShowAlertDialogWithSingleButton(
        string title,
        string message,
        string? button,
        OnAlertDialogClosedDelegate? closedCallback
    ) => nativeUIImpl.ShowAlertDialogWithSingleButton(title, message, button, RegisterAlertDialogCallback(closedCallback));

    public void ShowAlertDialogWithTwoButtons(
        string title,
        string message,
        string? positiveButton,
        string? negativeButton,
        OnAlertDialogClosedDelegate? closedCallback
    ) =>
        nativeUIImpl.ShowAlertDialogWithTwoButtons(
            title,
            message,
            positiveButton,
            negativeButton,
            RegisterAlertDialogCallback(closedCallback)
        );

    public void ShowAlertDialogWithThreeButtons(
        string title,
        string message,
        string? positiveButton,
        string? negativeButton,
        string? neutralButton,
        OnAlertDialogClosedDelegate? closedCallback
    ) =>
        nativeUIImpl.ShowAlertDialogWithThreeButtons(
            title,
            message,
            positiveButton,
            negativeButton,
            neutralButton,
            RegisterAlertDialogCallback(closedCallback)
        );

    /// <param name="jsonResult">{"tag":"...", "button":"..."}</param>
    public void OnAlertDialogClosed(string jsonResult)
    {
        AlertDialogResult result = StrictJson.Read<AlertDialogResult>(Encoding.UTF8.GetBytes(jsonResult), nameof(AlertDialogResult));
        // An answer whose tag is not registered is dropped silently, as happens for alerts shown
        // without a callback.
        if (alertDialogsCallback.TryGetValue(result.tag, out OnAlertDialogClosedDelegate? callback))
            callback(result.button);
    }

    private string RegisterAlertDialogCallback(OnAlertDialogClosedDelegate? closedCallback)
    {
        // Without a callback nothing is stored, and the empty tag marks the alert as one whose
        // answer nobody awaits.
        if (closedCallback is null)
            return "";
        string tag = Guid.NewGuid().ToString();
        alertDialogsCallback[tag] = closedCallback;
        return tag;
    }

    /// <summary>
    /// The form of the platform's JSON; the property names must match the keys that the
    /// implementation writes.
    /// </summary>
    internal sealed record AlertDialogResult
    {
        public string tag { get; init; } = "";
        public string button { get; init; } = "";
    }
}
