/*
 * Fills in missing button texts before a platform sees them. The public methods replace each null
 * or empty text by its usual one and pass the rest unchanged to the abstract Do methods, which a
 * platform overrides to draw the alert.
 */
namespace Viruzurive.Core.Device.Alerts;

/// <summary>How one platform shows alerts. The tag comes back with the answer.</summary>
public abstract class NativeUIImpl
{
    /// <summary>
    /// These texts also come back as answers: a caller who passes null for the positive button gets
    /// "OK" in the callback, and must compare with that.
    /// </summary>
    public const string DEFAULT_TEXT_FOR_POSITIVE_BUTTON = "OK";
    public const string DEFAULT_TEXT_FOR_NEGATIVE_BUTTON = "Cancel";
    public const string DEFAULT_TEXT_FOR_NEUTRAL_BUTTON = "Skip";

    public void ShowAlertDialogWithSingleButton(string title, string message, string? button, string tag) =>
        DoShowAlertDialogWithSingleButton(title, message, Or(button, DEFAULT_TEXT_FOR_POSITIVE_BUTTON), tag);

    public void ShowAlertDialogWithTwoButtons(string title, string message, string? positiveButton, string? negativeButton, string tag) =>
        DoShowAlertDialogWithTwoButtons(
            title,
            message,
            Or(positiveButton, DEFAULT_TEXT_FOR_POSITIVE_BUTTON),
            Or(negativeButton, DEFAULT_TEXT_FOR_NEGATIVE_BUTTON),
            tag
        );

    public void ShowAlertDialogWithThreeButtons(
        string title,
        string message,
        string? positiveButton,
        string? negativeButton,
        string? neutralButton,
        string tag
    ) =>
        DoShowAlertDialogWithThreeButtons(
            title,
            message,
            Or(positiveButton, DEFAULT_TEXT_FOR_POSITIVE_BUTTON),
            Or(negativeButton, DEFAULT_TEXT_FOR_NEGATIVE_BUTTON),
            Or(neutralButton, DEFAULT_TEXT_FOR_NEUTRAL_BUTTON),
            tag
        );

    /// <summary>
    /// Implementations can rely on button texts that are neither null nor empty. They must hand the
    /// tag back unchanged with the answer, or the caller's callback is not found.
    /// </summary>
    protected abstract void DoShowAlertDialogWithSingleButton(string title, string message, string button, string tag);
    protected abstract void DoShowAlertDialogWithTwoButtons(
        string title,
        string message,
        string positiveButton,
        string negativeButton,
        string tag
    );

    protected abstract void DoShowAlertDialogWithThreeButtons(
        string title,
        string message,
        string positiveButton,
        string negativeButton,
        string neutralButton,
        string tag
    );

    /// <summary>
    /// A text of spaces counts as a text and is kept.
    /// </summary>
    private static string Or(string? text, string usual) => string.IsNullOrEmpty(text) ? usual : text;
}
