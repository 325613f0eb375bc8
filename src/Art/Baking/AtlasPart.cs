/*
 * Copies chosen pictures, each with its bleed, from one atlas into a newly packed sheet and moves
 * their areas to match.
 */
using Viruzurive.Common.Pictures;

namespace Viruzurive.Art.Baking;

public static class AtlasPart
{
    /// <summary>A smaller sheet with only these of its pictures. Names that it doesn't have are left out.</summary>
    public static Atlas Pick(this Atlas whole, IEnumerable<string> names)
    {
        // Tallest first, the order in which the packer gets them. Cells and places keep this
        // order, so one index serves all three.
        Picture[] wanted = [.. names.Select(whole.Find).OfType<Picture>().OrderByDescending(picture => CellOf(picture).Height)];
        if (wanted.Length == 0) return new(whole.Name, new(1, 1), []);
        PixelArea[] cells = [.. wanted.Select(CellOf)];
        Packer packer = Packer.For([.. cells.Select(cell => (cell.Width, cell.Height))]);
        PixelArea[] places = [.. cells.Select(cell => packer.Place(cell.Width, cell.Height))];
        PixelSheet sheet = new(packer.Width, packer.Height);
        for (int i = 0; i < wanted.Length; i++) sheet.Insert(whole.Sheet, cells[i], places[i].X, places[i].Y);
        // The packer places whole cells, so the bleed is added back: a cell at 100 with a bleed of
        // 2 gives an area at 102.
        return new(whole.Name, sheet, wanted.Select((picture, i) =>
            picture with { Area = picture.Area with { X = places[i].X + picture.Bleed, Y = places[i].Y + picture.Bleed } }));
    }

    private static PixelArea CellOf(Picture picture) => new(picture.Area.X - picture.Bleed, picture.Area.Y - picture.Bleed,
        picture.Area.Width + 2 * picture.Bleed, picture.Area.Height + 2 * picture.Bleed);
}
