/*
 * Keeps the catalogue of things shared by the lands and looks them up by name together with a
 * land's own. Of joins both lists; FieldPictures draws the standing parts from it, while
 * GroundPainter asks Find for the flat parts. The name is the key that a map's cell holds, so a
 * renamed thing is no longer found for maps that use the old name.
 */
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Fields.Things;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.Fields;

/// <summary>The things that every land has: rocks and ruins in its own stone, bridges, and cells that hurt, heal and bless.</summary>
internal static class FieldThings
{
    /// <summary>
    /// Constants, because GroundPainter uses them as patterns when it chooses where the ground is
    /// worn.
    /// </summary>
    public const string Spring = "spring",
        BridgeAlongColumns = "bridge x",
        BridgeAlongRows = "bridge y";

    /// <summary>
    /// Has to stand above Everywhere: static fields are filled from top to bottom, and that list
    /// reads this array.
    /// </summary>
    private static readonly (string Name, Action<Pen> Sign)[] posts =
    [
        ("guard", StatIcons.DrawArmor),
        ("near", StatIcons.DrawAttack),
        ("far", StatIcons.DrawRange),
        ("healing", PeopleIcons.DrawHealer),
    ];

    /// <summary>
    /// Things without Columns or Rows fill one cell. A "long wall x" placed on cell 2, 1 fills
    /// columns 2 to 4 of row 1.
    /// </summary>
    public static readonly FieldThing[] Everywhere =
    [
        new("boulder", Stones.Boulder, (pen, _) => pen.CastShadow(58, 26, 64)),
        new("standing stone", Stones.StandingStone, (pen, _) => pen.CastShadow(54, 26, 86)),
        new("flat rock", Stones.FlatRock, (pen, _) => pen.CastShadow(56, 26, 40)),
        new("crag", Stones.Crag, (pen, _) => pen.CastShadow(122, 56, 150)) { Columns = 2, Rows = 2 },
        new("wall x", Ruins.ShortWallAlongColumns, Ruins.ShortFloorAlongColumns),
        new("wall y", Ruins.ShortWallAlongRows, Ruins.ShortFloorAlongRows),
        new("column", Ruins.BrokenColumn, (pen, _) => pen.CastShadow(34, 18, 84)),
        new("long wall x", Ruins.LongWallAlongColumns, Ruins.LongFloorAlongColumns) { Columns = 3 },
        new("long wall y", Ruins.LongWallAlongRows, Ruins.LongFloorAlongRows) { Rows = 3 },
        new(BridgeAlongColumns, Bridges.AlongColumns, Bridges.FloorAlongColumns),
        new(BridgeAlongRows, Bridges.AlongRows, Bridges.FloorAlongRows),
        new("fire", Hearths.Fire, Hearths.FireFloor),
        new("bog", Hearths.Bog),
        new("mud", Hearths.Mud),
        new("spikes", Hearths.Spikes),
        new(Spring, Hearths.Spring, Hearths.SpringFloor),
        new("fire shrine", Hearths.Shrine(Palette.Fire, ElementIcons.Fire)),
        new("air shrine", Hearths.Shrine(Palette.Air, ElementIcons.Air)),
        new("earth shrine", Hearths.Shrine(Palette.Earth, ElementIcons.Earth)),
        new("water shrine", Hearths.Shrine(Palette.Water, ElementIcons.Water)),
        new("moves shrine", Hearths.Shrine(Palette.Moves, ElementIcons.Moves)),
        .. posts.SelectMany(post =>
            (FieldThing[])[new($"{post.Name} up", Hearths.Post(true, post.Sign)), new($"{post.Name} down", Hearths.Post(false, post.Sign))]
        ),
    ];

    public static IEnumerable<FieldThing> Of(Landscape land) => [.. Everywhere, .. land.Things];

    /// <summary>
    /// The first match wins, so a shared thing hides a land's own thing of the same name. An
    /// unknown name gives null.
    /// </summary>
    public static FieldThing? Find(Landscape land, string name) => Of(land).FirstOrDefault(thing => thing.Name == name);
}
