namespace Viruzurive.Core.Windows.Fitting;

/// <param name="aspect">The screen's width divided by its height.</param>
public sealed record ScreenAspectFitConfig(float aspect, float scale);
