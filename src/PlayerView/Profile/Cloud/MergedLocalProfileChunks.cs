using Viruzurive.Player.Storage;

namespace Viruzurive.PlayerView.Profile.Cloud;

/// <summary>All sections of a profile as one saved game: their number, then each with its id, its length and its image.</summary>
/// <param name="knownIds">
/// The sections that must be complete, even if they aren't taken over. Unknown sections of newer games can't be checked.
/// </param>
public sealed class MergedLocalProfileChunks(IReadOnlyList<ILocalSaveChunk> mainProfileChunks, IEnumerable<string>? knownIds = null)
    : ObjectUnderProfiler,
        ILocalSaveChunk
{
    public const string ChunkId = "vmqorv";

    private const int SmallestSize = 4096;

    private readonly Dictionary<ILocalSaveChunk, byte[]> taken = [];
    private readonly NewerSections? newerSections = mainProfileChunks.OfType<NewerSections>().FirstOrDefault();
    private readonly ILocalSaveChunk[] ownSections = [.. mainProfileChunks.Where(chunk => chunk is not NewerSections)];
    private readonly HashSet<string> known = [.. knownIds ?? mainProfileChunks.Select(chunk => chunk.profileChunkId)];

    public string profileChunkId => ChunkId;
    public IEnumerable<string> sectionIds => known;

    /// <summary>
    /// Whether all sections have been saved. A section that has changed since it was read for a save still waits for the next one.
    /// </summary>
    public bool syncedWithRemoteStorage
    {
        get => mainProfileChunks.All(chunk => chunk.syncedWithRemoteStorage);
        set
        {
            foreach (ILocalSaveChunk chunk in mainProfileChunks)
                chunk.syncedWithRemoteStorage =
                    value && (!taken.TryGetValue(chunk, out byte[]? saved) || chunk.ToBinary().AsSpan().SequenceEqual(saved));
        }
    }

    /// <summary>The whole saved game is read before the first section changes. Sections that it doesn't have stay as they are.</summary>
    public void FromBinary(byte[] remoteBinaryData)
    {
        List<(string Id, byte[] Image)> sections = Read(remoteBinaryData);
        foreach ((string id, byte[] image) in sections)
            Array.Find(ownSections, chunk => chunk.profileChunkId == id)?.FromBinary(image);
        newerSections?.Replace(sections.Where(section => !known.Contains(section.Id)));
    }

    public void ClearKeys()
    {
        foreach (ILocalSaveChunk chunk in mainProfileChunks)
            chunk.ClearKeys();
    }

    public byte[] ToBinary()
    {
        MemoryStream merged = new(SmallestSize);
        using BinaryWriter writer = new(merged);
        foreach (ILocalSaveChunk chunk in mainProfileChunks)
            taken[chunk] = chunk.ToBinary();
        (string Id, byte[] Image)[] sections =
        [
            .. ownSections.Select(chunk => (chunk.profileChunkId, taken[chunk])),
            .. newerSections?.all ?? [],
        ];
        writer.Write(sections.Length);
        foreach ((string id, byte[] image) in sections)
        {
            writer.Write(id);
            writer.Write(image.Length);
            writer.Write(image);
        }
        return merged.GetBuffer();
    }

    private List<(string Id, byte[] Image)> Read(byte[] data)
    {
        using BinaryReader reader = new(new MemoryStream(data));
        List<(string, byte[])> sections = [];
        try
        {
            int total = reader.ReadInt32();
            if (total < 1)
                throw new InvalidDataException($"A profile can't have {total} sections.");
            for (int i = 0; i < total; i++)
            {
                string id = reader.ReadString();
                if (id.Length == 0)
                    throw new InvalidDataException("Zeros stand where the rest of the sections was.");
                int length = reader.ReadInt32();
                if (length < 0 || length > data.Length - reader.BaseStream.Position)
                    throw new InvalidDataException($"The section '{id}' is cut.");
                byte[] image = reader.ReadBytes(length);
                if (known.Contains(id))
                    SectionImage.Read(image);
                sections.Add((id, image));
            }
            return sections;
        }
        catch (Exception cut) when (cut is IOException or FormatException or ArgumentException)
        {
            throw new InvalidDataException("A saved profile is cut or damaged.", cut);
        }
    }
}
