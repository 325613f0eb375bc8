/*
 * Takes hits up to and including the rim, comparing squared distances to spare the root.
 */
namespace Viruzurive.Engine.Pointers;

public sealed class CircleArea : HitArea
{
    public Vector2 offset { get; set; }
    public float radius { get; set; } = .5f;

    public override Vector2 boundsSize => new(2 * radius);

    protected override bool ContainsLocal(Vector2 point) => Vector2.DistanceSquared(point, offset) <= radius * radius;
}
