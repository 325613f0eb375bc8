/*
 * Answers reads and writes of preferences from an ordered dictionary, loaded once in the
 * constructor. Setters only change memory and raise the changed flag; Save then joins the entries'
 * encoded lines into one image and hands it to the files. Faults wait in a queue until TakeFault
 * fetches them. No member takes a lock, and the buffer and JSON writer are shared, so calls must
 * not overlap.
 */
using System.Buffers;
using System.Collections.ObjectModel;
using System.Runtime.InteropServices;
using System.Text.Json;
using Viruzurive.Common.Logging;
using Viruzurive.Common.Stores;

namespace Viruzurive.Engine.Stores;

/// <summary>
/// The preferences in the user's data folder. All of them are in memory; a file is written whenever a frame has changed something.
/// </summary>
public sealed class PreferenceStore : IPreferences, IDisposable
{
    private readonly PreferenceFiles files;
    private readonly OrderedDictionary<string, PreferenceEntry> entries = new(StringComparer.Ordinal);
    private readonly ArrayBufferWriter<byte> image = new(1 << 16);
    private readonly Utf8JsonWriter writer = PreferenceEntry.NewWriter();
    private readonly Queue<PreferenceFault> faults = [];
    private bool changed;
    /// <summary>
    /// Set while saving keeps failing, so that a run of failures is logged and queued once; the
    /// next success clears it.
    /// </summary>
    private bool refused;

    /// <exception cref="StoreException"/>
    public PreferenceStore(string folder)
    {
        files = new(folder);
        byte[]? stored = files.Read(out bool damaged);
        if (stored is not null)
            entries = PreferenceReader.Read(stored);
        if (!damaged)
            return;
        Log.Error($"PreferenceStore ~ a damaged file in [{folder}], {(stored is null ? "nothing" : "an older copy")} takes its place");
        faults.Enqueue(stored is null ? PreferenceFault.FilesLost : PreferenceFault.FileDamaged);
    }

    /// <summary>
    /// A stored 2.5 gives the default and isn't rounded.
    /// </summary>
    public int GetInt(string key, int defaultValue = 0) => Find(key) is double number && number == (int)number ? (int)number : defaultValue;

    public bool GetBool(string key, bool defaultValue = false) => Find(key) is bool flag ? flag : defaultValue;

    public float GetFloat(string key, float defaultValue = 0) => Find(key) is double number ? (float)number : defaultValue;

    public string GetText(string key, string defaultValue = "") =>
        Find(key) switch
        {
            string text => text,
            OrderedDictionary<string, string> => entries[key].Json(writer),
            _ => defaultValue,
        };

    /// <summary>
    /// Hands out the live map, not a copy, so a later SetInMap shows in it. FindMap may also
    /// convert or replace the stored value, so even this read can change the store.
    /// </summary>
    public IReadOnlyDictionary<string, string> GetMap(string key) =>
        FindMap(key)?.Value as OrderedDictionary<string, string>
        ?? (IReadOnlyDictionary<string, string>)ReadOnlyDictionary<string, string>.Empty;

    /// <summary>
    /// Numbers are all held as doubles, so setting 3 over a stored 3.0 counts as no change.
    /// </summary>
    public void SetInt(string key, int value) => Set(key, (double)value);

    public void SetBool(string key, bool value) => Set(key, value);

    public void SetFloat(string key, float value)
    {
        // JSON has no form for NaN or infinity. Let in here, they would make the writer throw
        // during a later Save, far from the caller at fault.
        if (!float.IsFinite(value))
            throw new ArgumentOutOfRangeException(nameof(value), value, $"'{key}' takes no such number.");
        Set(key, (double)value);
    }

    public void SetText(string key, string value) => Set(key, value);

    public void SetInMap(string key, string name, string value)
    {
        PreferenceEntry? entry = FindMap(key);
        if (entry is null)
            entries[key] = entry = new(key, new OrderedDictionary<string, string>(StringComparer.Ordinal));
        // A newly made map always ends up here with a name it lacks, so adding the entry also
        // marks the store as changed.
        changed |= entry.SetInMap(name, value);
    }

    public bool Has(string key) => entries.ContainsKey(key);

    public void Delete(string key) => changed |= entries.Remove(key);

    public bool Save()
    {
        if (!changed)
            return true;
        try
        {
            files.Write(Image());
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // The changed flag stays up after a failure, so the next Save tries again with all
            // that has gathered by then.
            if (!refused)
            {
                Log.Error($"PreferenceStore.Save ~ the disk takes nothing, all stays in memory: {fault.Message}");
                faults.Enqueue(PreferenceFault.NotSaved);
            }
            refused = true;
            return false;
        }
        changed = refused = false;
        return true;
    }

    public bool TakeFault(out PreferenceFault fault) => faults.TryDequeue(out fault);

    public void Dispose()
    {
        // Saving must come first, as disposing the files waits for the secured copy and closes the
        // handles.
        Save();
        files.Dispose();
    }

    private object? Find(string key) => entries.TryGetValue(key, out PreferenceEntry? entry) ? entry.Value : null;

    /// <summary>
    /// An equal value of the same type leaves the store unchanged and spares a write. Another type,
    /// such as a text over a map, replaces the old value, while the entry keeps its place in the
    /// file.
    /// </summary>
    private void Set<T>(string key, T value)
        where T : notnull
    {
        if (!entries.TryGetValue(key, out PreferenceEntry? entry))
            entries[key] = new(key, value);
        else if (entry.Value is T old && EqualityComparer<T>.Default.Equals(old, value))
            return;
        else
            entry.Value = value;
        changed = true;
    }

    /// <summary>
    /// Finds the entry of a map. A map that was stored as a text is read from it; a text that can't be read is replaced by an empty map.
    /// </summary>
    private PreferenceEntry? FindMap(string key)
    {
        if (!entries.TryGetValue(key, out PreferenceEntry? entry) || entry.Value is OrderedDictionary<string, string>)
            return entry;
        try
        {
            // The changed flag isn't raised here: the text in the file still yields the same map
            // when it is read again.
            entry.Value = PreferenceReader.ReadMap(GetText(key));
        }
        catch (JsonException wrong)
        {
            string keptAs = key + "_damaged";
            Log.Error($"PreferenceStore.GetMap ~ [{key}] is no map of texts, it begins anew and is kept as [{keptAs}]: {wrong.Message}");
            faults.Enqueue(PreferenceFault.MapDamaged);
            // This must come before the new map is set, or GetText would return the empty map's
            // JSON instead of the damaged text. A text kept earlier under the same name is
            // overwritten.
            SetText(keptAs, GetText(key));
            entry.Value = new OrderedDictionary<string, string>(StringComparer.Ordinal);
            changed = true;
        }
        return entry;
    }

    /// <summary>
    /// Leaves room for the header, which is filled in later, then writes for example {, "a":1, and
    /// "b":true on lines of their own before the closing brace. The span lies in the shared buffer
    /// and holds only until the next call.
    /// </summary>
    private Span<byte> Image()
    {
        image.ResetWrittenCount();
        image.GetSpan(PreferenceImage.HeaderLength);
        image.Advance(PreferenceImage.HeaderLength);
        ReadOnlySpan<byte> before = "{\n"u8;
        foreach (PreferenceEntry entry in entries.Values)
        {
            image.Write(before);
            image.Write(entry.Line(writer));
            before = ",\n"u8;
        }
        // With no entries the loop has written no opening brace, so both braces are written here.
        image.Write(entries.Count == 0 ? "{}\n"u8 : "\n}\n"u8);
        return MemoryMarshal.AsMemory(image.WrittenMemory).Span;
    }
}
