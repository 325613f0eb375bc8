using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Effects;

/// <summary>Fits a rectangle of a fixed size into the screen, or lets it cover the screen. A mirrored one stays mirrored.</summary>
public sealed class RectTransformScaler : ComponentUnderProfiler
{
    public enum Mode
    {
        InnerScale = 0,
        OuterScale = 1,
    }

    public Mode mode { get; set; }
    public Vector2 ReferenceSize { get; set; } = Vector2.One;

    protected override void LateFrame()
    {
        Vector2 each = world.view.size / ReferenceSize;
        float factor = mode == Mode.InnerScale ? MathF.Min(each.X, each.Y) : MathF.Max(each.X, each.Y);
        Vector3 now = transform.localScale;
        transform.localScale = new(MathF.CopySign(factor, now.X), MathF.CopySign(factor, now.Y), MathF.CopySign(factor, now.Z));
    }
}
