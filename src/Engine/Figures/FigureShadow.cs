using Viruzurive.Engine.Pictures;

namespace Viruzurive.Engine.Figures;

/// <summary>
/// The long shadow of a figure on the same object. It is a picture of its own because it lies on the ground, below all marks and tokens and
/// everybody else.
/// </summary>
public sealed class FigureShadow : Renderer
{
    /// <summary>How far the shadow reaches beyond its figure, in units of the figure.</summary>
    private const float Reach = 3.6f;

    public required JointedFigure figure { get; init; }

    public override Rectangle bounds => figure.bounds.Grown(Reach * MathF.Abs(transform.lossyScale.Y));

    protected internal override void Draw(WorldPainter painter) =>
        figure.DrawLongShadow(painter.Batch, transform.localToWorld * painter.view);
}
