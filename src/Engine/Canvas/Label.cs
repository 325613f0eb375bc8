using Viruzurive.Engine.Canvas.Layouts;
using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Text;

namespace Viruzurive.Engine.Canvas;

/// <summary>
/// A text in its rectangle. It wraps, if it may, and then shrinks to 80 %. What is too long even then is found by <see cref="Overflows"/>.
/// </summary>
public sealed class Label : Graphic, ITextLabel, IContent
{
    public const float LeastShare = .8f;

    private static readonly TextStyle plain = new(Face.Body, 16, Tint.Black);

    private readonly LabelText content = new(plain);

    public string text
    {
        get => content.Text;
        set
        {
            if (content.Change(value) && isAwake && !hasFixedPlace)
                world.canvases.MarkLayout();
        }
    }

    public TextStyle style
    {
        get => content.Style;
        set
        {
            content.Style = value;
            if (isAwake)
                world.canvases.MarkLayout();
        }
    }

    public override Vector4 color
    {
        get => content.Color;
        set => content.Color = value;
    }

    /// <summary>The text's place in the rectangle: 0,0 is the lower left, 1,1 the upper right.</summary>
    public Vector2 align { get; set; } = new(0, .5f);
    public bool wraps { get; set; }

    /// <summary>Whether a new text leaves the layout alone, so that a counter can run without laying out all windows.</summary>
    public bool hasFixedPlace { get; set; }

    /// <summary>How small its letters may become, as a share of their size.</summary>
    public float leastShare { get; set; } = LeastShare;

    public TextBlock block
    {
        get
        {
            TextBlock laid = content.Block(world);
            (laid.align, laid.wraps, laid.leastSize) = (align, wraps, leastShare * style.Size);
            laid.area = rectangle.rect;
            return laid;
        }
    }

    public bool fits => block.fits;

    public float wishedWidth => text.Length == 0 ? 0 : MathF.Ceiling(block.wishedWidth) + 1;

    public float WishedHeight(float width)
    {
        if (text.Length == 0)
            return 0;
        TextBlock laid = block;
        laid.area = new(0, 0, width, 0);
        return MathF.Ceiling(laid.height);
    }

    /// <summary>Where the middle of a letter is in the world, so that something can fly from it.</summary>
    public Vector2 MiddleOf(in Letter letter) => rectangle.ToWorld(rectangle.rect.Lower + letter.Place.Middle);

    protected internal override void Draw(CanvasPainter painter, in Matrix3x2 place)
    {
        if (text.Length > 0)
            painter.Draw(
                block,
                place,
                new Look(new Tint(new Vector4(1, 1, 1, color.W * painter.alpha))) { Grey = Look.GreyOf(effectAmount), Flash = blinkColor }
            );
    }
}
