namespace Viruzurive.Art.Fields;

/// <summary>One cell of a map, as far as its picture goes. The default value is a cell without land.</summary>
/// <param name="IsLand">Whether the cell has ground or water; without either there is a hole.</param>
/// <param name="IsOpen">
/// Whether fighters may stand here. Such a cell gets a light pane, and the gaps between the panes are the grid.
/// </param>
/// <param name="Thing">
/// The thing that stands on the cell, and on the cells beside it towards larger columns and rows. Its shadow is painted with the ground.
/// </param>
public readonly record struct FieldCell(bool IsLand, bool IsWater = false, bool IsOpen = false, string? Thing = null);
