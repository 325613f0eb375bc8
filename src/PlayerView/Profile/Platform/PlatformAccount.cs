namespace Viruzurive.PlayerView.Profile.Platform;

/// <summary>The account of a saves folder. Every machine that uses the same folder has the same account.</summary>
public sealed record PlatformAccount(string id, string name);
