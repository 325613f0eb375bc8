/*
 * Draws a path from a pool of sprites that grows to the longest path shown so far. Each Show
 * reuses the sprites from the start of the pool, and switches off those left over.
 */
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Grounds;

/// <summary>Joins the cells of a way that is being drawn: dashes between them, and a ring where the unit will stand.</summary>
public sealed class WayView(GroundView ground)
{
    private const int Order = GroundView.UnderUnitsSortingIndex - 1;

    private readonly List<SpriteRenderer> signs = [];

    /// <param name="way">The path, beginning with the unit's own cell.</param>
    public void Show(IReadOnlyList<GroundCellView> way)
    {
        // Counts the signs in use: a way of 4 cells takes 3 dashes and a ring. If 2 cells follow,
        // signs 0 and 1 are reused, and 2 and 3 are hidden.
        int used = 0;
        for (int i = 1; i < way.Count; i++)
        {
            Vector3 from = way[i - 1].particleCenter.position,
                to = way[i].particleCenter.position;
            // Only x is compared, so neighbours in the way must differ in one coordinate alone.
            Put(used++, way[i - 1].cell.pos.x == way[i].cell.pos.x ? "pointer/step/row" : "pointer/step/column", (from + to) / 2);
        }
        if (way.Count > 1)
            Put(used++, "cell/goal", way[^1].particleCenter.position);
        for (; used < signs.Count; used++)
            signs[used].sceneObject.active = false;
    }

    public void Hide() => Show([]);

    private void Put(int index, string picture, Vector3 place)
    {
        // Show raises the index by one each time, so it is never beyond the end of the list.
        if (index == signs.Count)
        {
            SpriteRenderer made = new SceneObject("way", ground.transform).Add<SpriteRenderer>();
            made.transform.localScale = new(GroundCellView.PictureScale, GroundCellView.PictureScale, 1);
            (made.sortingLayer, made.sortingOrder) = (BattleLayers.Ground, Order);
            signs.Add(made);
        }
        SpriteRenderer sign = signs[index];
        (sign.sprite, sign.transform.position, sign.sceneObject.active) = (ground.resources.pictures.Get(picture), place, true);
    }
}
