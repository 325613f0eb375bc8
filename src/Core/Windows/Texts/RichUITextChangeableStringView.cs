namespace Viruzurive.Core.Windows.Texts;

/// <summary>
/// Shows a changing text with tags on the label of a canvas. All such labels know tags, so this class only gives the view the name that
/// templates of rich texts use.
/// </summary>
public sealed class RichUITextChangeableStringView : UITextChangeableStringView;
