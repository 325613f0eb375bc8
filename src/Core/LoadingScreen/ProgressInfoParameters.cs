namespace Viruzurive.Core.LoadingScreen;

/// <summary>One picture of the loading screen, with its words.</summary>
/// <param name="descriptionLocalizedId">The keys of several texts, of which the screen shows one.</param>
public sealed record ProgressInfoParameters(string spritePath, string headerLocalizedId, string[] descriptionLocalizedId);
