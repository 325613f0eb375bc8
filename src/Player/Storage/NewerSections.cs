namespace Viruzurive.Player.Storage;

/// <summary>
/// What a newer game has saved and this one doesn't know, as it came. It goes into every saved game again, and to its own section once this game knows that too.
/// </summary>
public sealed class NewerSections(IReadOnlyDictionary<string, string> data, IDeviceDisk disk) : UserDataStorage(data, disk, STORAGE_ID)
{
    public const string STORAGE_ID = "newer_sections";

    public (string Id, byte[] Image)[] all => [.. GetAllKeys().Select(id => (id, Convert.FromBase64String(GetKey(id, ""))))];

    public void Replace(IEnumerable<(string Id, byte[] Image)> sections)
    {
        (string Id, byte[] Image)[] kept = [.. sections];
        if (kept.Length == 0 && !GetAllKeys().Any())
            return;
        ClearKeys();
        foreach ((string id, byte[] image) in kept)
            SetKey(id, Convert.ToBase64String(image));
    }

    /// <summary>After an update: hands over what this game has learnt to read.</summary>
    public void HandOver(IReadOnlyList<ILocalSaveChunk> sections)
    {
        foreach ((string id, byte[] image) in all)
            try
            {
                if (sections.FirstOrDefault(section => section.profileChunkId == id) is not { } known)
                    continue;
                known.FromBinary(image);
                Replace(all.Where(section => section.Id != id));
            }
            catch (InvalidDataException damaged)
            {
                Log.Error($"NewerSections.HandOver ~ [{id}] stays where it is", damaged);
            }
    }
}
