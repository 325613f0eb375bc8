namespace Viruzurive.Engine.Canvas;

/// <summary>The changes to a picture's colours when it is drawn.</summary>
/// <param name="effectAmount">How grey the picture is: 0 shows its colours, 1 removes them.</param>
/// <param name="blinkColor">The colour that is laid over the picture's own ones; its opacity says how strong it is.</param>
public sealed record Material(float effectAmount = 0, Vector4 blinkColor = default)
{
    public static readonly Material Plain = new();
    public static readonly Material Grey = new(effectAmount: 1);
}
