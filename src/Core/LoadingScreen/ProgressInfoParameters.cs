namespace Viruzurive.Core.LoadingScreen;

/// <summary>One picture of the loading screen, with its words.</summary>
/// <param name="descriptionLocalizedId">One of them is shown.</param>
public sealed record ProgressInfoParameters(string spritePath, string headerLocalizedId, string[] descriptionLocalizedId);
