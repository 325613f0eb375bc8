namespace Viruzurive.Engine.Pointers;

/// <summary>A touch area that is everywhere in the world: it gets the pointer where nothing else does.</summary>
public sealed class WholeArea : HitArea
{
    protected override bool ContainsLocal(Vector2 point) => true;
}
