/*
 * Shows a header with a text, given as keys or literally.
 */
namespace Viruzurive.Core.Dialogs;

public interface IInfoWidget
{
    void ShowWithTextId(string localizedHeaderId, string localizedTextId);
    void ShowWithText(string header, string text);
}
