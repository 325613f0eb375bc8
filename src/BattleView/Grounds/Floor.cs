/*
 * Lays the ground under the cells as a single sprite, and turns the cells of the rules into the
 * map from which it is painted. GroundView calls MapOf first and opens the pictures with the
 * result; only then does Show ask for the ground picture.
 */
using Viruzurive.Art.Fields;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.BattleView.Pictures;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Grounds;

/// <summary>The ground of the whole field, painted as one picture: so it has no seams, and costs least.</summary>
internal static class Floor
{
    private const string Things = "thing/";
    /// <summary>
    /// One below the water, so 49: water at 50 and cell pictures from 101 up are drawn over the
    /// floor.
    /// </summary>
    private const int Order = GroundCellView.WaterOrder - 1;

    public static void Show(Transform parent, BattlePictures pictures)
    {
        SpriteRenderer floor = new SceneObject("floor", parent).Add<SpriteRenderer>();
        // The centre of cell (0, 0), which is halfway between the corners at x 143 and 429, so x
        // 286 and y 0.
        floor.transform.localPosition = GroundView.CellToWorldCenter(default, 0);
        floor.transform.localScale = new(GroundCellView.PictureScale, GroundCellView.PictureScale, 1);
        (floor.sprite, floor.sortingLayer, floor.sortingOrder, floor.stands) = (pictures.Get("ground"), BattleLayers.Ground, Order, true);
    }

    /// <summary>What the painter has to know of a battle's ground.</summary>
    public static FieldMap MapOf(Ground ground, ResourceManager resources)
    {
        FieldMap map = new(ground.size.x, ground.size.y);
        foreach (GroundCell cell in ground.cells)
        {
            bool isWater = cell.waterId.Length > 0;
            string? thing = resources.GetPictureName(GroundCellView.GetPictureId(cell.landscapeObject));
            // A water cell counts as ground even with an empty id. The prefix is cut off, so
            // "thing/rock" becomes "rock"; a picture outside that folder, or none, gives null.
            map[cell.pos.x, cell.pos.y] = new(
                isWater || cell.id.Length > 0,
                isWater,
                cell.IsPassable(true),
                thing?.StartsWith(Things, StringComparison.Ordinal) == true ? thing[Things.Length..] : null
            );
        }
        return map;
    }
}
