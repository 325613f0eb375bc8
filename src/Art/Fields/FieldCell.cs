namespace Viruzurive.Art.Fields;

/// <summary>One cell of a map, as far as its picture goes. The default is none: there the land ends.</summary>
/// <param name="IsLand">Ground or water; without it there is a hole.</param>
/// <param name="IsOpen">Fighters may stand here: the cell gets a light pane, and the gaps between the panes are the grid.</param>
/// <param name="Thing">What stands on it and on the cells to its larger columns and rows; its shadow belongs to the ground.</param>
public readonly record struct FieldCell(bool IsLand, bool IsWater = false, bool IsOpen = false, string? Thing = null);
