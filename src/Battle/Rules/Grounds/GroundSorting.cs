namespace Viruzurive.Battle.Rules.Grounds;

public sealed class GroundSorting
{
    public IReadOnlyList<GroundCell> drawingQueueGround { get; private set; } = [];
    public IReadOnlyList<GroundCell> drawingQueueGroundTop { get; private set; } = [];
    public IReadOnlyList<GroundCell> drawingQueueObjects { get; private set; } = [];

    public void SortGround(Ground ground) => drawingQueueGround = ground.cells;
    public void SortGroundTop(Ground ground) => drawingQueueGroundTop = ground.cells;
    public void SortObjects(Ground ground) => drawingQueueObjects = ground.cells;
}
