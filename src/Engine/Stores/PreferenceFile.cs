using Microsoft.Win32.SafeHandles;
using Viruzurive.Common.Logging;
using Viruzurive.Common.Stores;

namespace Viruzurive.Engine.Stores;

/// <summary>
/// A file that stays open and is written over in place, which costs microseconds where a new file costs a quarter of a millisecond.
/// </summary>
internal sealed class PreferenceFile(string path) : IDisposable
{
    // No profile comes near. A damaged disk may show any length, and so much can't be read at once.
    private const long Longest = 1 << 24;

    private SafeFileHandle? handle;
    private long length;

    /// <summary>Nothing when there is no such file or the disk doesn't give it.</summary>
    /// <exception cref="StoreInUseException"/>
    public byte[] Read()
    {
        try
        {
            SafeFileHandle file = HeldFile.Await(Open);
            byte[] bytes = new byte[Math.Min(length, Longest)];
            int read = 0;
            while (read < bytes.Length && RandomAccess.Read(file, bytes.AsSpan(read), read) is > 0 and int more)
                read += more;
            return bytes;
        }
        catch (IOException taken) when (HeldFile.IsReason(taken))
        {
            throw new StoreInUseException(path, taken);
        }
        catch (Exception refused) when (refused is IOException or UnauthorizedAccessException)
        {
            return ReadOnly(refused);
        }
    }

    /// <summary>Writes a copy, its header last: until then the old header says that this copy is the older.</summary>
    public void Write(ReadOnlySpan<byte> image)
    {
        SafeFileHandle file = Open();
        length = Math.Max(length, image.Length); // a full disk may take only the beginning, and the next copy may be shorter than that
        RandomAccess.Write(file, image[PreferenceImage.HeaderLength..], PreferenceImage.HeaderLength);
        if (length > image.Length)
            RandomAccess.SetLength(file, image.Length);
        length = image.Length;
        RandomAccess.Write(file, image[..PreferenceImage.HeaderLength], 0);
    }

    public void Dispose() => handle?.Dispose();

    // On a locked disk the player plays on with what he has, and reads that nothing more is saved.
    private byte[] ReadOnly(Exception refused)
    {
        try
        {
            if (File.Exists(path))
                return File.ReadAllBytes(path);
        }
        catch (Exception alsoRefused) when (alsoRefused is IOException or UnauthorizedAccessException)
        {
            refused = alsoRefused;
        }
        Log.Error($"PreferenceFile.Read ~ cannot read [{path}]: {refused.Message}");
        return [];
    }

    // Nobody else may open it: two games on one profile would each write over what the other has won.
    private SafeFileHandle Open()
    {
        if (handle is not null)
            return handle;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        handle = File.OpenHandle(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        length = RandomAccess.GetLength(handle);
        return handle;
    }
}
