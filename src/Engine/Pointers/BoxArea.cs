/*
 * Takes hits in a box centred on offset: size 1,1 reaches .5 each way.
 */
namespace Viruzurive.Engine.Pointers;

public sealed class BoxArea : HitArea
{
    public Vector2 offset { get; set; }
    public Vector2 size { get; set; } = Vector2.One;

    protected override bool ContainsLocal(Vector2 point) => new Rectangle(offset - size / 2, size).Contains(point);
}
