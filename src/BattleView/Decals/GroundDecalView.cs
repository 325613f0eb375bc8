using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Pictures;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Decals;

/// <summary>A small thing that lies on a cell of the battlefield.</summary>
public abstract class GroundDecalView : ComponentUnderProfiler
{
    private const int WaterDecalOrder = 51;
    private const int SortingDecal = 3;

    /// <summary>All renderers of the decal: its picture and the effects around it.</summary>
    private Renderer[] parts = [];

    public GroundCell cell { get; set; } = null!;
    public GroundDecal decal { get; set; } = null!;
    public Vector3 initialDecalOffset { get; set; }

    /// <summary>The picture on the decal's own object, unless a template has set another.</summary>
    public SpriteRenderer _image { get; set; } = null!;

    /// <summary>Creates a decal's view from its own template if it has an animated one, otherwise from its picture.</summary>
    public static GroundDecalView Create(GroundCellView cellView, GroundDecal decal, ResourceManager resources)
    {
        GroundDecalView view = resources.GetAnimatedDecalByName(decal.id)?.Instantiate(cellView.transform)
            ?? new SceneObject(decal.id, cellView.transform).Add(new GroundSpriteDecalView { resources = resources });
        view.sceneObject.name = decal.id;
        view.Init(cellView, decal);
        return view;
    }

    public virtual void Init(GroundCellView cellView, GroundDecal decal)
    {
        _image ??= Find<SpriteRenderer>() ?? sceneObject.Add<SpriteRenderer>();
        parts = [.. sceneObject.FindAll<Renderer>(inactiveToo: true)];
        foreach (Renderer part in parts)
            part.sortingLayer = BattleLayers.Ground;
        (cell, this.decal) = (cellView.cell, decal);
        // In maps y grows downwards, and offsets are measured from the cell's middle.
        initialDecalOffset = GroundCellView.Middle + new Vector3(decal.offset.x, -decal.offset.y, 0);
        transform.localScale = new(GroundCellView.PictureScale, GroundCellView.PictureScale, GroundCellView.PictureScale);
        transform.localPosition = initialDecalOffset;
    }

    public void ApplySortingIndex(int index)
    {
        foreach (Renderer part in parts)
            part.sortingOrder = decal.isWaterDecal ? WaterDecalOrder : index + SortingDecal;
    }
}
