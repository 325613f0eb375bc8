using Viruzurive.Common.Logging;

namespace Viruzurive.Engine.Stores;

/// <summary>
/// The copies of the preferences on the disk. Two take turns, so a killed process or a damaged file leaves at least the one before.
/// The third is one that the disk has confirmed: a power cut leaves that.
/// </summary>
internal sealed class PreferenceFiles(string folder) : IDisposable
{
    private readonly PreferenceFile[] files =
    [
        new(Path.Combine(folder, "preferences-1.txt")),
        new(Path.Combine(folder, "preferences-2.txt")),
    ];
    private readonly SecuredCopy secured = new(Path.Combine(folder, "preferences-secured.txt"));
    private long number;

    /// <summary>The newest content that is whole, or null.</summary>
    /// <param name="damaged">Newer content is lost. What is left of it is kept beside the others.</param>
    /// <exception cref="StoreException"/>
    public byte[]? Read(out bool damaged)
    {
        byte[][] images = [files[0].Read(), files[1].Read(), secured.Read()];
        if (Array.Exists(images, image => PreferenceImage.IsOfNewerGame(image)))
        {
            Dispose();
            throw new NewerStoreException(folder);
        }
        byte[]? newest = null;
        foreach (byte[] image in images)
            if (PreferenceImage.IsWhole(image, out long itsNumber) && itsNumber > number)
                (newest, number) = (image, itsNumber);

        int damages = 0;
        foreach (byte[] image in images)
            if (!PreferenceImage.IsWhole(image, out long itsNumber) && itsNumber > number)
                Keep(image, ++damages);
        damaged = damages > 0 || newest is null && secured.exists; // a disk that died may leave all of them empty
        return newest?[PreferenceImage.HeaderLength..];
    }

    /// <param name="image">The content, with room for the header before it.</param>
    public void Write(Span<byte> image)
    {
        PreferenceImage.Seal(image, number + 1);
        files[(number + 1) % files.Length].Write(image);
        number++;
        secured.Write(image);
    }

    public void Dispose()
    {
        secured.Dispose();
        foreach (PreferenceFile file in files)
            file.Dispose();
    }

    private void Keep(byte[] damaged, int count)
    {
        try
        {
            File.WriteAllBytes(Path.Combine(folder, count == 1 ? "preferences-damaged.txt" : $"preferences-damaged-{count}.txt"), damaged);
        }
        catch (Exception refused) when (refused is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"PreferenceFiles.Keep ~ cannot keep the damaged file: {refused.Message}");
        }
    }
}
