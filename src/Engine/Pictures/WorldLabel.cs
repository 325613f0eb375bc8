using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Text;

namespace Viruzurive.Engine.Pictures;

/// <summary>A text in the world, around its object's place. Its size counts in units of the object.</summary>
public sealed class WorldLabel : Renderer, ITextLabel
{
    private readonly LabelText content = new(new(Face.Bold, 16, Tint.White));

    public string text
    {
        get => content.Text;
        set
        {
            if (content.Change(value))
                MarkChanged();
        }
    }

    public TextStyle style
    {
        get => content.Style;
        set => content.Style = value;
    }
    public override Vector4 color
    {
        get => content.Color;
        set => content.Color = value;
    }

    /// <summary>Which point of the text stands at the object's place: 0.5,0.5 is its middle.</summary>
    public Vector2 align { get; set; } = new(.5f);

    /// <summary>The length at which lines are broken; 0 never breaks them.</summary>
    public float lineWidth { get; set; }

    public TextBlock block
    {
        get
        {
            TextBlock laid = content.Block(world);
            (laid.align, laid.wraps) = (align, lineWidth > 0);
            laid.area = new(-lineWidth * align.X, 0, lineWidth, 0);
            return laid;
        }
    }

    public override Rectangle bounds
    {
        get
        {
            if (text.Length == 0)
                return default;
            TextBlock laid = block;
            Vector2 size = new(laid.width, laid.height);
            return new Corners(new Rectangle(-size * align, size).Grown(style.HaloWidth), transform.localToWorld).Bounds;
        }
    }

    protected internal override void Draw(WorldPainter painter)
    {
        if (text.Length > 0)
            painter.Draw(block, transform.localToWorld, look with { Tint = new Tint(new Vector4(1, 1, 1, alpha)) });
    }
}
