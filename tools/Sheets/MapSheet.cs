/*
 * Loads a map through the game's own battle rules, then translates it for FieldSheet. Each cell
 * becomes an entry of the FieldMap, which describes the ground, and its pictures go into a list of
 * standing things. FieldSheet does the baking and drawing, with the map's parallax group as the
 * land.
 */
using Viruzurive.Art.Fields;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Simulation;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Pictures;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Common.Json;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Tools.Sheets;

/// <summary>Draws the whole of one of the game's maps, with tokens as a battle places them, and rings where both sides begin.</summary>
internal static class MapSheet
{
    private const string Thing = "thing/";

    public static void Save(string file, ContentFolder content, string name, int height)
    {
        // The service itself isn't kept, but the loader and generator below are reached through
        // its static members, so it has to be started before them.
        new GameService(BattleContent.Load(content), new BattleGameConfig()).Start();
        CurrentBattle.SetInjection(new WarmodeSimulatorInjection());
        GroundJson source = GroundJson.Load(content, name);
        // The fixed seed makes the chance drawn from this generator the same in every run, so that
        // two sheets can be compared.
        Match match = GameService.MapLoader.LoadMap(new() { levelName = name }, source, save: null, new RandomGenerator(1));
        GameService.MapGenerator.GenerateTokens(match, placeNow: true);
        ResourceManagerSO pictures = StrictJson.ReadFile<ResourceManagerSO>(content.PathOf("Configs/ResourceManager.json"));

        Ground ground = match.ground;
        FieldMap map = new(ground.size.x, ground.size.y);
        List<(string Picture, int X, int Y)> standing = [];
        foreach (GroundCell cell in ground.cells)
        {
            string? picture = ResourceManagerSO.Find(pictures.images, GroundCellView.GetPictureId(cell.landscapeObject));
            bool isWater = cell.waterId.Length > 0;
            // Water counts as land even if the cell has no id. The map gets the bare name of a
            // thing, "boulder" for "thing/boulder", and null for pictures of other kinds, which
            // still stand on the cell.
            map[cell.pos.x, cell.pos.y] = new(
                isWater || cell.id.Length > 0,
                isWater,
                cell.IsPassable(true),
                picture?.StartsWith(Thing, StringComparison.Ordinal) == true ? picture[Thing.Length..] : null
            );
            // Decals, object and token are added in this order because FieldSheet keeps it within
            // a cell: what comes later covers what came before. Decals without a picture are left
            // out.
            foreach (GroundDecal decal in cell.decals)
                if (ResourceManagerSO.Find(pictures.images, decal.id) is { } small)
                    standing.Add((small, cell.pos.x, cell.pos.y));
            if (picture is not null)
                standing.Add((picture, cell.pos.x, cell.pos.y));
            if (cell.token is { } token)
                standing.Add((token.tokenProperties.image, cell.pos.x, cell.pos.y));
        }
        // The rings are added last, so they are drawn over what already stands on their cells.
        foreach ((string key, IntVector2 at) in ground.spawn)
            standing.Add((key.StartsWith("SPAWN_PLAYER", StringComparison.Ordinal) ? "cell/ours" : "cell/theirs", at.x, at.y));
        FieldSheet.Save(file, ground.parallaxGroup!, map, standing, height);
    }
}
