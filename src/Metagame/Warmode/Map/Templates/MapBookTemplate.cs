/*
 * Builds two views from code: the map's frame with its fog, and a hole in that fog. The frame's
 * template makes the fog sheet, then rows of ornaments for the edges and corners, and at last
 * hands both to a ConquestMapBook. The local function Ornament returns an element and also adds
 * its sprites to a shared list, so the elements have to be made before that list is copied. The
 * ornaments and the fog share one order of drawing.
 */
using Viruzurive.Art.Chapters;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.Warmode.Fog;

namespace Viruzurive.Metagame.Warmode.Map.Templates;

internal sealed class MapBookTemplate : ViewTemplate<ConquestMapBook>
{
    // Burnt paper, from the ember to the pale scorch.
    private static readonly FogRim[] burns =
    [
        new(.03f, Tint.Parse("#E8793A")),
        new(.05f, Tint.Parse("#3A2030")),
        new(.11f, Tint.Parse("#3A2030")),
        new(.14f, Tint.Parse("#7C4A33")),
        new(.22f, Tint.Parse("#7C4A33")),
        new(.26f, Tint.Parse("#C08F58D8")),
        new(.42f, Tint.Parse("#C79A62B0")),
        new(.48f, Tint.Parse("#D2B27E80")),
        new(.72f, Tint.Parse("#DABF9200")),
    ];

    /// <summary>The number of strips along an edge, enough for the widest screens.</summary>
    private const int Strips = 7;

    /// <summary>
    /// The pictures are drawn for the top edge and turned for the others. The order counts: Build
    /// gives boards to the first two entries, which must stay the top and the bottom.
    /// </summary>
    private static readonly (BookElementAlignment Alignment, float Turned)[] sides =
    [
        (BookElementAlignment.CenterTop, 0),
        (BookElementAlignment.CenterBottom, 180),
        (BookElementAlignment.LeftMiddle, 90),
        (BookElementAlignment.RightMiddle, -90),
    ];
    /// <summary>
    /// The corner's picture is drawn for the upper left and turned for the other three.
    /// </summary>
    private static readonly (BookElementAlignment Alignment, float Turned)[] corners =
    [
        (BookElementAlignment.LeftTop, 0),
        (BookElementAlignment.RightTop, -90),
        (BookElementAlignment.LeftBottom, 90),
        (BookElementAlignment.RightBottom, 180),
    ];

    public override string path => "Metagame/Warmode/Prefabs/map_book";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("map_book", parent),
            fog = new("fog", top.transform);
        // The sheet starts at the same corner as the ground, so that the two lie over each other.
        fog.transform.localPosition = MapParts.Corner;
        FogRenderer sheet = fog.Add(
            new FogRenderer
            {
                sheet = top.world.scenes.Find<MapGridBack>()?.paper,
                rims = burns,
                sortingOrder = MapParts.Fog,
            }
        );
        // Filled by Ornament as a side effect, while the array of elements below is being made.
        List<SpriteRenderer> pieces = [];
        // Adds an ornament, which runs from the edge or corner of the screen inwards.
        BookElement Ornament(string name, BookElementAlignment alignment, float turned, int count = 1)
        {
            SceneObject element = new(name, top.transform);
            // The whole row is turned by its parent, so the pieces can be set out along x whatever
            // the edge.
            element.transform.localRotation = turned;
            for (int i = 0; i < count; i++)
            {
                SpriteRenderer piece = element.transform.AddSprite(
                    name,
                    top.Lend(top.world.resources.LoadPicture($"Metagame/Warmode/Edge/{name}")),
                    MapParts.Fog,
                    stands: true
                );
                // Centres the row on its element: seven pieces stand at -3 to 3 edge lengths, and
                // a single one at 0.
                piece.transform.localPosition = new((i - (count - 1) / 2f) * ChapterPictures.EdgeLength, 0, 0);
                pieces.Add(piece);
            }
            return new(element, alignment);
        }
        // Makes 14 elements of 50 pieces: 2 boards and 4 strips of seven pieces each, 4 middles
        // and 4 corners. The array is filled at once, so the list of pieces is complete when it is
        // copied below.
        BookElement[] elements =
        [
            .. sides.Take(2).Select(side => Ornament("board", side.Alignment, side.Turned, Strips)),
            .. sides.Select(side => Ornament("strip", side.Alignment, side.Turned, Strips)),
            .. sides.Select(side => Ornament("middle", side.Alignment, side.Turned)),
            .. corners.Select(corner => Ornament("corner", corner.Alignment, corner.Turned)),
        ];
        top.Add(
            new ConquestMapBook
            {
                elements = elements,
                pieces = [.. pieces],
                fogOfWarElements = [fog],
                fog = sheet,
            }
        );
        return top;
    }
}

internal sealed class HoleTemplate : ViewTemplate<Hole>
{
    public override string path => "Metagame/Warmode/Prefabs/hole";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("hole", parent);
        // The hole starts closed. The mask is given this cut and the Hole is given the mask, hence
        // the order in which they are made.
        FogHole cut = top.Add(new FogHole { openness = 0 });
        top.Add(new Hole { mask = top.Add(new HoleMask { cut = cut }) });
        return top;
    }
}
