namespace Viruzurive.Core.Windows.Texts;

/// <summary>Every label of a canvas knows tags, so this is the same view under the name that templates of rich texts use.</summary>
public sealed class RichUITextChangeableStringView : UITextChangeableStringView;
