namespace Viruzurive.Engine.Drawing;

/// <summary>How a picture is coloured. None of it ends a draw call, so every sprite may have its own.</summary>
public readonly record struct Look(Tint Tint)
{
    public Look()
        : this(Tint.White) { }

    /// <summary>How grey the picture is: 0 keeps its colours, 255 takes them away.</summary>
    public byte Grey { get; init; }

    /// <summary>A colour that is laid over the picture's own; its opacity says how much of it is seen.</summary>
    public Tint Flash { get; init; }

    /// <summary>Whether the picture adds to what lies below, as light does.</summary>
    public bool IsLight { get; init; }

    public static Look Plain { get; } = new();

    public static implicit operator Look(Tint tint) => new(tint);

    public static byte GreyOf(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + .5f);
}
