namespace Viruzurive.Game.Platform.Online;

/// <summary>Where the game tells what its players do.</summary>
public interface IAnalyticsPlatform
{
    /// <returns>What is missing on this device, or none. The answer may come on any thread.</returns>
    Task<string?> CheckAndFixDependencies();
}
