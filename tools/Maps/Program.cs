/*
 * Given a name, prints that map as a drawing; given a name and a file, makes the map from the
 * drawing in it. The first way goes through DrawingWriter, the second through DrawingReader,
 * MapMaker and MapText. Wrong arguments and content or file errors return 1.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Common.Content;
using Viruzurive.Common.Json;
using Viruzurive.Tools.Maps;

ContentFolder content = ContentFolder.Find();
string[] names =
[
    .. Directory
        .EnumerateFiles(content.PathOf("Configs/Maps"), "*.json")
        .Select(file => Path.GetFileNameWithoutExtension(file)!)
        .Order(StringComparer.Ordinal),
];
try
{
    switch (args)
    {
        case [var name]:
            Console.Write(new DrawingWriter(GroundJson.Load(content, name), BattleContent.Load(content).objects).Write());
            return 0;
        case [var name, var file]:
            using (StreamReader text = File.OpenText(file))
            {
                MapDrawing drawing = DrawingReader.Read(text);
                // An existing map is its own base; a new one takes the first map of the same land,
                // or else the first of all. Sorted names keep this choice independent of the file
                // system.
                string before = names.Contains(name)
                    ? name
                    : names.FirstOrDefault(other => GroundJson.Load(content, other).parallaxGroup == drawing.Land) ?? names[0];
                // The text is complete before the file is opened, so a drawing that fails leaves
                // an existing map as it was.
                File.WriteAllText(
                    content.PathOf(GroundJson.PathOf(name)),
                    MapText.Write(MapMaker.Make(drawing, GroundJson.Load(content, before)))
                );
            }
            return 0;
        default:
            Console.Error.WriteLine(
                $"""
                tools/map NAME             prints a map as a drawing: {string.Join(", ", names)}
                tools/map NAME FILE.txt    makes that map, or a new one, of a drawing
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
