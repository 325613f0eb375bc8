/*
 * Checks the order in which the cells of a field are drawn, from back to front, in three queues:
 * ground, things on top of the ground, and objects. One test states the order on a plain field.
 * The other draws random crowded fields and compares each queue of GroundSorting with PlainSearch,
 * a slow search that serves as the standard. PlainSearch wraps the cells in Entry objects, links
 * each to those that must lie behind it, and takes them out one by one.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Common.Chance;

namespace Viruzurive.Tests.Battle.Rules;

public sealed class DrawOrderTests
{
    /// <summary>
    /// The sizes differ on purpose: long, tall and square things overlap in ways that single cells
    /// can't. The flags spread them over the three queues.
    /// </summary>
    private static readonly Dictionary<char, LandscapeObject> things = new()
    {
        ['#'] = new()
        {
            id = "WALL",
            sizeX = 1,
            sizeY = 1,
        },
        ['='] = new()
        {
            id = "LONG",
            sizeX = 3,
            sizeY = 1,
        },
        ['%'] = new()
        {
            id = "TALL",
            sizeX = 1,
            sizeY = 3,
        },
        ['&'] = new()
        {
            id = "BOULDERS",
            sizeX = 2,
            sizeY = 2,
        },
        ['~'] = new()
        {
            id = "POND",
            sizeX = 2,
            sizeY = 2,
            isGroundObject = true,
        },
        ['+'] = new()
        {
            id = "RUG",
            sizeX = 2,
            sizeY = 1,
            isGroundTopObject = true,
        },
    };

    [Fact]
    public void Higher_rows_and_smaller_columns_lie_further_back()
    {
        using SmallBattle battle = new("Ab\n..");
        // The whole column x = 0 comes before x = 1, and within a column the higher row is drawn
        // first.
        Assert.Equal([new(0, 1), new(0, 0), new(1, 1), new(1, 0)], battle.match.ground.sorter!.drawingQueueGround.Select(cell => cell.pos));
    }

    /// <summary>
    /// Interlocking objects have no correct order. Players know the one that the plain, slow search gives, so the fast search must give the
    /// same.
    /// </summary>
    [Fact]
    public void Fields_full_of_things_keep_the_order_of_the_plain_search()
    {
        // The fixed seed gives the same twelve fields in each run, so a failure can be repeated.
        RandomGenerator chance = new(3);
        for (int field = 0; field < 12; field++)
        {
            // Of the 15 signs seven are floor, two are holes and six are things, so about two
            // cells in five get a thing.
            string drawn = string.Join(
                '\n',
                Enumerable
                    .Range(0, 9)
                    .Select(_ => new string([.. Enumerable.Range(0, 9).Select(_ => ".......  #=%&~+"[chance.Get(0, 15)])]))
            );
            using SmallBattle battle = new("Ab\n" + drawn, things);
            GroundSorting sorter = battle.match.ground.sorter!;
            GroundCell[] cells = battle.match.ground.cells;
            // A ground object counts with its full size, another cell with a ground counts as a
            // single cell, and a cell without either is left out.
            Assert.Equal(PlainSearch(cells, cell => cell.landscapeObject is { isGroundObject: true } ? Size(cell)
                    : cell.id.Length > 0 ? IntVector2.One
                    : null), sorter.drawingQueueGround);
            Assert.Equal(
                PlainSearch(cells, cell => cell.landscapeObject is { isGroundTopObject: true } ? Size(cell) : null),
                sorter.drawingQueueGroundTop
            );
            // Passable cells take part even when nothing lies on them.
            Assert.Equal(PlainSearch(cells, cell => cell.landscapeObject is { isGroundObject: false, isGroundTopObject: false } ? Size(cell)
                    : cell.objectId.Length > 0 || cell.IsPassable(true) ? IntVector2.One
                    : null), sorter.drawingQueueObjects);
        }

        // May be called only for cells with a landscape object, which the patterns above check
        // first.
        static IntVector2? Size(GroundCell cell) => new(cell.landscapeObject!.sizeX, cell.landscapeObject.sizeY);
    }

    /// <summary>
    /// The result depends on the order of cells and on how ties are broken, so both loops and their
    /// conditions must stay as they are.
    /// </summary>
    private static List<GroundCell> PlainSearch(GroundCell[] cells, Func<GroundCell, IntVector2?> sizeOf)
    {
        List<Entry> entries = [.. cells.Where(cell => sizeOf(cell) is not null).Select(cell => new Entry(cell, sizeOf(cell)!.Value))];
        // Two things can each ask for the other behind them, as a LONG at x = 0 and a single cell
        // at x = 2 of the same row do. The pair met first wins and the opposite link is dropped.
        foreach (Entry a in entries)
        foreach (Entry b in entries)
            if (a != b && a.DependsOn(b) && !b.Back.Contains(a))
                a.Back.Add(b);
        List<GroundCell> queue = [];
        while (entries.Count > 0)
        {
            // Longer circles may remain, so the search takes the lowest count of links and can't
            // wait for zero.
            int least = entries.Min(entry => entry.Back.Count);
            List<Entry> candidates = entries.FindAll(entry => entry.Back.Count == least);
            Entry? choice = null;
            // There is no break, so the last fitting pair decides. Of three unlinked candidates X,
            // Y, Z the last pair is Z with Y, and Y is chosen. A single candidate forms no pair
            // and is taken below.
            foreach (Entry a in candidates)
            foreach (Entry b in candidates)
                if (a != b && !b.Back.Contains(a))
                    choice = b;
            choice ??= candidates[0];
            entries.Remove(choice);
            queue.Add(choice.Cell);
            // Whatever was drawn no longer holds back the others, which lowers their counts for
            // the next round.
            foreach (Entry entry in entries)
                entry.Back.Remove(choice);
        }
        return queue;
    }

    private sealed class Entry(GroundCell cell, IntVector2 size)
    {
        public readonly GroundCell Cell = cell;
        public readonly List<Entry> Back = [];

        /// <summary>
        /// True when this thing reaches at least the first column of the other and the other
        /// reaches up to at least the lowest row of this one. A cell at (1, 0) depends on one at
        /// (0, 1), since 1 &gt;= 0 and 1 &gt;= 0, but not the other way round, since 0 &lt; 1.
        /// </summary>
        public bool DependsOn(Entry test) => Cell.pos.x + size.x - 1 >= test.Cell.pos.x && test.Cell.pos.y + test.Height - 1 >= Cell.pos.y;

        private int Height => size.y;
    }
}
