/*
 * Shows a decal by the sprite named after its id, set only after the base Init has found or added
 * the renderer that receives it.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Pictures;

namespace Viruzurive.BattleView.Decals;

/// <summary>A decal that is a picture and nothing else.</summary>
public sealed class GroundSpriteDecalView : GroundDecalView
{
    public required ResourceManager resources { get; init; }

    public override void Init(GroundCellView cellView, GroundDecal decal)
    {
        base.Init(cellView, decal);
        _image.sprite = resources.GetSpriteByName(decal.id);
    }
}
