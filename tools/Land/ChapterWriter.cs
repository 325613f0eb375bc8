using Viruzurive.Art.Chapters;
using Viruzurive.Art.Chapters.Geometry;
using Viruzurive.Common.Content;

namespace Viruzurive.Tools.Land;

/// <summary>Writes all that the game reads of a chapter's land, beside what its author has written.</summary>
internal static class ChapterWriter
{
    public static void Write(ContentFolder content, int map)
    {
        LandPlan plan = new(ChapterLand.Read(content, map));
        string folder = Path.GetDirectoryName(content.PathOf(ChapterLand.PathOf(map)))!;
        foreach ((string name, byte[] file) in LayoutFiles.Write(plan)) File.WriteAllBytes(Path.Combine(folder, $"{name}.bytes"), file);
        foreach (ProvinceShape province in plan.Provinces) Console.WriteLine($"{map}.{province.Id} [{string.Join(", ", province.Neighbours)}] {province.Area:0}");
    }
}
