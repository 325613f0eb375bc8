/*
 * Packs 200 random cells and checks that they keep apart and waste little room. The cells are
 * sorted by falling height, the Packer is made for the whole list, and the places are then asked
 * for in that same order. Each place is painted into a map with one flag per pixel.
 */
using Viruzurive.Common.Chance;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Tests.Common.Pictures;

public sealed class PackerTests
{
    [Theory]
    [InlineData(1, 90, 400)]
    [InlineData(2, 8, 60)]
    [InlineData(3, 300, 301)]
    public void Cells_never_touch_and_little_is_left_between_them(int seed, int least, int most)
    {
        // A fixed seed gives each case the same cells in every run.
        RandomGenerator chance = new(seed);
        (int Width, int Height)[] cells =
        [
            .. Enumerable
                .Range(0, 200)
                .Select(_ => (chance.Get(least, most), chance.Get(least, most)))
                .OrderByDescending(cell => cell.Item2),
        ];
        Packer packer = Packer.For(cells);
        PixelArea[] places = [.. cells.Select(cell => packer.Place(cell.Width, cell.Height))];

        bool[] taken = new bool[packer.Width * packer.Height];
        // The loops go one pixel beyond the place on each side. A place in the top left corner
        // without a margin would give a negative index and throw.
        foreach (PixelArea place in places)
            for (int y = place.Y - 1; y <= place.Y + place.Height; y++)
            for (int x = place.X - 1; x <= place.X + place.Width; x++)
            {
                bool isInside = x >= place.X && x < place.X + place.Width && y >= place.Y && y < place.Y + place.Height;
                Assert.False(taken[y * packer.Width + x]); // a neighbour's pixels would be mixed in
                // Writing false for the border wipes out no neighbour, as the check before has
                // just shown the pixel to be free.
                taken[y * packer.Width + x] = isInside;
            }
        Assert.InRange(cells.Sum(cell => (double)cell.Width * cell.Height) / taken.Length, .8, 1);
    }
}
