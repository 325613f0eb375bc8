using Viruzurive.Art.Chapters;
using Viruzurive.Art.Chapters.Geometry;
using Viruzurive.Common.Content;

namespace Viruzurive.Tools.Land;

/// <summary>Writes the files that the game creates from a chapter's land while it loads, so that developers can look into them.</summary>
internal static class ChapterWriter
{
    public static void Write(ContentFolder content, int map, string folder)
    {
        LandPlan plan = new(ChapterLand.Read(content, map));
        string place = Path.Combine(folder, $"map_{map}");
        Directory.CreateDirectory(place);
        foreach (string name in LayoutFiles.Names)
        {
            byte[] file = LayoutFiles.Write(plan, name);
            File.WriteAllBytes(Path.Combine(place, $"{name}.bytes"), file);
            Console.WriteLine($"{place}/{name}.bytes {file.Length}");
        }
    }
}
