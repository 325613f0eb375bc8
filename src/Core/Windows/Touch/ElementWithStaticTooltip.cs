using Viruzurive.Common.Texts;

namespace Viruzurive.Core.Windows.Touch;

public sealed class ElementWithStaticTooltip : ElementWithTooltip
{
    /// <summary>The key of the tooltip's text, as "sheet/ID_KEY".</summary>
    public required string tooltipId { get; set; }

    protected override string tooltipText => tooltipId.Length == 0 ? "" : Localization.Loc(tooltipId);
}
