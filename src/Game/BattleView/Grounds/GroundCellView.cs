/*
 * Ties one cell of the rules to its scene object and tells others where things on that cell
 * belong. The cell is set at creation and stays, which lets GroundView find the view by the cell's
 * position.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Engine.Objects;
using Viruzurive.Game.Core.Lifetime;

namespace Viruzurive.Game.BattleView.Grounds;

/// <summary>One cell of the battlefield with its marks.</summary>
public sealed class GroundCellView : ComponentUnderProfiler
{
    public required GroundCell cell { get; init; }
    public SceneObject tokenRoot => sceneObject;
    /// <summary>
    /// The cell's own transform, so effects placed by it follow the cell.
    /// </summary>
    public Transform particleCenter => transform;
    /// <summary>
    /// A point 78 units below the centre, computed from the current position at each call.
    /// </summary>
    public Vector3 downCornerPosition => transform.position - new Vector3(0, 78, 0);

    public void ShowMouseOver(bool show) { }
    public void ShowMoveMarker(bool show) { }
    public void ShowLongMoveMarker(bool show) { }
    public void HideActive() { }
    public void ShowActive(bool show, bool player) { }
    public void ShowPreview(bool show, bool player) { }
    public void ShowAttack(bool show, bool player) { }
    public void ShowActiveZoneTile(bool show) { }
    public void ShowPossibleZoneTile(bool show) { }
    public void ShowNotPossibleZoneTile(bool show) { }
    public void ShowTargetUnitMarker(bool show, Unit? unit, bool friendly) { }
    public void ShowTargetTileMarker(bool show) { }
    public void TryCellTooltip() { }
    public void HideUnitTooltip() { }
}
