using System.Globalization;
using System.IO.Enumeration;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Viruzurive.Player.Storage;

/// <summary>One section of the player's profile: short keys with texts. Each kind of section gives its keys a meaning.</summary>
public abstract partial class UserDataStorage : ObjectUnderProfiler, ILocalSaveChunk
{
    private static readonly JsonSerializerOptions Json = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    private readonly OrderedDictionary<string, string> data = new(StringComparer.Ordinal);
    private readonly IDeviceDisk disk;
    private readonly string uniqueId;
    private readonly string syncWithRemoteStorageKey;
    private bool uploadedToRemoteStorage;

    protected UserDataStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk, string uniqueId)
    {
        foreach ((string key, string value) in data)
            this.data[key] = value;
        (this.disk, this.uniqueId, syncWithRemoteStorageKey) = (disk, uniqueId, uniqueId + "_sync");
        uploadedToRemoteStorage = disk.preferences.GetBool(syncWithRemoteStorageKey);
    }

    public string profileChunkId => uniqueId;

    /// <summary>
    /// The keys under which the section keeps moments of the game's time, "*" for any text. They move when the player's first date turns
    /// out to have been impossible.
    /// </summary>
    protected virtual IReadOnlyList<string> moments => [];

    public bool syncedWithRemoteStorage
    {
        get => uploadedToRemoteStorage;
        set
        {
            if (value == uploadedToRemoteStorage)
                return;
            uploadedToRemoteStorage = value;
            disk.preferences.SetBool(syncWithRemoteStorageKey, value);
        }
    }

    public string GetKey(string key, string defaultValue) => data.GetValueOrDefault(key, defaultValue);

    /// <summary>The section's keys, in the order in which they were added.</summary>
    public IEnumerable<string> GetAllKeys() => data.Keys;

    public byte[] ToBinary() => SectionImage.Write(data);

    /// <summary>
    /// Replaces the section by a saved one. All sections reach the disk together at the end of the frame, so a restore is never saved in
    /// part.
    /// </summary>
    public void FromBinary(byte[] remoteBinaryData)
    {
        OrderedDictionary<string, string> restored = SectionImage.Read(remoteBinaryData);
        ClearKeys();
        foreach ((string key, string value) in restored)
        {
            data[key] = value;
            disk.WriteToBuffer(uniqueId, key, value);
        }
    }

    public void ClearKeys()
    {
        data.Clear();
        disk.Clear([uniqueId], null);
    }

    /// <summary>Moves all moments of the section. One that counts days or months overrides this.</summary>
    public virtual void Move(DateMove move)
    {
        foreach ((string key, string value) in data.Where(pair => IsMoment(pair.Key)).ToArray())
            SetKey(key, Moments.Replace(value, found => Move(found.Value, move)));
    }

    public bool IsMoment(string key) => moments.Any(pattern => FileSystemName.MatchesSimpleExpression(pattern, key, ignoreCase: false));

    /// <param name="alwaysOverride">Marks the section as changed also when the value stays the same.</param>
    protected void SetKey(string key, string value, bool alwaysOverride = false)
    {
        if (!alwaysOverride && data.TryGetValue(key, out string? stored) && stored == value)
            return;
        data[key] = value;
        disk.WriteToBuffer(uniqueId, key, value);
        syncedWithRemoteStorage = false;
    }

    protected bool HasKey(string key) => data.ContainsKey(key);

    protected int GetInt(string key, int defaultValue = 0) => GetNumber(key, defaultValue);

    protected long GetLong(string key, long defaultValue = 0) => GetNumber(key, defaultValue);

    protected void SetInt(string key, int value, bool alwaysOverride = false) =>
        SetKey(key, value.ToString(CultureInfo.InvariantCulture), alwaysOverride);

    protected void SetLong(string key, long value) => SetKey(key, value.ToString(CultureInfo.InvariantCulture));

    protected bool GetFlag(string key, bool defaultValue = false) => GetKey(key, defaultValue ? "1" : "0") == "1";

    protected void SetFlag(string key, bool value) => SetKey(key, value ? "1" : "0");

    /// <summary>Reads a flag that may also be written as a number, such as "01".</summary>
    protected bool GetNumericFlag(string key) => GetInt(key) == 1;

    /// <returns>Nothing for an empty text.</returns>
    protected string[] GetList(string key, char separator = ',') => GetKey(key, "") is { Length: > 0 } text ? text.Split(separator) : [];

    protected void SetList(string key, IEnumerable<string> elements, char separator = ',') => SetKey(key, string.Join(separator, elements));

    /// <returns>None for an absent or empty text, and for one that can't be read.</returns>
    protected T? GetJson<T>(string key)
        where T : class
    {
        string text = GetKey(key, "");
        if (text.Length == 0)
            return null;
        try
        {
            return JsonSerializer.Deserialize<T>(text, Json);
        }
        catch (JsonException wrong)
        {
            Log.Warning($"UserDataStorage.GetJson ~ [{uniqueId}] can't be read under [{key}]: {wrong.Message}");
            return null;
        }
    }

    protected void SetJson<T>(string key, T value) => SetKey(key, JsonSerializer.Serialize(value, Json));

    private static string Move(string moment, DateMove move)
    {
        long time = long.Parse(moment, CultureInfo.InvariantCulture);
        bool isInMilliseconds = time > 1L << 33;
        return (isInMilliseconds ? move.Of(time / 1000) * 1000 + time % 1000 : move.Of(time)).ToString(CultureInfo.InvariantCulture);
    }

    // Shorter numbers say that something has never happened, or count something else.
    [GeneratedRegex(@"(?<![\d.])-?\d{9,13}(?![\d.])")]
    private static partial Regex Moments { get; }

    private T GetNumber<T>(string key, T defaultValue)
        where T : INumber<T>
    {
        if (!data.TryGetValue(key, out string? text))
            return defaultValue;
        if (T.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out T? number))
            return number;
        Log.Warning($"UserDataStorage.GetNumber ~ [{uniqueId}] has no number under [{key}] but [{text}]");
        return defaultValue;
    }
}
