using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Viruzurive.Common.Stores;

namespace Viruzurive.Player.Online;

public delegate void StorageDataReadDelegate(bool success, IReadOnlyDictionary<string, string>? data);

public delegate void StorageDataFlushedDelegate(bool success);

public delegate void StorageDataClearedDelegate(bool success);

public interface IServerStorageReader
{
    void Read(string collection, StorageDataReadDelegate? readCallback);
}

public interface IServerStorageWriter
{
    event StorageDataFlushedDelegate? OnDataFlushed;

    void WriteToBuffer(string storageId, string key, string value);

    /// <summary>Whatever is written goes to the server, now or as soon as it can be reached.</summary>
    void Flush();
    void Clear(IEnumerable<string> collections, StorageDataClearedDelegate? clearedCallback);

    /// <summary>Drops all changes of these sections that the server doesn't know yet.</summary>
    void Forget(IReadOnlyCollection<string> collections);

    /// <returns>All that the server doesn't know yet.</returns>
    string GetCache();
}

/// <summary>Reads a section of the profile page by page.</summary>
public class ServerStorageReader(IGameServerRequest request, string call = "read_collection") : ObjectUnderProfiler, IServerStorageReader
{
    public const int PageLength = 100;

    private const int TimeoutSeconds = 60;

    public void Read(string collection, StorageDataReadDelegate? readCallback) =>
        Read(collection, 0, new(StringComparer.Ordinal), readCallback);

    private void Read(string collection, int cursor, OrderedDictionary<string, string> data, StorageDataReadDelegate? readCallback) =>
        request.Send(call, new JsonObject { ["c"] = collection, ["n"] = cursor }.ToJsonString(), TimeoutSeconds, true, (success, answer) =>
        {
            StorageObject?[]? page = [];
            if (!success || answer.Length > 0 && !ServerAnswer.TryRead(answer, out page))
            {
                readCallback?.Invoke(false, null);
                return;
            }
            foreach (StorageObject? read in page)
                if (read is { } entry)
                    data[entry.key] = entry.value;
            if (page.Length < PageLength)
                readCallback?.Invoke(true, data);
            else
                Read(collection, cursor + page.Length, data, readCallback);
        });

    [method: JsonConstructor]
    private readonly record struct StorageObject(string key, string value);
}

/// <summary>Reads a section page by page, like its base class, but from the server's newer storage.</summary>
public sealed class ServerCustomStorageReader(IGameServerRequest request) : ServerStorageReader(request, "read_collection_custom");

/// <summary>
/// Sends what has changed in batches. Each waits on this device until the server has confirmed it, also over the game's end.
/// </summary>
public class ServerStorageWriter(
    IGameServerRequest request,
    IFlushedServerDataCache flushedDataCache,
    string writeCall = "write_progress",
    string clearCall = "clear_progress"
) : ObjectUnderProfiler, IServerStorageWriter
{
    private const int TimeoutSeconds = 60;

    private readonly List<string[]> clearsUnderWay = [];
    private OrderedDictionary<string, OrderedDictionary<string, string>> buffer = new(StringComparer.Ordinal);
    private bool waitingForFlush;
    private bool flushesAfterClear;

    // Whether the batch that is under way is still the oldest in the cache.
    private bool isBatchKept;

    public event StorageDataFlushedDelegate? OnDataFlushed;

    /// <summary>Sections that couldn't be cleared, and for which nobody but the next flush tries again.</summary>
    private string[] UnclearedCollections =>
        flushedDataCache.uncleared is { Count: > 0 } left ? [.. left.Except(clearsUnderWay.SelectMany(static names => names))] : [];

    public void WriteToBuffer(string storageId, string key, string value)
    {
        if (!buffer.TryGetValue(storageId, out OrderedDictionary<string, string>? section))
            buffer[storageId] = section = new(StringComparer.Ordinal);
        section[key] = value;
    }

    public void Flush()
    {
        if (buffer.Count > 0)
        {
            flushedDataCache.Cache(ServerText.Write(buffer));
            buffer = new(StringComparer.Ordinal);
        }
        if (UnclearedCollections is { Length: > 0 } uncleared)
        {
            flushesAfterClear = true;
            SendClear(uncleared, null);
        }
        else if (!waitingForFlush)
            SendNextBatch();
    }

    /// <summary>Clears sections. Unsent changes in other sections are kept.</summary>
    public void Clear(IEnumerable<string> collections, StorageDataClearedDelegate? clearedCallback)
    {
        string[] cleared = [.. collections];
        Forget(cleared);
        SendClear(cleared, clearedCallback);
    }

    public void Forget(IReadOnlyCollection<string> collections)
    {
        foreach (string collection in collections)
            buffer.Remove(collection);
        isBatchKept = false;
        string[] batches = [.. TakeBatches()];
        foreach (string batch in batches)
        {
            if (JsonNode.Parse(batch) is not JsonObject sections)
                continue;
            foreach (string collection in collections)
                sections.Remove(collection);
            if (sections.Count > 0)
                flushedDataCache.Cache(sections.ToJsonString(ServerText.Format));
        }
    }

    public string GetCache() => flushedDataCache.GetContent();

    /// <summary>Writes the sections' names in the form that this storage expects.</summary>
    protected virtual JsonNode WriteNames(string[] collections) => $"({string.Join(',', collections.Select(static name => $"'{name}'"))})";

    private IEnumerable<string> TakeBatches()
    {
        for (; flushedDataCache.Peek() is { } batch; flushedDataCache.Pop())
            yield return batch;
    }

    /// <param name="clearedCallback">Gets the answer and has to repeat a failed call. Without a callback the next flush repeats it.</param>
    private void SendClear(string[] collections, StorageDataClearedDelegate? clearedCallback)
    {
        clearsUnderWay.Add(collections);
        if (clearedCallback is null)
            flushedDataCache.uncleared = [.. flushedDataCache.uncleared.Union(collections)];
        request.Send(
            clearCall,
            new JsonObject { ["collections"] = WriteNames(collections) }.ToJsonString(ServerText.Format),
            TimeoutSeconds,
            true,
            (success, _) =>
            {
                clearsUnderWay.Remove(collections);
                if (success)
                    flushedDataCache.uncleared = [.. flushedDataCache.uncleared.Except(collections)];
                clearedCallback?.Invoke(success);
                if (flushesAfterClear && !waitingForFlush)
                    SendNextBatch();
            }
        );
    }

    private void SendNextBatch()
    {
        // What is written to a section after it was cleared must not reach the server before that.
        flushesAfterClear = clearsUnderWay.Count > 0;
        if (flushesAfterClear)
        {
            waitingForFlush = false;
            return;
        }
        if (UnclearedCollections.Length > 0)
        {
            waitingForFlush = false;
            OnDataFlushed?.Invoke(false);
            return;
        }
        if (flushedDataCache.Peek() is not { } batch)
        {
            waitingForFlush = false;
            OnDataFlushed?.Invoke(true);
            return;
        }
        waitingForFlush = isBatchKept = true;
        request.Send(writeCall, batch, TimeoutSeconds, true, (success, _) =>
        {
            if (success)
            {
                // After a clearing the cache holds other batches, and one of them may read the same.
                if (isBatchKept)
                    flushedDataCache.Pop();
                SendNextBatch();
                return;
            }
            waitingForFlush = false;
            OnDataFlushed?.Invoke(false);
        });
    }
}

/// <summary>Sends changes in batches, like its base class, but to the server's newer storage.</summary>
public sealed class ServerCustomStorageWriter(IGameServerRequest request, IFlushedServerDataCache flushedDataCache)
    : ServerStorageWriter(request, flushedDataCache, "write_progress_custom", "clear_progress_custom")
{
    protected override JsonNode WriteNames(string[] collections) => new JsonArray([.. collections.Select(static name => (JsonNode)name)]);
}

public interface IFlushedServerDataCache
{
    void Cache(string data);

    /// <returns>The oldest batch, or none.</returns>
    string? Peek();
    void Pop();
    void Clear();
    string GetContent();

    /// <summary>Sections that the server still has to clear before it gets the batches.</summary>
    IReadOnlyCollection<string> uncleared { get; set; }
}

/// <summary>
/// What the server hasn't confirmed. It is saved with the frame that wrote it, so that neither is without the other.
/// </summary>
public sealed class FlushedServerDataCache(IPreferences preferences) : ObjectUnderProfiler, IFlushedServerDataCache
{
    private const string CACHED_IDS_KEY = "FSDC_XX",
        UnclearedKey = "FSDC_UC";
    private const int LastId = 100_000;

    public IReadOnlyCollection<string> uncleared
    {
        get => GetList(UnclearedKey);
        set => preferences.SetText(UnclearedKey, string.Join(',', value));
    }

    private string[] Ids
    {
        get => GetList(CACHED_IDS_KEY);
        set => preferences.SetText(CACHED_IDS_KEY, string.Join(',', value));
    }

    public void Cache(string data)
    {
        string[] ids = Ids;
        int next = ids.Length > 0 && int.TryParse(ids[^1], out int newest) && newest < LastId ? newest + 1 : 0;
        preferences.SetText(KeyOf($"{next}"), data);
        Ids = [.. ids, $"{next}"];
    }

    public string? Peek() => Ids is [string oldest, ..] ? preferences.GetText(KeyOf(oldest)) : null;

    public void Pop()
    {
        if (Ids is not [string oldest, .. string[] others])
            return;
        preferences.Delete(KeyOf(oldest));
        Ids = others;
    }

    public void Clear()
    {
        foreach (string id in Ids)
            preferences.Delete(KeyOf(id));
        if (Ids.Length > 0)
            Ids = [];
        preferences.Delete(UnclearedKey);
    }

    public string GetContent() => $"{{[\n{string.Join(",\n", Ids.Select(id => preferences.GetText(KeyOf(id))))}\n]}}";

    private string[] GetList(string key) => preferences.GetText(key) is { Length: > 0 } names ? names.Split(',') : [];

    private static string KeyOf(string id) => "FSDC_PACK_" + id;
}
