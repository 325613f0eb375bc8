/*
 * Answers each read with the caller's own default and drops each write, so code that needs a store
 * can run without one. Nothing passes from a setter to a getter.
 */
using System.Collections.ObjectModel;

namespace Viruzurive.Common.Stores;

/// <summary>A store that remembers nothing.</summary>
public sealed class EmptyPreferences : IPreferences
{
    public int GetInt(string key, int defaultValue = 0) => defaultValue;

    public bool GetBool(string key, bool defaultValue = false) => defaultValue;

    public float GetFloat(string key, float defaultValue = 0) => defaultValue;

    public string GetText(string key, string defaultValue = "") => defaultValue;

    public IReadOnlyDictionary<string, string> GetMap(string key) => ReadOnlyDictionary<string, string>.Empty;

    public void SetInt(string key, int value) { }

    public void SetBool(string key, bool value) { }

    public void SetFloat(string key, float value) { }

    public void SetText(string key, string value) { }

    public void SetInMap(string key, string name, string value) { }

    public bool Has(string key) => false;

    public void Delete(string key) { }

    /// <summary>
    /// True because no change ever waits here; false would tell the caller that something is still
    /// unsaved.
    /// </summary>
    public bool Save() => true;

    public bool TakeFault(out PreferenceFault fault)
    {
        fault = default;
        return false;
    }
}
