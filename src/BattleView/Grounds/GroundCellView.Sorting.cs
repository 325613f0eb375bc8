using Viruzurive.BattleView.Decals;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Grounds;

/// <summary>How the layers of the cell take their places in the drawing order of the field.</summary>
public sealed partial class GroundCellView
{
    public const int WaterOrder = 50;

    private const int SortingCell = 1;
    private const int SortingObject = 2;
    private const int SortingUnitDeath = 5;

    /// <summary>The place in the drawing order of everything that stands on the cell.</summary>
    public int staticSortingIndex { get; private set; }

    /// <summary>The place in the drawing order of the cell's marks.</summary>
    public int cellSortingOrder { get; private set; }
    public SortingIndexHelper? GraveSortingIndexHelper { get; private set; }
    public SortingIndexHelper? SelectorSortingIndexHelper { get; private set; }

    public void ApplyGroundSortingIndex(int index)
    {
        if (_waterImage is not null)
            _waterImage.sortingOrder = WaterOrder;
        if (_image is not null)
            _image.sortingOrder = index + SortingCell;
        if (cell.landscapeObject is { isGroundObject: true, isGroundTopObject: false })
            ApplyObjectOrder(index);
    }

    public void ApplyGroundTopSortingIndex(int index)
    {
        if (cell.landscapeObject is { isGroundTopObject: true })
            ApplyObjectOrder(index);
    }

    public void ApplyUserInputSortingIndex(int index)
    {
        cellSortingOrder = index;
        art.ApplySortingIndex(index, inputDisabled);
    }

    public void ApplyObjectSortingIndex(int index)
    {
        staticSortingIndex = index;
        if (cell.landscapeObject is { isGroundObject: false, isGroundTopObject: false })
            ApplyObjectOrder(index);
        foreach (GroundDecalView decal in decalViews)
            decal.ApplySortingIndex(index);
        GraveSortingIndexHelper?.ApplySortingIndex(index + SortingUnitDeath);
        groundView.GetUnitById(cell.unit)?.ApplySortingIndex(index);
        SelectorSortingIndexHelper?.ApplySortingIndex(index);
        if (cell.token is { } token)
            groundView.GetTokenById(token.id)?.ApplySortingIndex(index);
    }

    /// <summary>Gives the cell's objects their place in the drawing order again. Call it after putting something new on the cell.</summary>
    public void ApplyStaticObjectSortingIndex() => ApplyObjectSortingIndex(staticSortingIndex);

    private void ApplyObjectOrder(int index)
    {
        if (_objectImage is not null)
            _objectImage.sortingOrder = index + SortingObject;
        foreach (Renderer moving in _objectLife)
            moving.sortingOrder = index + SortingObject;
    }
}
