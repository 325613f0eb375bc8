namespace Viruzurive.Engine.Canvas;

/// <summary>What is done to a picture's colours.</summary>
/// <param name="effectAmount">0 shows them, 1 takes them away.</param>
/// <param name="blinkColor">Laid over them.</param>
public sealed record Material(float effectAmount = 0, Vector4 blinkColor = default)
{
    public static readonly Material Plain = new();
    public static readonly Material Grey = new(effectAmount: 1);
}
