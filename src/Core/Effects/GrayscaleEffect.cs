using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Effects;

/// <summary>Takes the colours away from the picture of its object, as far as asked.</summary>
public sealed class GrayscaleEffect : ComponentUnderProfiler
{
    public float Amount { get; private set; }

    public void SetAmount(float value)
    {
        Amount = value;
        if (Find<Graphic>() is { } graphic)
            graphic.effectAmount = value;
        if (Find<Renderer>() is { } renderer)
            renderer.effectAmount = value;
    }

    protected override void Enabled()
    {
        if (Find<Graphic>() is null && Find<Renderer>() is null)
            enabled = false;
    }
}
