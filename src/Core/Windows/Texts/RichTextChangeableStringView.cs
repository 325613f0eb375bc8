using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Windows.Texts;

/// <summary>Follows a text on a label in the world.</summary>
public sealed class RichTextChangeableStringView : ChangeableStringView
{
    private WorldLabel? tmText;

    protected override void DisplayText(string text) => (tmText ??= Get<WorldLabel>()).text = text;
}
