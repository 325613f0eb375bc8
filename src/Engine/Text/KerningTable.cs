/*
 * Finds the kerning of two glyphs straight in the bytes of the font's table. The constructor walks
 * from the "kern" features to their lookups and keeps only the positions where lists of pairs
 * begin; Find then searches those lists anew at each call. Offsets in the data count from the
 * start of the structure that holds them, hence the sums of a base and a Number. An empty array
 * leaves no lists, so Find returns 0.
 */
using System.Buffers.Binary;
using System.Text;

namespace Viruzurive.Engine.Text;

/// <summary>
/// Reads a font's pairs of letters that need another distance ("Av", "Го") from its OpenType table GPOS. Skia only knows the older table,
/// which good fonts lack.
/// </summary>
internal sealed class KerningTable
{
    public const uint Tag = 'G' << 24 | 'P' << 16 | 'O' << 8 | 'S';

    private const int PairLookup = 2;
    private const int FarLookup = 9; // holds a lookup of another kind at a longer distance
    private const int AdvanceBit = 4;

    private readonly byte[] data;
    private readonly List<int> tables = []; // where each list of pairs begins

    public KerningTable(byte[] data)
    {
        this.data = data;
        if (data.Length == 0)
            return;
        int features = Number(6),
            lookups = Number(8);
        // Several features may name the same lookup. The set keeps each once, in the order of the
        // font's lookup list.
        SortedSet<int> wanted = [];
        for (int i = 0; i < Number(features); i++)
        {
            int entry = features + 2 + 6 * i,
                feature = features + Number(entry + 4);
            if (Encoding.ASCII.GetString(data, entry, 4) != "kern")
                continue;
            for (int j = 0; j < Number(feature + 2); j++)
                wanted.Add(Number(feature + 4 + 2 * j));
        }
        foreach (int lookup in wanted)
            AddTables(lookups + Number(lookups + 2 + 2 * lookup));
    }

    /// <summary>How much the distance between two letters changes, in the font's own units; 0 for most pairs.</summary>
    public int Find(ushort first, ushort second)
    {
        foreach (int table in tables)
        {
            int place = FindCovered(table + Number(table + 2), first);
            // Without the advance bit the first letter's values hold no advance, and Advance would
            // read some other number.
            if (place < 0 || (Number(table + 4) & AdvanceBit) == 0)
                continue;
            int value = Number(table) == 1 ? FindPair(table, place, second) : FindClasses(table, first, second);
            // A zero doesn't end the search: a later list may still hold a value for the pair.
            if (value != 0)
                return value;
        }
        return 0;
    }

    private void AddTables(int lookup)
    {
        for (int i = 0; i < Number(lookup + 4); i++)
        {
            int table = lookup + Number(lookup + 6 + 2 * i),
                kind = Number(lookup);
            // The wrapper names the real kind and, in 32 bits, the distance from itself to the
            // real table, so both are replaced before the kind is tested.
            if (kind == FarLookup)
                (kind, table) = (Number(table + 2), table + (int)BinaryPrimitives.ReadUInt32BigEndian(data.AsSpan(table + 4)));
            if (kind == PairLookup)
                tables.Add(table);
        }
    }

    private int FindPair(int table, int place, ushort second)
    {
        // Each entry is the second glyph's number followed by the values, sorted by that number,
        // which the halving search relies on. With one value per pair an entry takes 4 bytes.
        int pairs = table + Number(table + 10 + 2 * place),
            size = 2 + ValueSize(table);
        int low = 0,
            high = Number(pairs) - 1;
        while (low <= high)
        {
            int middle = (low + high) / 2,
                pair = pairs + 2 + middle * size,
                letter = Number(pair);
            if (letter == second)
                return Advance(table, pair + 2);
            if (letter < second)
                low = middle + 1;
            else
                high = middle - 1;
        }
        return 0;
    }

    private int FindClasses(int table, ushort first, ushort second)
    {
        int row = ClassOf(table + Number(table + 8), first),
            column = ClassOf(table + Number(table + 10), second);
        // The values form a grid behind 16 bytes of header, row after row. With 3 columns and 2
        // bytes per cell, row 2 and column 1 lie at 16 + (2 * 3 + 1) * 2 = 30.
        return Advance(table, table + 16 + (row * Number(table + 14) + column) * ValueSize(table));
    }

    // Each letter of a pair may bring several values; the first one's advance is what we want.
    private int ValueSize(int table) =>
        2 * (BitOperations.PopCount((uint)Number(table + 4)) + BitOperations.PopCount((uint)Number(table + 6)));

    /// <summary>
    /// Values are stored in the order of their bits, so the lower bits that are set tell how many
    /// to skip: with format 5 one value comes first and the advance lies 2 bytes on. The cast
    /// restores the sign, so 0xFFB0 means -80.
    /// </summary>
    private int Advance(int table, int values) =>
        (short)Number(values + 2 * BitOperations.PopCount((uint)Number(table + 4) & (AdvanceBit - 1)));

    /// <returns>The letter's place among those that the table speaks of, or -1.</returns>
    private int FindCovered(int table, ushort letter)
    {
        // Format 1 lists single glyphs, the other one ranges of first glyph, last glyph and the
        // first one's place. In a range from 10 to 14 that starts at place 3, glyph 12 has place
        // 5.
        int size = Number(table) == 1 ? 2 : 6,
            low = 0,
            high = Number(table + 2) - 1;
        while (low <= high)
        {
            int middle = (low + high) / 2,
                entry = table + 4 + middle * size,
                from = Number(entry),
                until = size == 2 ? from : Number(entry + 2);
            if (letter < from)
                high = middle - 1;
            else if (letter > until)
                low = middle + 1;
            else
                return size == 2 ? middle : Number(entry + 4) + letter - from;
        }
        return -1;
    }

    /// <summary>
    /// Format 1 holds one class for each glyph from a first one on, the other format sorted ranges.
    /// A glyph that is not listed belongs to class 0, which has a row and a column of its own in
    /// the grid.
    /// </summary>
    private int ClassOf(int table, ushort letter)
    {
        if (Number(table) == 1)
        {
            int place = letter - Number(table + 2);
            return place >= 0 && place < Number(table + 4) ? Number(table + 6 + 2 * place) : 0;
        }
        int low = 0,
            high = Number(table + 2) - 1;
        while (low <= high)
        {
            int middle = (low + high) / 2,
                entry = table + 4 + middle * 6;
            if (letter < Number(entry))
                high = middle - 1;
            else if (letter > Number(entry + 2))
                low = middle + 1;
            else
                return Number(entry + 4);
        }
        return 0;
    }

    private int Number(int at) => BinaryPrimitives.ReadUInt16BigEndian(data.AsSpan(at));
}
