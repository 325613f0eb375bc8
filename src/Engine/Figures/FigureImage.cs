using Viruzurive.Common.Figures;
using Viruzurive.Engine.Canvas;

namespace Viruzurive.Engine.Figures;

/// <summary>A whole fighter on a window, alive. He stands in the middle of his rectangle's lower edge.</summary>
public sealed class FigureImage : Graphic
{
    private JointedFigure? moving;

    /// <summary>How high somebody of usual size stands, in units of the canvas.</summary>
    public float height { get; set; } = 200;

    /// <summary>Whether the fighter looks to the right instead of the left.</summary>
    public bool isTurned { get; set; }

    public JointedFigure figure => moving ??= sceneObject.Add(new JointedFigure { isOnCanvas = true });
    public bool isShown { get; private set; }

    public void Show(FigureCast cast, string name)
    {
        figure.Show(cast, name, FigureSide.Front);
        isShown = true;
    }

    /// <summary>Stops showing the fighter, so that his pictures may be freed.</summary>
    public void Hide() => isShown = false;

    protected override void Frame()
    {
        if (isShown)
            figure.UpdatePose(world.time.delta);
    }

    protected internal override void Draw(CanvasPainter painter, in Matrix3x2 place)
    {
        if (!isShown)
            return;
        float size = height / FighterHeight;
        Rectangle own = rectangle.rect;
        figure.color = color with { W = color.W * painter.alpha };
        figure.effectAmount = effectAmount;
        figure.Draw(
            painter.batch,
            Matrix3x2.CreateScale(isTurned ? -size : size, size)
                * Matrix3x2.CreateTranslation(own.Lower.X + own.Size.X / 2, own.Lower.Y)
                * place
        );
    }

    // The height of a usual fighter as drawn, in units of his object.
    private const float FighterHeight = 420 / JointedFigure.DrawnUnits;
}
