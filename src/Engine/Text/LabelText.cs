using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Frames;

namespace Viruzurive.Engine.Text;

/// <summary>What all labels do with their text, whatever they hang on. The fonts are needed only once it is laid out.</summary>
internal sealed class LabelText(TextStyle style)
{
    private TextStyle look = style;
    private TextBlock? block;
    private float opacity = 1;

    public string Text { get; private set; } = "";

    public TextStyle Style
    {
        get => look;
        set
        {
            look = value;
            if (block is not null)
                block.style = value;
        }
    }

    /// <summary>The colour of plain letters. Its opacity fades the whole text.</summary>
    public Vector4 Color
    {
        get => look.Colour.ToVector4() with { W = opacity };
        set
        {
            opacity = value.W;
            Tint plain = new(value with { W = 1 });
            if (plain != look.Colour)
                Style = look with { Colour = plain };
        }
    }

    public TextBlock Block(World world) => block ??= new(world.fonts, look, world.inlinePictures) { text = Text };

    /// <returns>Whether the text is another one than before.</returns>
    public bool Change(string text)
    {
        if (Text == text)
            return false;
        Text = text;
        if (block is not null)
            block.text = text;
        return true;
    }
}
