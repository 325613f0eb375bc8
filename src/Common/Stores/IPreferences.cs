namespace Viruzurive.Common.Stores;

/// <summary>
/// What this device remembers by key: numbers, flags, texts, and maps of texts (the sections of the player's profile).
/// A read sees every write at once. The end of each frame brings all changes to the disk, together or not at all.
/// </summary>
public interface IPreferences
{
    int GetInt(string key, int defaultValue = 0);
    bool GetBool(string key, bool defaultValue = false);
    float GetFloat(string key, float defaultValue = 0);
    string GetText(string key, string defaultValue = "");

    /// <summary>
    /// The map stored under a key, in the order in which its names came; empty when there is none. It belongs to the store and goes on
    /// changing.
    /// </summary>
    IReadOnlyDictionary<string, string> GetMap(string key);

    void SetInt(string key, int value);
    void SetBool(string key, bool value);
    void SetFloat(string key, float value);
    void SetText(string key, string value);

    /// <summary>Sets one name of the map under a key. The others stay as they are.</summary>
    void SetInMap(string key, string name, string value);

    bool Has(string key);
    void Delete(string key);

    /// <summary>
    /// Writes all changes to the disk now. Called in the middle of a frame, it may save half of what belongs together, so use it only where
    /// the answer is needed at once.
    /// </summary>
    /// <returns>Whether everything is on the disk. What isn't stays in memory, and the next call tries again.</returns>
    bool Save();

    /// <summary>The next thing that went wrong with the player's data and that nobody has told the player yet.</summary>
    bool TakeFault(out PreferenceFault fault);
}
