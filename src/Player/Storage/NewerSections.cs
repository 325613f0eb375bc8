namespace Viruzurive.Player.Storage;

/// <summary>
/// Sections that a newer version of the game has saved and this one doesn't know. They are kept unchanged in every saved game, until an
/// update can read them.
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

    /// <summary>After an update, passes the kept data to the sections that this version can now read.</summary>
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
