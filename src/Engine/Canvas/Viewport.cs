using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Canvas;

/// <summary>Clips everything below its object: only what lies within the rectangle can be seen and touched.</summary>
public sealed class Viewport : Component
{
    /// <summary>How much of each edge is kept free: left, bottom, right, top.</summary>
    public Vector4 margins { get; set; }

    internal Rectangle Window
    {
        get
        {
            Rectangle own = sceneObject.rectangle.rect;
            return Rectangle.Between(own.Lower + new Vector2(margins.X, margins.Y), own.Upper - new Vector2(margins.Z, margins.W));
        }
    }
}
