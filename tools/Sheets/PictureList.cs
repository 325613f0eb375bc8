using Viruzurive.Art.Baking;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Tools.Sheets;

/// <summary>Draws pictures side by side with their names, to compare them at a glance.</summary>
internal static class PictureList
{
    private const int Columns = 10;
    private const float Caption = 15;

    /// <param name="wide">The width of a picture's place, in pixels.</param>
    /// <param name="foot">The share of the place's height that lies above the picture's pivot.</param>
    public static void Save(string file, IEnumerable<Artwork> artworks, float scale, string ground, float wide, float high, float foot)
    {
        Artwork[] all = [.. artworks];
        using Atlas atlas = Baker.Bake("list", all, scale);
        using PictureBoard board = new(Columns * wide, (all.Length + Columns - 1) / Columns * high, 1, ground);
        board.Add(Unscaled(atlas));
        for (int i = 0; i < all.Length; i++)
        {
            (float x, float y) = (i % Columns * wide, i / Columns * high);
            board.Stand(all[i].Name, x + wide / 2, y + high * foot);
            board.Write(all[i].Name, x + 4, y + high - Caption, 11); // below it, where nothing of the next row is
        }
        board.Save(file);
    }

    // On the board a unit is a pixel.
    private static Atlas Unscaled(Atlas atlas) =>
        new(atlas.Name, atlas.Sheet, atlas.Pictures.Select(picture => picture with { PixelsPerUnit = 1 }));
}
