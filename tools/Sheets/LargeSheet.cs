/*
 * Bakes banners and logos at scale 1, so that a pixel equals a unit, and stacks them in a board
 * sized from their areas.
 */
using Viruzurive.Art.Baking;
using Viruzurive.Art.Titles;
using Viruzurive.Art.Windows;
using Viruzurive.Common.Content;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Tools.Sheets;

/// <summary>Draws the pictures that fill a good part of the screen, one below the other.</summary>
internal static class LargeSheet
{
    private const float Gap = 20;

    public static void Save(string file)
    {
        Artwork[] all = [.. Banners.All, .. new Logos(ContentFolder.Find()).All];
        using Atlas atlas = Baker.Bake("large", all, 1);
        using PictureBoard board = new(
            atlas.Pictures.Max(picture => picture.Area.Width) + 2 * Gap,
            atlas.Pictures.Sum(picture => picture.Area.Height + Gap) + Gap,
            1,
            "#5E7F70"
        );
        board.Add(atlas);
        // Starts with a gap and adds one after each picture, the same sum that gives the board its
        // height, so the last picture ends a gap above the edge.
        float y = Gap;
        foreach (Artwork artwork in all)
        {
            board.Place(artwork.Name, Gap, y);
            y += atlas.Get(artwork.Name).Area.Height + Gap;
        }
        board.Save(file);
    }
}
