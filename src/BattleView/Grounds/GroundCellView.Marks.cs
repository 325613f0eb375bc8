using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Units;

namespace Viruzurive.BattleView.Grounds;

/// <summary>The marks on the cell: who stands there, who may come, and who is aimed at.</summary>
public sealed partial class GroundCellView
{
    private readonly Dictionary<TitanPlacement, GroundCellViewArt> titanArt = [];
    private UnitTargetSelectorView? selector;

    public GroundCellViewArt art { get; private set; } = null!;

    public void ShowMouseOver(bool show) => ShowTile(art._mouseOver, show);

    public void ShowMoveMarker(bool show) => ShowTile(art._moveMarker, show);

    public void ShowTutorialMoveMarker(bool show) => ShowTile(art.tile_tutorial_move, show);

    /// <summary>A cell of the way that is being drawn.</summary>
    public void ShowLongMoveMarker(bool show) => ShowTile(art.tile_attack_player, show);

    public void HideActive()
    {
        ShowOneOf(art.tile_active_player, art.tile_active_enemy, null);
        ShowOneOf(art.tile_passive_player, art.tile_passive_enemy, null);
    }

    /// <summary>
    /// Marks the cell of the active unit. While that mark is off, a unit that stands here has the quiet mark of its side.
    /// </summary>
    public void ShowActive(bool show, bool player)
    {
        ShowOneOf(art.tile_active_player, art.tile_active_enemy, show ? player : null);
        ShowOneOf(art.tile_passive_player, art.tile_passive_enemy, show || cell.unit is not { } standing ? null : standing.team.isPlayers);
    }

    public void ShowPreview(bool show, bool player) => ShowOneOf(art.tile_preview_player, art.tile_preview_enemy, show ? player : null);

    public void ShowAttack(bool show, bool player) => ShowOneOf(art.tile_attack_player, art.tile_attack_enemy, show ? player : null);

    // A zone may lie over cells that nobody can enter.
    public void ShowActiveZoneTile(bool show) => art.tile_zone_active.Show(show);

    public void ShowPossibleZoneTile(bool show) => art.tile_zone_possible.Show(show);

    public void ShowNotPossibleZoneTile(bool show) => art.tile_zone_not_possible.Show(show);

    public void ShowTargetTileMarker(bool show) => ShowTargetUnitMarker(show, null, friendly: false);

    /// <summary>Shows or removes the mark of a unit that can be aimed at. A cell has one such mark at most.</summary>
    public void ShowTargetUnitMarker(bool show, Unit? unit, bool friendly)
    {
        if (!show)
        {
            if (selector.Exists())
                selector.sceneObject.Destroy();
            (selector, SelectorSortingIndexHelper) = (null, null);
            return;
        }
        if (selector.Exists())
            return;
        selector = UnitTargetSelectorView.Create(particleCenter, groundView.resources.pictures);
        SelectorSortingIndexHelper = selector.Get<SortingIndexHelper>();
        SelectorSortingIndexHelper.ApplySortingIndex(staticSortingIndex + 4);
        if (groundView.GetUnitById(unit) is not { } aimedAt)
        {
            selector.ShowGroundCell();
            return;
        }
        if (aimedAt.unit.hero.titan)
            selector.transform.localScale *= aimedAt.animator.titanHeightMod;
        if (friendly)
            selector.ShowAlly();
        else
            selector.ShowEnemy();
        selector.UpdateMarkerHeight(aimedAt);
    }

    public GraveView LayGrave(Unit fallen)
    {
        GraveView grave = GraveView.Create(particleCenter, groundView.resources.pictures, fallen);
        GraveSortingIndexHelper = grave;
        groundView.NeedSorting();
        return grave;
    }

    /// <param name="force">Whether to remove the graves of titans too, which otherwise stay.</param>
    public void RemoveGrave(bool force)
    {
        if (GraveSortingIndexHelper is not GraveView grave || cell.permanentGrave && cell.graveBlocker && !force)
            return;
        grave.Sink();
        GraveSortingIndexHelper = null;
    }

    /// <summary>Makes the cell's marks as large as the titan that stands here.</summary>
    public void ApplyTitanPlacement(TitanPlacement placement, IntVector2 dir)
    {
        if (GameService.HeroManager.GetTitanData(placement)?.GetDirectionData(dir) is { invertCellArt: true })
            placement = placement switch
            {
                TitanPlacement.CELL_2x1 => TitanPlacement.CELL_1x2,
                TitanPlacement.CELL_1x2 => TitanPlacement.CELL_2x1,
                _ => placement,
            };
        if (placement == TitanPlacement.CELL_1x1)
            return;
        if (!titanArt.TryGetValue(placement, out GroundCellViewArt? wide))
            titanArt.Add(placement, wide = CreateArt(placement.ToString().Replace('_', ' ').ToLowerInvariant()));
        art.sceneObject.active = false;
        wide.sceneObject.active = true;
        art = wide;
    }

    private void ShowTile(CellTile tile, bool show)
    {
        if (!inputDisabled)
            tile.Show(show);
    }

    private void ShowOneOf(CellTile player, CellTile enemy, bool? shown)
    {
        if (inputDisabled)
            return;
        player.Show(shown == true);
        enemy.Show(shown == false);
    }

    private GroundCellViewArt CreateArt(string place)
    {
        SceneObject marks = new(place, transform);
        (marks.transform.localPosition, marks.transform.localScale) = (Middle, new(PictureScale, PictureScale, 1));
        return marks.Add(new GroundCellViewArt { pictures = groundView.resources.pictures, place = place });
    }
}
