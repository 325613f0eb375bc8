/*
 * Bakes the ground and the things of a chapter's land at the scale that fits the wanted height,
 * and lays both on a board as large as the ground's sheet.
 */
using Viruzurive.Art.Chapters;
using Viruzurive.Common.Content;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Tools.Sheets;

/// <summary>Draws a chapter's map without anything that the game adds to it.</summary>
internal static class LandSheet
{
    public static void Save(string file, ContentFolder content, int chapter, int height)
    {
        ChapterLand land = ChapterLand.Read(content, chapter);
        float scale = height / ChapterPictures.SeenHeight;
        System.Diagnostics.Stopwatch watch = System.Diagnostics.Stopwatch.StartNew();
        using Atlas ground = ChapterPictures.BakeGround(land, scale);
        Console.WriteLine($"ground {watch.ElapsedMilliseconds} ms");
        using Atlas things = ChapterPictures.BakeThings(land, scale);
        // The watch runs on from the ground, so this time includes both bakes.
        Console.WriteLine($"all {watch.ElapsedMilliseconds} ms, {things.Sheet.Width} x {things.Sheet.Height}");
        using PictureBoard board = new(ground.Sheet.Width / scale, ground.Sheet.Height / scale, scale, "#000000");
        board.Add(ground);
        board.Add(things);
        // Everything stands at 0, 0, as the pivots carry the places on the map. The ground comes
        // first so that the things cover it.
        foreach (Picture picture in (IEnumerable<Picture>)[.. ground.Pictures, .. things.Pictures])
            board.Stand(picture.Name, 0, 0);
        board.Save(file);
    }
}
