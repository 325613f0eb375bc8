using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Controls;

/// <summary>Shows a share of something by how much of its filling is seen.</summary>
public sealed class Bar : Component
{
    public required Image filling { get; init; }

    /// <summary>The share to show, from 0 to 1. Values beyond that show an empty or a full bar.</summary>
    public float share
    {
        get => filling.fillAmount;
        set => filling.fillAmount = value;
    }
}
