/*
 * Shows a decal by looking up the sprite that bears the decal's id, after the base class has done
 * its own set-up for the cell.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Game.BattleView.Grounds;
using Viruzurive.Game.BattleView.Pictures;

namespace Viruzurive.Game.BattleView.Decals;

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
