using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;
using Viruzurive.Game.Metagame.Warmode.Fog;

namespace Viruzurive.Game.Metagame.Warmode.Map.Templates;

internal sealed class MapBookTemplate : ViewTemplate<ConquestMapBook>
{
    // Burnt paper, from the pale scorch to the ember.
    private static readonly (float Wider, Tint Colour)[] burns =
        [(.62f, Tint.Parse("#D8BE92C0")), (.4f, Tint.Parse("#C79A62C8")), (.2f, Tint.Parse("#7C4A33")), (.09f, Tint.Parse("#3A2030")), (.03f, Tint.Parse("#D9702F"))];

    public override string path => "Metagame/Warmode/Prefabs/map_book";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("map_book", parent), fog = new("fog", top.transform);
        fog.transform.localPosition = MapParts.Corner;
        fog.Add(new FogRenderer { sheet = top.world.scenes.Find<MapGridBack>()?.paper, rims = burns, sortingOrder = MapParts.Fog, stands = true });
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
        FogHole cut = top.Add(new FogHole { openness = 0 });
        top.Add(new Hole { mask = top.Add(new HoleMask { cut = cut }) });
        return top;
    }
}
