namespace Viruzurive.Core.Windows.Texts;

/// <summary>Follows a text on the label of a canvas.</summary>
public class UITextChangeableStringView : ChangeableStringView
{
    private Label? uiText;

    protected sealed override void DisplayText(string text) => (uiText ??= Get<Label>()).text = text;
}
