namespace Viruzurive.Common.Figures;

/// <summary>Every fighter is drawn twice: as it looks at us, and from behind.</summary>
public enum FigureSide
{
    Front,
    Back,
}
