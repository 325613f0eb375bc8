/*
 * Builds in code the scene objects for the provinces map: the grid itself and a ship. A Build
 * method creates a named top object under the given parent, adds the component that the template
 * is typed for, and returns that top object. The grid receives the ship template and a province
 * template as its prefabs, along with its blinking and boundary colours.
 */
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.Warmode.Map.Grid;
using Viruzurive.Metagame.Warmode.Map.Life;

namespace Viruzurive.Metagame.Warmode.Map.Templates;

internal sealed class ProvincesGridTemplate : ViewTemplate<BezierProvincesGrid>
{
    public override string path => "Metagame/Warmode/Prefabs/provinces_grid";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("provinces_grid", parent);
        top.Add(
            new BezierProvincesGrid
            {
                provincesViewPrefab = new ProvinceViewTemplate(),
                shipPrefab = new ShipTemplate(),
                blinksTotal = 3,
                blinkDuration = .9f,
                blinkColor = Tint.Parse("#E0392FA0").ToVector4(),
                userProvincesBoundaryColor = Tint.Parse("#3F6BEA").ToVector4(),
                userEnemiesProvincesBoundaryColor = Tint.Parse("#E0392F").ToVector4(),
                pointedBoundaryColor = Tint.Parse("#F2C53D").ToVector4(),
            }
        );
        return top;
    }
}

internal sealed class ShipTemplate : ViewTemplate<Ship>
{
    public override string path => "Metagame/Warmode/Prefabs/ship";

    protected override SceneObject Build(Transform? parent)
    {
        SceneObject top = new("ship", parent);
        SpriteRenderer hull = top.transform.AddSprite("hull", top.Sign("ship"), MapParts.Life);
        // Sailing sits on the hull child and Ship on the top object, so code that moves the ship
        // as a whole should use the top one.
        hull.sceneObject.Add<Sailing>();
        top.Add<Ship>();
        return top;
    }
}
