using Microsoft.Win32.SafeHandles;
using Viruzurive.Common.Logging;

namespace Viruzurive.Engine.Stores;

/// <summary>A file that stays open and is written over in place, which costs microseconds where a new file costs a quarter of a millisecond.</summary>
internal sealed class PreferenceFile(string path) : IDisposable
{
    private SafeFileHandle? handle;
    private long length;

    /// <summary>Nothing when there is no such file or the disk doesn't give it.</summary>
    /// <exception cref="StoreInUseException"/>
    public byte[] Read()
    {
        try
        {
            SafeFileHandle file = Open();
            byte[] bytes = new byte[length];
            int read = 0;
            while (read < bytes.Length && RandomAccess.Read(file, bytes.AsSpan(read), read) is > 0 and int more) read += more;
            return bytes;
        }
        catch (Exception refused) when (refused is IOException or UnauthorizedAccessException)
        {
            Log.Error($"PreferenceFile.Read ~ cannot read [{path}]: {refused.Message}");
            return [];
        }
    }

    /// <summary>The header comes last: until then the old one says that this copy is the older.</summary>
    public void Write(ReadOnlySpan<byte> image)
    {
        SafeFileHandle file = Open();
        RandomAccess.Write(file, image[PreferenceImage.HeaderLength..], PreferenceImage.HeaderLength);
        if (length > image.Length) RandomAccess.SetLength(file, image.Length);
        length = image.Length;
        RandomAccess.Write(file, image[..PreferenceImage.HeaderLength], 0);
    }

    public void Dispose() => handle?.Dispose();

    // Nobody else may open it: two games on one profile would each write over what the other has won.
    private SafeFileHandle Open()
    {
        if (handle is not null) return handle;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            handle = File.OpenHandle(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException taken) when (File.Exists(path))
        {
            throw new StoreInUseException(path, taken);
        }
        length = RandomAccess.GetLength(handle);
        return handle;
    }
}
