/*
 * Shows its text once the widget is free. Both public methods lead to the private Show, which
 * fills the labels and keys and then opens the window.
 */
namespace Viruzurive.Core.Dialogs;

/// <summary>A header and a text to read.</summary>
public sealed class InfoWidget : Widget, IInfoWidget
{
    public required LocalizedText headerLocalize { get; init; }
    public required Label headerMesh { get; init; }
    public required LocalizedText textLocalize { get; init; }
    public required Label textMesh { get; init; }

    public void ShowWithTextId(string localizedHeaderId, string localizedTextId) => Show("", localizedHeaderId, "", localizedTextId);

    public void ShowWithText(string header, string text) => Show(header, "", text, "");

    /// <summary>
    /// Sets all four values at every call, so that no key or text of an earlier showing is left
    /// over.
    /// </summary>
    private void Show(string header, string headerId, string text, string textId) =>
        WhenFree(() =>
        {
            (headerMesh.text, textMesh.text) = (header, text);
            (headerLocalize.key, textLocalize.key) = (headerId, textId);
            Open();
        });
}
