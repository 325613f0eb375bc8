namespace Viruzurive.Engine.Stores;

/// <summary>Where this player's data lie: preferences with the profile, saved games, the log, baked pictures.</summary>
public static class UserFolder
{
    private const string Variable = "VIRUZURIVE_DATA";
    private const string Name = "Viruzurive";

    /// <summary>The place that the platform sets aside for a program's own data, unless another one is given.</summary>
    public static string Find()
    {
        if (Environment.GetEnvironmentVariable(Variable) is { Length: > 0 } given)
            return Path.GetFullPath(given);
        string home = Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData,
            Environment.SpecialFolderOption.DoNotVerify
        );
        return Path.Combine(home.Length > 0 ? home : AppContext.BaseDirectory, Name);
    }
}
