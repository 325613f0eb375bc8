/*
 * Builds the fog over the conquest map and the holes burnt into it. MapBookTemplate makes the book
 * with one fog layer, which it both draws and hands to ConquestMapBook as its fog element.
 * HoleTemplate makes a hole as a chain on one object: Hole drives a HoleMask, and that holds the
 * FogHole.
 */
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;
using Viruzurive.Game.Metagame.Warmode.Fog;

namespace Viruzurive.Game.Metagame.Warmode.Map.Templates;

internal sealed class MapBookTemplate : ViewTemplate<ConquestMapBook>
{
    // Burnt paper, from the ember to the pale scorch.
    private static readonly FogRim[] burns =
    [
        new(.03f, Tint.Parse("#E8793A")), new(.05f, Tint.Parse("#3A2030")), new(.11f, Tint.Parse("#3A2030")), new(.14f, Tint.Parse("#7C4A33")), new(.22f, Tint.Parse("#7C4A33")),
        new(.26f, Tint.Parse("#C08F58D8")), new(.42f, Tint.Parse("#C79A62B0")), new(.48f, Tint.Parse("#D2B27E80")), new(.72f, Tint.Parse("#DABF9200")),
    ];

    public override string path => "Metagame/Warmode/Prefabs/map_book";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("map_book", parent), fog = new("fog", top.transform);
        fog.transform.localPosition = MapParts.Corner;
        // The paper is looked up once, during the build, so the map grid must already be in the
        // scene; without it the sheet is null.
        fog.Add(new FogRenderer { sheet = top.world.scenes.Find<MapGridBack>()?.paper, rims = burns, sortingOrder = MapParts.Fog });
        top.Add(new ConquestMapBook { fogOfWarElements = [fog] });
        return top;
    }
}

internal sealed class HoleTemplate : ViewTemplate<Hole>
{
    public override string path => "Metagame/Warmode/Prefabs/hole";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("hole", parent);
        // Starts fully closed, so a new hole shows nothing until its openness is raised.
        FogHole cut = top.Add(new FogHole { openness = 0 });
        top.Add(new Hole { mask = top.Add(new HoleMask { cut = cut }) });
        return top;
    }
}
