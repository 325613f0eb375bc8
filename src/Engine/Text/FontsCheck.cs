/*
 * Tests the font files in two passes. Run first lets SumOf add up each .ttf file in the folder and
 * reports those that miss WholeSum. Only when none does, it loads the faces and looks for an
 * outline of each sample letter.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Text;
using Viruzurive.Common.Content;

namespace Viruzurive.Engine.Text;

/// <summary>Checks that each face is whole and can write in both languages.</summary>
public sealed class FontsCheck : IContentCheck
{
    /// <summary>All numbers of a font file add up to this.</summary>
    private const uint WholeSum = 0xB1B0AFBA;

    private static readonly Rune[] samples = [new('g'), new('Я')];

    public void Run(ContentReport report)
    {
        string[] damaged =
        [
            .. Directory
                .EnumerateFiles(report.Content.PathOf(Fonts.Folder), "*.ttf")
                .Where(file => SumOf(File.ReadAllBytes(file)) != WholeSum),
        ];
        foreach (string file in damaged)
            report.Fault($"{Fonts.Folder}/{Path.GetFileName(file)}", "", "is damaged.");
        // Fonts throws on a file that it can't load as a font, so no face is opened once damage is
        // known.
        if (damaged.Length > 0)
            return;
        Fonts fonts = new(report.Content);
        foreach (Face face in Enum.GetValues<Face>())
        {
            report.Count("fonts", 1);
            foreach (Rune letter in samples)
                if (!fonts[face].CanDraw(letter))
                    report.Fault(Fonts.Folder, face.ToString(), $"can't draw '{letter}'.");
        }
    }

    private static uint SumOf(byte[] file)
    {
        // Cast drops bytes that don't fill a whole number, so zeros are added at the end: 5 bytes
        // become 8.
        Array.Resize(ref file, (file.Length + sizeof(uint) - 1) / sizeof(uint) * sizeof(uint));
        uint sum = 0;
        foreach (uint number in MemoryMarshal.Cast<byte, uint>(file))
            sum += BinaryPrimitives.ReverseEndianness(number);
        return sum;
    }
}
