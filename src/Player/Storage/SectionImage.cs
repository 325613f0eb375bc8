namespace Viruzurive.Player.Storage;

/// <summary>
/// The binary form of a section: the number of pairs, then each key and value with its length before it, all little-endian.
/// What follows the last pair means nothing.
/// </summary>
public static class SectionImage
{
    private const int SmallestSize = 256;

    public static byte[] Write(IReadOnlyDictionary<string, string> data)
    {
        MemoryStream image = new(SmallestSize);
        using BinaryWriter writer = new(image);
        writer.Write(data.Count);
        foreach ((string key, string value) in data)
        {
            writer.Write(key);
            writer.Write(value);
        }
        return image.GetBuffer();
    }

    /// <exception cref="InvalidDataException">The image ends before its last pair, or holds what no section can hold.</exception>
    public static OrderedDictionary<string, string> Read(ReadOnlyMemory<byte> image)
    {
        using BinaryReader reader = new(new MemoryStream(image.ToArray()));
        OrderedDictionary<string, string> data = new(StringComparer.Ordinal);
        try
        {
            int pairs = reader.ReadInt32();
            if (pairs < 0)
                throw new InvalidDataException($"A section can't have {pairs} keys.");
            for (int i = 0; i < pairs; i++)
            {
                string key = reader.ReadString(),
                    value = reader.ReadString();
                if (key.Length + value.Length == 0 || key.Contains('\0') || value.Contains('\0'))
                    throw new InvalidDataException("Zeros stand where a section's texts were.");
                data[key] = value;
            }
            return data;
        }
        catch (Exception cut) when (cut is IOException or FormatException or ArgumentException)
        {
            throw new InvalidDataException("A section's image is cut or damaged.", cut);
        }
    }
}
