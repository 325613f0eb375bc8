namespace Viruzurive.Engine.Controls;

/// <summary>What happens to a list that is pulled beyond its end.</summary>
public enum MovementType
{
    Unrestricted = 0,

    /// <summary>The list gives way beyond its end and springs back.</summary>
    Elastic = 1,
    Clamped = 2,
}
