using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using Viruzurive.Common.Logging;
using Viruzurive.Common.Pictures;
using Viruzurive.Common.Stores;

namespace Viruzurive.Art.Baking;

/// <summary>
/// An atlas on disk: its pixels first, as the graphics card takes them, then the list of its pictures and a sum over all.
/// </summary>
public static class AtlasFile
{
    private const int EndLength = 2 * sizeof(int) + sizeof(ulong);
    private const int Portion = 4 << 20;

    public static void Write(Atlas atlas, string path)
    {
        byte[] list = Describe(atlas);
        string half = $"{path}.{Environment.ProcessId}"; // two games may bake at the same time
        try
        {
            using (FileStream file = new(half, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
            {
                file.Write(atlas.Sheet.Bytes);
                file.Write(list);
                file.Write(MemoryMarshal.AsBytes<int>([atlas.Sheet.Width, atlas.Sheet.Height]));
                file.Write(MemoryMarshal.AsBytes<ulong>([Sum(atlas.Sheet) + Sum(list)]));
            }
            HeldFile.Await(() => File.Move(half, path, overwrite: true));
        }
        catch (Exception refused) when (refused is IOException or UnauthorizedAccessException)
        {
            File.Delete(half); // on a full disk it would take the room that the player's progress needs
            throw;
        }
    }

    /// <summary>Whether a file was being written by a game that has ended meanwhile.</summary>
    public static bool IsAbandoned(string file)
    {
        if (
            !int.TryParse(Path.GetExtension(file).TrimStart('.'), NumberStyles.None, CultureInfo.InvariantCulture, out int writer)
            || writer == Environment.ProcessId
        )
            return false;
        try
        {
            using Process running = Process.GetProcessById(writer);
            return false;
        }
        catch (ArgumentException)
        {
            return true;
        }
    }

    /// <summary>Reads an atlas; none if the file isn't there or isn't whole.</summary>
    /// <param name="isKnown">Whether the file was found whole before, so that its sum needn't be checked again.</param>
    public static Atlas? Read(string name, string path, bool isKnown)
    {
        if (!File.Exists(path))
            return null;
        try
        {
            byte[] end = ReadEnd(path, EndLength, 0);
            (int width, int height) = (BitConverter.ToInt32(end), BitConverter.ToInt32(end, sizeof(int)));
            long pixels = (long)width * height * PixelSheet.BytesPerPixel;
            byte[] list = ReadEnd(path, checked((int)(new FileInfo(path).Length - pixels - EndLength)), EndLength);
            if (!isKnown)
            {
                // The sum is checked on a view of its own, which is closed at once: pages that were read take memory as long as their view
                // is open, and most pictures aren't wanted.
                using PixelSheet all = PixelSheet.Map(path, 0, width, height);
                if (Sum(all) + Sum(list) != BitConverter.ToUInt64(end, 2 * sizeof(int)))
                    throw new InvalidDataException("its sum is wrong");
            }
            List<Picture> pictures = Understand(list);
            return new(name, PixelSheet.Map(path, 0, width, height), pictures);
        }
        catch (Exception damaged)
            when (damaged is IOException or UnauthorizedAccessException or InvalidDataException or ArgumentException or OverflowException)
        {
            Log.Warning($"AtlasFile.Read ~ {path} is damaged and will be drawn anew: {damaged.Message}");
            return null;
        }
    }

    private static byte[] ReadEnd(string path, int length, int before)
    {
        using FileStream file = File.OpenRead(path);
        file.Seek(-length - before, SeekOrigin.End);
        byte[] end = new byte[length];
        file.ReadExactly(end);
        return end;
    }

    private static byte[] Describe(Atlas atlas)
    {
        using MemoryStream stream = new();
        using (BinaryWriter writer = new(stream, Encoding.UTF8))
            foreach (Picture picture in atlas.Pictures)
            {
                writer.Write(picture.Name);
                (PixelArea area, Cut cut) = (picture.Area, picture.Cut);
                foreach (
                    int number in (ReadOnlySpan<int>)
                        [area.X, area.Y, area.Width, area.Height, picture.Bleed, cut.Left, cut.Top, cut.Right, cut.Bottom, cut.Grain]
                )
                    writer.Write(number);
                foreach (float number in (ReadOnlySpan<float>)[picture.Pivot.X, picture.Pivot.Y, picture.PixelsPerUnit])
                    writer.Write(number);
            }
        return stream.ToArray();
    }

    private static List<Picture> Understand(byte[] list)
    {
        using BinaryReader reader = new(new MemoryStream(list), Encoding.UTF8);
        List<Picture> pictures = [];
        while (reader.BaseStream.Position < list.Length)
        {
            string name = reader.ReadString();
            PixelArea area = new(reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32());
            int bleed = reader.ReadInt32();
            Cut cut = new(reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32());
            pictures.Add(
                new(name, area, new Vector2(reader.ReadSingle(), reader.ReadSingle()), reader.ReadSingle()) { Bleed = bleed, Cut = cut }
            );
        }
        return pictures;
    }

    private static ulong Sum(PixelSheet sheet)
    {
        ulong total = 0;
        for (int from = 0, length = sheet.Bytes.Length; from < length; from += Portion)
        {
            if (from > 0)
                sheet.Forget(); // a large sheet never lies in the memory as a whole
            total = total * 31 + Sum(sheet.Bytes.Slice(from, Math.Min(Portion, length - from)));
        }
        return total;
    }

    // The sum finds what a power cut or a full disk leaves, at the speed of memory; nobody forges these files. The method is optimised at
    // its first call: vectors as wide as the machine's can't be compiled ahead, and every start would read its pictures with slow code.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static ulong Sum(ReadOnlySpan<byte> bytes)
    {
        Vector<ulong> sum = Vector<ulong>.One;
        ReadOnlySpan<Vector<ulong>> blocks = MemoryMarshal.Cast<byte, Vector<ulong>>(bytes);
        foreach (Vector<ulong> block in blocks)
            sum = (sum << 1) + (sum >>> 63) + block;
        ulong total = 0;
        for (int i = 0; i < Vector<ulong>.Count; i++)
            total = total * 31 + sum[i];
        foreach (byte rest in bytes[(blocks.Length * Vector<byte>.Count)..])
            total = total * 31 + rest;
        return total;
    }
}
