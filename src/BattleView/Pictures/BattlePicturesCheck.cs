/*
 * Compares the names that the battle's configs use with the names of the pictures that can be
 * drawn, and reports each mismatch as a fault. Run loads the shared content, checks the spells and
 * tokens, and then passes each map file to CheckMap along with the pictures of every land. Ids on
 * a map lead to a picture by way of the ResourceManagerSO table, so a fault there can come from
 * the table as well as from the map. Faults are gathered, and only unreadable shared content ends
 * the check early.
 */
using Viruzurive.Art.Fields;
using Viruzurive.Art.Spells;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.BattleView.Backgrounds;
using Viruzurive.BattleView.Grounds;
using Viruzurive.Common.Content;

namespace Viruzurive.BattleView.Pictures;

/// <summary>
/// Checks that all pictures of a battle exist: those of its tokens and spells, and of the things on its map. The battle would show
/// stand-ins for missing ones.
/// </summary>
public sealed class BattlePicturesCheck : IContentCheck
{
    private const string Maps = "Configs/Maps";
    private const string Names = "Configs/ResourceManager.json";
    private const string SpellIcons = "Atlas/Spells/";
    private const string Thing = "thing/";

    public void Run(ContentReport report)
    {
        BattleContent content;
        try
        {
            content = BattleContent.Load(report.Content);
        }
        catch (ContentException)
        {
            return; // whoever checks those files tells it
        }
        if (report.Read<ResourceManagerSO>(Names) is not { } names)
            return;

        // Icons are compared as whole paths and by exact case: a spell drawn as "fire" matches
        // only "Atlas/Spells/fire". A spell with no icon or an empty one passes.
        HashSet<string> spells = [.. SpellBook.Names.Select(name => SpellIcons + name)];
        foreach (SpellSrc spell in content.spells)
            if (spell.icon is { Length: > 0 } icon && !spells.Contains(icon))
                report.Fault("Configs/SpellsConfig.json", spell.id, $"has the icon \"{icon}\", which is not drawn.");

        // Gathered once by land, because tokens are checked against all lands and each map against
        // its own.
        Dictionary<string, HashSet<string>> drawn = FieldPictures.Lands.ToDictionary(
            land => land,
            land => FieldPictures.Standing(land).Select(picture => picture.Name).ToHashSet()
        );
        // A token can appear in any land, so one land without its picture is enough for a fault.
        // It is told once, however many lands lack it.
        foreach (TokenProperties token in content.tokens)
            if (drawn.Values.Any(pictures => !pictures.Contains(token.image)))
                report.Fault("Configs/Tokens.json", token.id, $"has the picture \"{token.image}\", which is not drawn.");
        // GetFiles promises no order; sorting keeps the report the same from run to run.
        foreach (string path in Directory.GetFiles(report.Content.PathOf(Maps), "*.json").Order(StringComparer.Ordinal))
        {
            // Rebuilt with a forward slash from the content's root, the form in which the other
            // configs are read and reported.
            string file = $"{Maps}/{Path.GetFileName(path)}";
            if (report.Read<GroundJson>(file) is { } map)
                CheckMap(report, file, map, content, names, drawn);
        }
    }

    /// <summary>
    /// Checks one map against the pictures of its own land. A picture that only another land has
    /// counts as missing.
    /// </summary>
    private static void CheckMap(
        ContentReport report,
        string file,
        GroundJson map,
        BattleContent content,
        ResourceManagerSO names,
        Dictionary<string, HashSet<string>> drawn
    )
    {
        // TryGetValue throws on a null key, hence the empty string. Without a land there is no set
        // to compare with, so the rest of the map is left unchecked.
        if (!drawn.TryGetValue(map.parallaxGroup ?? "", out HashSet<string>? pictures))
        {
            report.Fault(file, "parallaxGroup", $"is \"{map.parallaxGroup}\", and there is no such land.");
            return;
        }
        // A missing list and an empty one are the same fault, but empty names within a list pass.
        // The decals and objects are checked in either case.
        if (map.parallaxLayers is not { Count: > 0 } layers)
            report.Fault(file, "parallaxLayers", "is empty: nothing lies behind the field.");
        else
            foreach (string layer in layers.Where(layer => layer.Length > 0 && !Backdrop.names.Contains(layer)))
                report.Fault(file, "parallaxLayers", $"names '{layer}', and there are only {string.Join(", ", Backdrop.names)}.");
        // An id fails if the table doesn't know it or if the land lacks the picture it leads to.
        // Empty ids are skipped.
        foreach ((int key, string id) in map.decalsNames ?? [])
            if (id.Length > 0 && (ResourceManagerSO.Find(names.images, id) is not { } picture || !pictures.Contains(picture)))
                report.Fault(file, $"decalsNames.{key}", $"'{id}' has no picture in the land {map.parallaxGroup}.");
        foreach ((int key, string id) in map.objectsNames ?? [])
        {
            if (content.objects.FirstOrDefault(thing => thing.id == id) is not { } thing)
                continue; // told with the rest of the map
            // The map's id names an object, and the object gives the id to look up in the table;
            // the two need not be equal.
            string? picture = ResourceManagerSO.Find(names.images, GroundCellView.GetPictureId(thing));
            // Sizes are compared only once the picture is known to exist. ThingsOf gives names
            // without the folder, so "thing/" is put in front to match. Columns and rows are
            // compared in order: an object of 2 by 1 cells with a picture for 1 by 2 is a fault.
            if (picture is null || !pictures.Contains(picture))
                report.Fault(file, $"objectsNames.{key}", $"'{id}' has no picture in the land {map.parallaxGroup}.");
            else if (
                FieldPictures
                    .ThingsOf(map.parallaxGroup!)
                    .Any(other => Thing + other.Name == picture && (other.Columns, other.Rows) != (thing.sizeX, thing.sizeY))
            )
                report.Fault(file, $"objectsNames.{key}", $"'{id}' covers {thing.sizeX} by {thing.sizeY} cells, its picture others.");
        }
    }
}
