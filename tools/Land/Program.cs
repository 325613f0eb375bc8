/*
 * Draws one chapter's plan, or writes the files of one chapter after the other into a folder. It
 * returns 1 after wrong arguments and after content or file errors, whose message goes to the
 * error output; other exceptions aren't caught.
 */
using Viruzurive.Art.Chapters;
using Viruzurive.Common.Content;
using Viruzurive.Common.Json;
using Viruzurive.Tools.Land;

ContentFolder content = ContentFolder.Find();
try
{
    switch (args)
    {
        case ["files", var folder]:
            // Chapters count from 1 without gaps: with lands 1, 2 and 4 present, the loop ends
            // after 2.
            for (int map = 1; content.Exists(ChapterLand.PathOf(map)); map++)
                ChapterWriter.Write(content, map, folder);
            return 0;
        case [var chapter, var file] when int.TryParse(chapter, out int map):
            PlanPicture.Save(new(ChapterLand.Read(content, map)), content, file);
            return 0;
        default:
            Console.Error.WriteLine(
                """
                tools/land 2 FILE.png      draws chapter 2 with the ids of its provinces
                tools/land files FOLDER    writes borders, fills, fronts and click maps of all chapters, as the game makes them of each land.json
                """
            );
            return 1;
    }
}
catch (Exception fault) when (fault is ContentException or IOException)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
