namespace Viruzurive.PlayerView.Profile.Platform;

/// <summary>Who keeps their saves in a folder. A second machine that sees the folder is the same account.</summary>
public sealed record PlatformAccount(string id, string name);
