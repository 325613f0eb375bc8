using System.Runtime.InteropServices;

namespace Viruzurive.Engine.Text;

/// <summary>
/// A text in its area: wrapped, aligned, and made smaller when it must be. What does not fit even then is a fault that <see cref="fits"/>
/// reports. It is laid out when somebody asks for the first time after a change, window or not.
/// </summary>
public sealed class TextBlock(Fonts fonts, TextStyle style, IInlinePictures? pictures = null)
{
    private const float Step = .025f; // of the size, while it shrinks

    private readonly TagReader reader = new(fonts, pictures);
    private readonly List<Sign> signs = [];
    private readonly Wrapping wrapping = new();
    private readonly List<Letter> placed = [];

    private string words = "";
    private TextStyle look = style;
    private Rectangle room;
    private Vector2 alignment = new(0, 1);
    private bool wrapped;
    private bool untagged;
    private float least;
    private bool isRead,
        isLaid,
        fitting;
    private float size,
        widest,
        wished;

    public string text
    {
        get => words;
        set
        {
            if (words == value)
                return;
            words = value;
            isRead = isLaid = false;
            placed.Clear();
        }
    }

    public TextStyle style
    {
        get => look;
        set
        {
            if (look == value)
                return;
            isRead &= look.Face == value.Face;
            look = value;
            isLaid = false;
        }
    }

    /// <summary>The area that the text may fill. A side of length 0 sets no limit: the text spreads from there as it is aligned.</summary>
    public Rectangle area
    {
        get => room;
        set
        {
            isLaid &= room.Size == value.Size;
            room = value;
        }
    }

    /// <summary>Where the text lies in its area: 0 is left and bottom, 1 is right and top.</summary>
    public Vector2 align
    {
        get => alignment;
        set => Change(ref alignment, value);
    }

    public bool wraps
    {
        get => wrapped;
        set => Change(ref wrapped, value);
    }

    /// <summary>Whether tags are shown, not obeyed: for what players type.</summary>
    public bool isPlain
    {
        get => untagged;
        set
        {
            if (untagged == value)
                return;
            untagged = value;
            isRead = isLaid = false;
        }
    }

    /// <summary>How small the letters may become, so that the text fits; 0 keeps the style's size.</summary>
    public float leastSize
    {
        get => least;
        set => Change(ref least, value);
    }

    /// <summary>How many letters are shown. Spaces and pictures count too.</summary>
    public int maxVisibleLetters { get; set; } = int.MaxValue;

    public bool fits => Laid.fitting;

    /// <summary>The size that the letters got.</summary>
    public float fontSize => Laid.size;

    /// <summary>The width of the widest line.</summary>
    public float width => Laid.widest;
    public float height => Laid.wrapping.Lines.Length * size * look.LineHeight;
    public int lineCount => Laid.wrapping.Lines.Length;

    /// <summary>The width that the text would take in its full size if nothing were wrapped: a button grows to this.</summary>
    public float wishedWidth => Laid.wished;

    public Span<Letter> letters => CollectionsMarshal.AsSpan(Laid.placed);

    /// <summary>
    /// The scale at which the text's letters were last drawn without being stretched, and the scale of the last picture. See
    /// <see cref="TextPainter"/>.
    /// </summary>
    internal (float Sharp, float Last) Scales;

    internal ReadOnlySpan<Line> Lines => Laid.wrapping.Lines;

    /// <summary>Where the letters of the first line stand.</summary>
    internal float FirstBaseline { get; private set; }

    private TextBlock Laid
    {
        get
        {
            if (!isLaid)
                LayOut();
            return this;
        }
    }

    private void LayOut()
    {
        isLaid = true;
        if (!isRead)
            reader.Read(words, look.Face, signs, untagged);
        isRead = true;
        ReadOnlySpan<Sign> all = CollectionsMarshal.AsSpan(signs);
        size = look.Size;
        wrapping.Wrap(all, size, 0);
        wished = wrapping.Widest;
        while (!(fitting = TryFit(all)) && size - Step * look.Size >= least && least > 0)
            size -= Step * look.Size;
        if (!fitting && wrapped)
            wrapping.Wrap(all, size, room.Width, tear: true);
        else if (fitting && wrapped && wrapping.Lines.Length > 1)
            wrapping.Balance(all, size, room.Width);
        widest = wrapping.Widest;
        Place(all);
    }

    private bool TryFit(ReadOnlySpan<Sign> all)
    {
        const float Letters = 1.05f; // the height of a line without its gaps
        const float Unseen = .5f;
        wrapping.Wrap(all, size, wrapped ? room.Width : 0);
        float needed = ((wrapping.Lines.Length - 1) * look.LineHeight + Letters) * size;
        return wrapping.Fits
            && (room.Width <= 0 || wrapping.Widest <= room.Width + Unseen)
            && (room.Height <= 0 || needed <= room.Height + Unseen);
    }

    private void Place(ReadOnlySpan<Sign> all)
    {
        float step = size * look.LineHeight,
            capitals = fonts[look.Face].CapHeight * size;
        ReadOnlySpan<Line> lines = wrapping.Lines;
        // The block of lines is aligned, and within each line the capitals stand in the middle.
        float baseline = room.Height * alignment.Y + lines.Length * step * (1 - alignment.Y) - (step + capitals) / 2;
        FirstBaseline = baseline;
        int count = 0;
        foreach (Line line in lines)
        {
            float x = (room.Width - line.Width) * alignment.X;
            foreach (ref readonly Sign sign in all[line.From..line.Until])
            {
                if (count == placed.Count)
                    placed.Add(new() { Opacity = 255 }); // a letter that fades goes on when only the layout changes
                x += Place(sign, x, baseline, capitals, ref CollectionsMarshal.AsSpan(placed)[count++]);
            }
            baseline -= step;
        }
    }

    private float Place(in Sign sign, float x, float baseline, float capitals, ref Letter letter)
    {
        float advance = sign.Width(size);
        (letter.Rune, letter.Face, letter.Glyph, letter.Colour) = (sign.Rune, sign.Face, sign.Glyph, sign.Colour ?? look.Colour);
        (letter.Picture, letter.IsSpace) = (sign.Picture, sign.IsSpace);
        letter.Place = new(x, baseline - Letter.Depth * size, advance, size);
        if (sign.Picture is { } picture)
        {
            Vector2 own = picture.size * sign.PictureScale(size);
            letter.Place = new(x, baseline + (capitals - own.Y) / 2, own.X, own.Y);
        }
        return advance;
    }

    private void Change<T>(ref T field, T value)
        where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;
        field = value;
        isLaid = false;
    }
}
