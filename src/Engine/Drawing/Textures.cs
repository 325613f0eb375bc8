using Silk.NET.OpenGL;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Screens;

namespace Viruzurive.Engine.Drawing;

/// <summary>Makes textures and frees them once nobody needs them and nothing that was drawn still waits for them.</summary>
public sealed unsafe class Textures
{
    private const int Small = 3;

    private readonly GL gl;
    private readonly int widest;
    private readonly HashSet<Texture> held = [];
    private readonly List<Texture> dropped = [];
    private readonly bool isSoftware;

    internal Textures(Screen screen)
    {
        gl = screen.Gl;
        widest = gl.GetInteger(GetPName.MaxTextureSize);
        isSoftware = gl.GetStringS(StringName.Renderer).Contains("pipe", StringComparison.Ordinal); // llvmpipe, softpipe
        Tint* white = stackalloc Tint[Small * Small];
        new Span<Tint>(white, Small * Small).Fill(Tint.White);
        White = Create(white, Small, Small, Reading.Sharp);
        NoLetters = CreateMask(Small, Small);
        Mixing = gl.GenSampler();
        gl.SamplerParameter(Mixing, SamplerParameterI.MinFilter, (int)GLEnum.Linear);
        gl.SamplerParameter(Mixing, SamplerParameterI.MagFilter, (int)GLEnum.Linear);
        gl.SamplerParameter(Mixing, SamplerParameterI.WrapS, (int)GLEnum.ClampToEdge);
        gl.SamplerParameter(Mixing, SamplerParameterI.WrapT, (int)GLEnum.ClampToEdge);
        screen.OnClosing += FreeAll;
    }

    /// <summary>How many textures the driver holds.</summary>
    public int count => held.Count;

    /// <summary>How many bytes of memory the driver's textures take.</summary>
    public long bytes => held.Sum(static texture => (long)texture.width * texture.height * (texture.Reading == Reading.Mask ? 1 : 4));

    /// <summary>Grows when pictures were baked anew: what was painted with them before shows their old pixels.</summary>
    internal int Rebakes { get; set; }

    /// <summary>Takes a sheet's pixels straight from where they lie. The sheet may be disposed afterwards.</summary>
    /// <param name="smooth">
    /// Whether the texture is read smoothly, for pictures that turn or grow. Others are sharper, and faster, without.
    /// </param>
    /// <param name="repeats">Whether the texture repeats without an end, as the fire of a <see cref="Flame"/> does.</param>
    public Texture Create(PixelSheet sheet, bool smooth = false, bool repeats = false)
    {
        Texture texture = Create((void*)sheet.Pixels, sheet.Width, sheet.Height, smooth ? Reading.Smooth : Reading.Sharp, repeats);
        GC.KeepAlive(sheet); // its pixels go with it
        return texture;
    }

    /// <summary>
    /// Creates a texture that takes memory only when something is drawn with it: <paramref name="complete"/> then has to
    /// <see cref="Enlarge"/> and fill it.
    /// </summary>
    internal Texture Promise(int width, bool smooth, Action complete)
    {
        Texture texture = new(this, width, 0, smooth ? Reading.Smooth : Reading.Sharp) { Complete = complete };
        held.Add(texture);
        return texture;
    }

    /// <summary>
    /// Gives a texture other memory with more room, into which its pictures have to be filled anew. What was drawn with it so far stays drawn.
    /// </summary>
    internal void Enlarge(Texture texture, int height)
    {
        if (texture.Id != 0)
            FinishPicture(); // it holds on to the smaller one
        Free(texture);
        texture.height = height;
        Allocate(texture, null);
    }

    /// <param name="from">The area of the sheet that is copied, as large as the place.</param>
    public void Fill(Texture texture, PixelArea place, PixelSheet sheet, PixelArea from)
    {
        gl.BindTexture(TextureTarget.Texture2D, texture.Id);
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, sheet.Width);
        gl.TexSubImage2D(
            TextureTarget.Texture2D,
            0,
            place.X,
            place.Y,
            (uint)place.Width,
            (uint)place.Height,
            PixelFormat.Rgba,
            PixelType.UnsignedByte,
            (void*)sheet.At(from.X, from.Y)
        );
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
        GC.KeepAlive(sheet); // its pixels go with it
    }

    /// <summary>Makes the pixels around a place transparent.</summary>
    internal void Frame(Texture texture, PixelArea place)
    {
        PixelArea around = place.Grown(1);
        using PixelSheet row = new(around.Width, 1),
            column = new(1, around.Height);
        Fill(texture, around with { Height = 1 }, row, default);
        Fill(texture, around with { Y = place.Y + place.Height, Height = 1 }, row, default);
        Fill(texture, around with { Width = 1 }, column, default);
        Fill(texture, around with { X = place.X + place.Width, Width = 1 }, column, default);
    }

    /// <summary>Creates a texture to be drawn into, see <see cref="Batch.Into"/>. It is transparent at first.</summary>
    public Texture CreateTarget(int width, int height, bool smooth = false)
    {
        Texture texture = Create(null, width, height, smooth ? Reading.Smooth : Reading.Sharp);
        uint target = texture.Target = gl.GenFramebuffer();
        int before = gl.GetInteger(GetPName.DrawFramebufferBinding);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, target);
        gl.FramebufferTexture2D(
            FramebufferTarget.DrawFramebuffer,
            FramebufferAttachment.ColorAttachment0,
            TextureTarget.Texture2D,
            texture.Id,
            0
        );
        GLEnum state = gl.CheckFramebufferStatus(FramebufferTarget.DrawFramebuffer);
        if (state != GLEnum.FramebufferComplete)
            throw new InvalidOperationException($"The driver can't draw into a texture of {width} x {height}: {state}.");
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, (uint)before);
        return texture;
    }

    /// <summary>What was drawn into a texture so far.</summary>
    internal PixelSheet Read(Texture target)
    {
        PixelSheet sheet = new(target.width, target.height);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, target.Target);
        // The driver counts rows from below, a sheet from above.
        for (int y = 0; y < sheet.Height; y++)
            gl.ReadPixels(0, sheet.Height - 1 - y, (uint)sheet.Width, 1, PixelFormat.Rgba, PixelType.UnsignedByte, (void*)sheet.At(0, y));
        return sheet;
    }

    /// <summary>The texture for shapes that have a colour and no picture.</summary>
    internal Texture White { get; }

    /// <summary>An empty texture for the letters' slot of a draw call without letters.</summary>
    internal Texture NoLetters { get; }

    /// <summary>The driver's setting that reads a sharp texture smoothly.</summary>
    internal uint Mixing { get; }

    /// <summary>Creates a texture with one byte a pixel, seen as white with that opacity. Letters are kept on these.</summary>
    internal Texture CreateMask(int width, int height)
    {
        Texture mask = Create(null, width, height, Reading.Mask);
        ReadOnlySpan<int> seen = [(int)GLEnum.One, (int)GLEnum.One, (int)GLEnum.One, (int)GLEnum.Red];
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureSwizzleRgba, seen);
        return mask;
    }

    internal void FillMask(Texture mask, PixelArea area, nint pixels)
    {
        gl.BindTexture(TextureTarget.Texture2D, mask.Id);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        gl.TexSubImage2D(
            TextureTarget.Texture2D,
            0,
            area.X,
            area.Y,
            (uint)area.Width,
            (uint)area.Height,
            PixelFormat.Red,
            PixelType.UnsignedByte,
            (void*)pixels
        );
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 4);
    }

    /// <summary>
    /// Has the driver finish its picture before another target is drawn into. A software renderer otherwise paints dozens of pictures at
    /// once, each in memory of its own, and holds on to 150 MB of textures that were freed long ago.
    /// </summary>
    internal void FinishPicture()
    {
        if (isSoftware)
            gl.Finish();
    }

    internal void Drop(Texture texture) => dropped.Add(texture);

    /// <summary>Called when all that was drawn has gone to the driver.</summary>
    internal void FreeDropped()
    {
        if (dropped.Count == 0)
            return;
        foreach (Texture texture in dropped)
            if (held.Remove(texture))
                Delete(texture);
        dropped.Clear();
    }

    private void FreeAll()
    {
        foreach (Texture texture in held)
            Delete(texture);
        held.Clear();
        gl.DeleteSampler(Mixing);
    }

    private void Delete(Texture texture)
    {
        if (texture.isTarget)
            gl.DeleteFramebuffer(texture.Target);
        Free(texture);
    }

    private void Free(Texture texture)
    {
        if (texture.Id == 0)
            return;
        gl.DeleteTexture(texture.Id);
        texture.Id = 0;
    }

    private Texture Create(void* pixels, int width, int height, Reading reading, bool repeats = false)
    {
        Texture texture = new(this, width, height, reading);
        Allocate(texture, pixels, repeats);
        held.Add(texture);
        return texture;
    }

    private void Allocate(Texture texture, void* pixels, bool repeats = false)
    {
        (int width, int height, Reading reading) = (texture.width, texture.height, texture.Reading);
        if (width > widest || height > widest)
            throw new ArgumentException($"A texture of {width} x {height} is too large: this machine takes {widest}.");
        (InternalFormat kept, PixelFormat given) =
            reading == Reading.Mask ? (InternalFormat.R8, PixelFormat.Red) : (InternalFormat.Rgba8, PixelFormat.Rgba);
        int filter = (int)(reading == Reading.Sharp ? GLEnum.Nearest : GLEnum.Linear),
            wrap = (int)(repeats ? GLEnum.Repeat : GLEnum.ClampToEdge);
        texture.Id = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, texture.Id);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, filter);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, filter);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, 0);
        int fullWidth = repeats ? width : Uneven(width),
            fullHeight = repeats ? height : Uneven(height);
        texture.Pixel = new(1f / fullWidth, 1f / fullHeight);
        gl.TexImage2D(TextureTarget.Texture2D, 0, kept, (uint)fullWidth, (uint)fullHeight, 0, given, PixelType.UnsignedByte, null);
        if (pixels != null)
        {
            // Room beyond the picture repeats its last pixels, since smooth reading mixes them in at the edge.
            gl.PixelStore(PixelStoreParameter.UnpackRowLength, width);
            Fill(0, 0, width, height);
            if (fullWidth > width)
                Fill(width, 0, 1, height);
            if (fullHeight > height)
                Fill(0, height, width, 1);
            if (fullWidth > width && fullHeight > height)
                Fill(width, height, 1, 1);
            gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
        }

        void Fill(int x, int y, int columns, int rows) =>
            gl.TexSubImage2D(
                TextureTarget.Texture2D,
                0,
                x,
                y,
                (uint)columns,
                (uint)rows,
                given,
                PixelType.UnsignedByte,
                (Tint*)pixels + Math.Min(y, height - 1) * width + Math.Min(x, width - 1)
            );
    }

    // A software renderer also compiles its shaders anew for sides that are a power of two.
    private int Uneven(int side) => BitOperations.IsPow2(side) && side < widest ? side + 1 : side;
}
