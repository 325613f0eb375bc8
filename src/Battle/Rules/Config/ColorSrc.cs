namespace Viruzurive.Battle.Rules.Config;

/// <summary>A colour as data holds it: four shares from 0 to 1.</summary>
public readonly record struct ColorSrc(float r, float g, float b, float a);
