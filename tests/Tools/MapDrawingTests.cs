/*
 * Checks that a map survives the trip from its file to a text drawing and back, and that a drawing
 * without meaning is refused with a message that points at the trouble. The round trip covers the
 * files in the maps folder: DrawingWriter turns a map into text, DrawingReader and MapMaker turn
 * that into a map again, and MapText into the JSON that GroundJson reads.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Common.Content;
using Viruzurive.Tools.Maps;

namespace Viruzurive.Tests.Tools;

public sealed class MapDrawingTests
{
    private static readonly ContentFolder content = ContentFolder.Find();

    [Fact]
    public void Every_map_of_the_game_can_be_drawn_and_made_anew()
    {
        IReadOnlyList<LandscapeObject> things = BattleContent.Load(content).objects;
        string[] names =
        [
            .. Directory.EnumerateFiles(content.PathOf("Configs/Maps")).Select(file => Path.GetFileNameWithoutExtension(file)!),
        ];
        // With an empty folder the loop below would pass without having checked a map.
        Assert.NotEmpty(names);
        foreach (string name in names)
        {
            GroundJson map = GroundJson.Load(content, name);
            string drawn = new DrawingWriter(map, things).Write();
            // MapMaker gets the first map as well, so this proves the drawing together with that
            // map, not the drawing alone.
            byte[] written = System.Text.Encoding.UTF8.GetBytes(
                MapText.Write(MapMaker.Make(DrawingReader.Read(new StringReader(drawn)), map))
            );
            GroundJson made = GroundJson.Read(written, name);
            Assert.Equal(Describe(map), Describe(made));
            Assert.Equal(map.spawn, made.spawn);
            // The word in the middle keeps the sides apart: without it, a unit that went from the
            // end of one side to the start of the other would leave the joined list equal.
            Assert.Equal([.. map.playerUnits!, "against", .. map.enemyUnits!], [.. made.playerUnits!, "against", .. made.enemyUnits!]);
        }
    }

    [Theory]
    [InlineData("land plain\n\n..x", "'x'")]
    [InlineData("land plain\n\n...\n..", "2 cells")]
    [InlineData("land plain\n1 OAK\n\n...", "line 2")]
    [InlineData("...", "land")]
    public void A_drawing_that_means_nothing_says_where(string drawing, string told) =>
        Assert.Contains(
            told,
            Assert.Throws<ContentException>(() => DrawingReader.Read(new StringReader(drawing))).Message,
            StringComparison.Ordinal
        );

    // Describes the cells by what they hold, since equal maps may number their things differently.
    private static string[] Describe(GroundJson map) =>
        [
            .. map.cells!.Select(cell =>
                $"{cell.wId != 0} {cell.id != 0 && cell.wId == 0} {map.objectsNames![cell.oId]} {map.tokenNames![cell.t]} "
                + string.Join(' ', (cell.d ?? []).Select(decal => $"{map.decalsNames![decal.id]}{decal.offset}"))
            ),
        ];
}
