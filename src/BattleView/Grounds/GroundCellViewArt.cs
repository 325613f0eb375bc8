/*
 * Holds one set of marks for a cell view, which shows and hides them. Created prepares a tile per
 * mark from the picture names under place, and ApplySortingIndex then stacks them. A cell view
 * swaps in another set when a titan needs larger marks, so a tile must be reached through the
 * current art and not kept.
 */
using Viruzurive.BattleView.Pictures;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.BattleView.Grounds;

/// <summary>The marks of one cell, or of all cells that a titan fills.</summary>
public sealed class GroundCellViewArt : ComponentUnderProfiler
{
    public required BattlePictures pictures { get; init; }

    /// <summary>The beginning of the names of the marks' pictures.</summary>
    public string place { get; init; } = "cell";

    public CellTile _mouseOver { get; private set; } = null!;
    public CellTile _moveMarker { get; private set; } = null!;
    public CellTile tile_active_player { get; private set; } = null!;
    public CellTile tile_active_enemy { get; private set; } = null!;
    public CellTile tile_passive_player { get; private set; } = null!;
    public CellTile tile_passive_enemy { get; private set; } = null!;
    public CellTile tile_preview_player { get; private set; } = null!;
    public CellTile tile_preview_enemy { get; private set; } = null!;
    public CellTile tile_attack_player { get; private set; } = null!;
    public CellTile tile_attack_enemy { get; private set; } = null!;
    public CellTile tile_tutorial_move { get; private set; } = null!;
    public CellTile tile_zone_active { get; private set; } = null!;
    public CellTile tile_zone_possible { get; private set; } = null!;
    public CellTile tile_zone_not_possible { get; private set; } = null!;

    public void ApplySortingIndex(int index, bool inputDisabled)
    {
        // Zone marks are ordered before the early return because they may be shown on cells that
        // nobody can enter. At 6 they lie above the cell's other marks, which end at 3.
        tile_zone_active.sortingOrder = tile_zone_possible.sortingOrder = tile_zone_not_possible.sortingOrder = index + 6;
        // The cell view refuses to show the remaining marks on such a cell, so they need no order.
        if (inputDisabled)
            return;
        // Offsets 0 to 3 fit the step of 4 between cells: marks from 1000 to 1003 stay below those
        // of the next cell, which begin at 1004.
        _mouseOver.sortingOrder = _moveMarker.sortingOrder = index;
        tile_attack_player.sortingOrder = tile_attack_enemy.sortingOrder = index + 1;
        tile_active_player.sortingOrder = tile_active_enemy.sortingOrder = index + 2;
        // Sharing a place with the active marks is harmless, since ShowActive hides the one kind
        // when it shows the other.
        tile_passive_player.sortingOrder = tile_passive_enemy.sortingOrder = tile_tutorial_move.sortingOrder = index + 2;
        tile_preview_player.sortingOrder = tile_preview_enemy.sortingOrder = index + 3;
    }

    /// <summary>
    /// Needs pictures and place, which the object initializer sets before the component is added.
    /// Tiles make their renderers only when first shown, so preparing them all costs little.
    /// </summary>
    protected override void Created()
    {
        _mouseOver = Tile("over");
        _moveMarker = Tile("move");
        tile_active_player = Tile("ours/active");
        tile_active_enemy = Tile("theirs/active");
        tile_passive_player = Tile("ours");
        tile_passive_enemy = Tile("theirs");
        tile_preview_player = Tile("ours/preview");
        tile_preview_enemy = Tile("theirs/preview");
        tile_attack_player = Tile("ours/attack");
        tile_attack_enemy = Tile("theirs/attack");
        tile_tutorial_move = Tile("lesson");
        tile_zone_active = Tile("zone/active");
        tile_zone_possible = Tile("zone/possible");
        tile_zone_not_possible = Tile("zone/impossible");
    }

    /// <summary>
    /// With place "cell 2x1" and name "ours/active" the picture is "cell 2x1/ours/active", so each
    /// placement needs pictures under the same names.
    /// </summary>
    private CellTile Tile(string name) => new(transform, pictures, $"{place}/{name}");
}
