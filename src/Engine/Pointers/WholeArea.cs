namespace Viruzurive.Engine.Pointers;

/// <summary>A touch area that is everywhere in the world: it gets the pointer where nothing else does.</summary>
public sealed class WholeArea : HitArea
{
    public override Vector2 boundsSize => new(float.MaxValue);

    protected override bool ContainsLocal(Vector2 point) => true;
}
