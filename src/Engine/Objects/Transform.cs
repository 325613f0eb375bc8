namespace Viruzurive.Engine.Objects;

/// <summary>
/// Where a scene object is, as seen by its parent, and the tree of objects. Y grows upwards. An object's z in the world is the sum of its
/// own and those of its parents.
/// </summary>
public class Transform
{
    private readonly List<Transform> below = [];
    private Vector3 place;
    private Vector3 size = Vector3.One;
    private float turn;
    private Matrix3x2 toWorld;
    private bool moved = true;

    internal Transform(SceneObject sceneObject)
    {
        this.sceneObject = sceneObject;
    }

    public SceneObject sceneObject { get; }
    public Transform? parent { get; private set; }

    /// <summary>The children in the order in which they are drawn: the last lies on top.</summary>
    public IReadOnlyList<Transform> children => below;

    public virtual Vector3 localPosition
    {
        get => place;
        set
        {
            if (place == value)
                return;
            place = value;
            MarkMoved();
        }
    }

    /// <summary>The object's scale within its parent. Negative values mirror.</summary>
    public Vector3 localScale
    {
        get => size;
        set
        {
            if (size == value)
                return;
            size = value;
            MarkMoved();
        }
    }

    /// <summary>The object's turn within its parent, in degrees counter-clockwise.</summary>
    public float localRotation
    {
        get => turn;
        set
        {
            if (turn == value)
                return;
            turn = value;
            MarkMoved();
        }
    }

    public Vector3 position
    {
        get
        {
            Vector2 at = localToWorld.Translation;
            return new(at, localPosition.Z + (parent?.position.Z ?? 0));
        }
        set => localPosition = parent is null ? value : new(parent.ToLocal(new(value.X, value.Y)), value.Z - parent.position.Z);
    }

    /// <summary>How large one unit of this object is in the world; the sign says whether it is mirrored.</summary>
    public Vector2 lossyScale
    {
        get
        {
            Vector2 scale = new(size.X, size.Y);
            for (Transform? at = parent; at is not null; at = at.parent)
                scale *= new Vector2(at.size.X, at.size.Y);
            return scale;
        }
    }

    public float rotation
    {
        get => parent is null ? turn : parent.rotation + turn;
        set => localRotation = value - (parent?.rotation ?? 0);
    }

    public Matrix3x2 localToWorld
    {
        get
        {
            if (!moved)
                return toWorld;
            Vector3 at = localPosition;
            Matrix3x2 local = Matrix3x2.CreateScale(size.X, size.Y);
            if (turn != 0)
                local *= Matrix3x2.CreateRotation(turn * (MathF.PI / 180));
            local.Translation = new(at.X, at.Y);
            toWorld = parent is null ? local : local * parent.localToWorld;
            moved = false;
            return toWorld;
        }
    }

    public int siblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            List<Transform> siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            sceneObject.world.hierarchyVersion++;
        }
    }

    private List<Transform> Siblings => parent?.below ?? sceneObject.world.scenes.Tops(sceneObject);

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, localToWorld);

    /// <summary>
    /// Turns a point of the world into this object's own units. An object squashed to nothing has none: every point becomes 0,0.
    /// </summary>
    public Vector2 ToLocal(Vector2 world) =>
        Matrix3x2.Invert(localToWorld, out Matrix3x2 inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;

    public void SetAsFirstSibling() => siblingIndex = 0;

    public void SetAsLastSibling() => siblingIndex = int.MaxValue;

    /// <param name="keepWorldPlace">
    /// Whether the object stays where it is seen; otherwise it keeps its local place under the new parent.
    /// </param>
    public void SetParent(Transform? to, bool keepWorldPlace = true)
    {
        if (to == parent)
            return;
        if (to is not null && to.IsWithin(this))
            throw new InvalidOperationException($"{sceneObject.path} can't hang below itself.");
        Vector3 seenAt = position;
        float seenTurn = rotation;
        Vector2 seenScale = lossyScale;
        bool wasActive = sceneObject.activeInHierarchy;

        if (parent is null)
            sceneObject.world.scenes.Remove(sceneObject);
        else
            parent.below.Remove(this);
        parent = to;
        if (to is null)
            sceneObject.world.scenes.Add(sceneObject);
        else
            to.below.Add(this);
        sceneObject.world.hierarchyVersion++;
        MarkMoved();

        if (keepWorldPlace)
        {
            Vector2 above = to?.lossyScale ?? Vector2.One;
            localScale = new(Divided(seenScale.X, above.X), Divided(seenScale.Y, above.Y), localScale.Z);
            rotation = seenTurn;
            position = seenAt;
        }
        if (!sceneObject.isAssembling && sceneObject.activeInHierarchy != wasActive)
            sceneObject.ReportActivity();
    }

    public bool IsWithin(Transform other)
    {
        for (Transform? at = this; at is not null; at = at.parent)
            if (at == other)
                return true;
        return false;
    }

    /// <summary>Finds the first child with this name. A path such as "name/name" leads to a child's child.</summary>
    public Transform? FindChild(string path)
    {
        Transform? at = this;
        foreach (string step in path.Split('/'))
        {
            at = at.below.Find(child => child.sceneObject.name == step);
            if (at is null)
                return null;
        }
        return at;
    }

    public override string ToString() => sceneObject.path;

    internal void Leave()
    {
        parent?.below.Remove(this);
        parent = null;
        sceneObject.world.hierarchyVersion++;
    }

    protected internal virtual void MarkMoved()
    {
        moved = true;
        foreach (Transform child in below)
            child.MarkMoved();
    }

    private static float Divided(float seen, float above) => above == 0 ? seen : seen / above;
}
