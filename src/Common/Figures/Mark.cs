namespace Viruzurive.Common.Figures;

/// <summary>A named moment of a clip, such as the blow that lands.</summary>
public readonly record struct Mark(float Seconds, string Name);
