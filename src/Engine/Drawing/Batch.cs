using Silk.NET.OpenGL;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Screens;

namespace Viruzurive.Engine.Drawing;

/// <summary>
/// Collects what a frame shows and hands it to the driver in as few draw calls as possible. Places are pixels from the lower left corner.
/// </summary>
public sealed class Batch
{
    private const int MeshPortion = 3 * 2048;

    private readonly Screen screen;
    private readonly GL gl;
    private readonly VertexStore vertices;
    private readonly ShaderSet shaders;
    private readonly DrawCalls calls = new();
    private Vector4 view;
    private Blend blended;
    private Flame? fire;

    public Batch(Screen screen)
    {
        this.screen = screen;
        gl = screen.Gl;
        textures = new(screen);
        vertices = new(gl);
        shaders = ShaderSet.For(gl);
        screen.OnClosing += vertices.Dispose;
        gl.Enable(EnableCap.Blend);
        SetBlend(Blend.Normal);
        ToScreen();
    }

    public Textures textures { get; }
    public Vector2 screenSize => screen.size;

    /// <summary>Only what lies in this area is drawn. Each new target sets it to the whole target.</summary>
    public Rectangle clip { get; set; }

    /// <summary>Areas of the screen that something opaque will cover: what lies wholly in one of them is left out.</summary>
    public List<Rectangle> covered { get; } = [];

    public Blend blend
    {
        get => blended;
        set
        {
            if (value == blended)
                return;
            Flush();
            SetBlend(value);
        }
    }

    /// <summary>
    /// The fire that burns on all that is drawn, until this is null again. A change ends the draw call, and so does each texture.
    /// </summary>
    public Flame? flame
    {
        get => fire;
        set
        {
            if (value == fire)
                return;
            Flush();
            fire = value;
        }
    }

    /// <summary>Draw calls since the frame began.</summary>
    public int drawCalls { get; private set; }

    /// <summary>Starts a picture of the screen on a plain ground.</summary>
    public void Begin(Tint ground)
    {
        BeginFrame();
        Clear(ground);
    }

    /// <summary>
    /// Starts a picture of the screen on a layer that was drawn before. This is the cheapest ground, far below any shader.
    /// </summary>
    public void Begin(Texture ground)
    {
        BeginFrame();
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, TargetOf(ground));
        gl.BlitFramebuffer(
            0,
            0,
            ground.width,
            ground.height,
            0,
            0,
            ground.width,
            ground.height,
            ClearBufferMask.ColorBufferBit,
            BlitFramebufferFilter.Nearest
        );
    }

    /// <summary>Draws into a texture from now on. What the texture holds already stays.</summary>
    /// <param name="shift">Where the origin of all places comes to lie.</param>
    public void Into(Texture target, Vector2 shift = default) => Aim(TargetOf(target), new(target.width, target.height), shift);

    public void ToScreen() => Aim(screen.Frame, screen.size, default);

    public void Clear(Tint colour)
    {
        Flush();
        Vector4 c = colour.ToVector4();
        gl.ClearColor(c.X * c.W, c.Y * c.W, c.Z * c.W, c.W);
        gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    public void Fill(Rectangle area, in Look look) => Draw(textures.White, new(0, 0, 1, 1), new Corners(area), look);

    public void Draw(Texture texture, PixelArea from, Rectangle to, in Look look) => Draw(texture, from, new Corners(to), look);

    public void Draw(Texture texture, PixelArea from, in Corners to, in Look look)
    {
        // An upright sharp picture is never mixed: it may be a plain area that is stretched, whose edges have to stay hard. Only textures
        // that were drawn into are mixed when they are stretched.
        bool isMixed =
            to.LowerLeft.Y != to.LowerRight.Y || texture.isTarget && to.UpperRight - to.LowerLeft != new Vector2(from.Width, from.Height);
        Draw(texture, texture.Cut(from, isMixed), to, look, look.Tint);
    }

    /// <param name="right">The colour at the right-hand corners; the look has that of the others.</param>
    internal void Draw(Texture texture, in Patch from, in Corners to, in Look look, Tint right)
    {
        Rectangle bounds = to.Bounds;
        if (!IsSeen(bounds))
            return;
        bool isPlain = look is { Grey: 0, Flash.Opacity: 0, IsLight: false } && !texture.isTarget;
        DrawCall call = CallFor(texture, from.IsMixed, 2 * Clipping.MostCorners, bounds, to.Area, isPlain);
        Vertex common = new()
        {
            Tint = look.Tint,
            Flash = look.Flash,
            Grey = look.Grey,
            IsLight = look.IsLight ? (byte)1 : (byte)0,
            IsPremultiplied = texture.isTarget ? (byte)1 : (byte)0,
        };
        ReadOnlySpan<Vertex> corners =
        [
            common with
            {
                At = to.LowerLeft,
                Uv = from.Lower,
            },
            common with
            {
                At = to.UpperLeft,
                Uv = new(from.Lower.X, from.Upper.Y),
            },
            common with
            {
                At = to.UpperRight,
                Uv = from.Upper,
                Tint = right,
            },
            common with
            {
                At = to.LowerRight,
                Uv = new(from.Upper.X, from.Lower.Y),
                Tint = right,
            },
        ];
        if (clip.Contains(bounds))
            vertices.AddFan(call, corners);
        else
        {
            AddCut(call, corners[0], corners[1], corners[2]);
            AddCut(call, corners[0], corners[2], corners[3]);
        }
    }

    /// <summary>Draws a shape at a place and in a colour of its own. Hundreds of shapes make one draw call.</summary>
    public void Draw(Mesh mesh, in Matrix3x2 place, Tint colour) => Draw(mesh.Corners, mesh.bounds, place, colour);

    /// <summary>Draws a shape that changes in every frame, so that no mesh is kept for it.</summary>
    /// <param name="triangles">The corners of the shape, three for each triangle.</param>
    public void Draw(ReadOnlySpan<MeshCorner> triangles, Rectangle area, in Matrix3x2 place, Tint colour)
    {
        Rectangle bounds = new Corners(area, place).Bounds;
        if (colour.Opacity == 0 || !IsSeen(bounds))
            return;
        bool inside = clip.Contains(bounds);
        for (ReadOnlySpan<MeshCorner> rest = triangles; !rest.IsEmpty; )
        {
            int count = Math.Min(rest.Length, MeshPortion);
            DrawCall call = CallFor(
                textures.White,
                false,
                inside ? count : count / 3 * Clipping.MostCorners,
                bounds,
                bounds.Width * bounds.Height / 2,
                true
            );
            if (inside)
                Place(rest[..count], place, colour, vertices.AddTriangles(call, count));
            else
                Cut(call, rest[..count], place, colour);
            rest = rest[count..];
        }
    }

    /// <summary>Hands all that was drawn to the driver.</summary>
    public void Flush()
    {
        if (calls.Count > 0)
            vertices.Send();
        for (int i = 0; i < calls.Count; i++)
        {
            DrawCall call = calls[i];
            call.Texture.Complete?.Invoke();
            Bind(0, call.Texture, call.Reading);
            if (fire is { } burning)
            {
                Bind(1, burning.Burning, burning.Burning.Reading);
                shaders.Use(burning, view, call.Texture.Pixel);
                gl.ActiveTexture(TextureUnit.Texture0);
            }
            else
                shaders.Use(view, call.Texture.Pixel, call.IsPlain);
            vertices.Draw(call);
        }
        drawCalls += calls.Count;
        calls.Clear();
        textures.FreeDropped();
    }

    private static uint TargetOf(Texture texture) =>
        texture.isTarget ? texture.Target : throw new ArgumentException("This texture was not made to be drawn into.");

    private bool IsSeen(Rectangle bounds)
    {
        if (!clip.Touches(bounds))
            return false;
        if (covered.Count == 0 || Aimed.Frame != screen.Frame)
            return true;
        Rectangle left = clip.Common(bounds);
        for (int i = 0; i < covered.Count; i++)
            if (covered[i].Contains(left))
                return false;
        return true;
    }

    private void BeginFrame()
    {
        ToScreen();
        if (drawCalls > 0)
            WarmUp();
        drawCalls = 0;
    }

    // A software renderer takes a while for each shader and each way of reading its textures. The first picture waits for none that it
    // doesn't need; each of the next ones gets another ready, before a battle would stumble over it.
    private void WarmUp()
    {
        if (shaders.isWarm)
            return;
        (Reading reading, bool isPlain) = shaders.TakeColdOne();
        DrawCall nothing = calls.For(reading == Reading.Mask ? textures.NoLetters : textures.White, reading, default, 0, isPlain);
        vertices.AddTriangles(nothing, 3).Clear();
        Flush();
    }

    private void Bind(int slot, Texture texture, Reading reading)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + slot);
        gl.BindSampler((uint)slot, reading == texture.Reading ? 0 : textures.Mixing);
        gl.BindTexture(TextureTarget.Texture2D, texture.Id);
    }

    private static void Place(ReadOnlySpan<MeshCorner> corners, in Matrix3x2 place, Tint colour, Span<Vertex> to)
    {
        for (int i = 0; i < corners.Length; i++)
            to[i] = new() { At = Vector2.Transform(corners[i].At, place), Tint = corners[i].Tint.Times(colour) };
    }

    private void Cut(DrawCall call, ReadOnlySpan<MeshCorner> corners, in Matrix3x2 place, Tint colour)
    {
        Span<Vertex> triangle = stackalloc Vertex[3];
        for (; !corners.IsEmpty; corners = corners[3..])
        {
            Place(corners[..3], place, colour, triangle);
            AddCut(call, triangle[0], triangle[1], triangle[2]);
        }
    }

    private void AddCut(DrawCall call, in Vertex a, in Vertex b, in Vertex c)
    {
        Span<Vertex> shape = stackalloc Vertex[Clipping.MostCorners];
        int count = Clipping.Cut(a, b, c, clip, shape);
        if (count > 2)
            vertices.AddFan(call, shape[..count]);
    }

    private DrawCall CallFor(Texture texture, bool isMixed, int moreCorners, Rectangle bounds, float area, bool isPlain)
    {
        ObjectDisposedException.ThrowIf(texture.isReleased, texture);
        if (texture.Home != textures)
            throw new InvalidOperationException("This texture was made for another screen.");
        if (!vertices.HasRoom(moreCorners))
            Flush();
        return calls.For(
            texture,
            isMixed ? Reading.Smooth : texture.Reading,
            Tiles.Of(clip.Common(bounds), new(-Aimed.Shift, Aimed.Size)),
            area,
            isPlain
        );
    }

    /// <summary>The target that is drawn into now. Keep it to come back to it after drawing into another one.</summary>
    internal Target Aimed { get; private set; }

    internal void Return(in Target to) => Aim(to.Frame, to.Size, to.Shift);

    private void Aim(uint target, Vector2 size, Vector2 shift)
    {
        Flush();
        if (target != Aimed.Frame)
            textures.FinishPicture();
        Aimed = new(target, size, shift);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, target);
        gl.Viewport(0, 0, (uint)size.X, (uint)size.Y);
        Vector2 scale = new Vector2(2) / size,
            corner = shift * scale - Vector2.One;
        view = new(scale, corner.X, corner.Y);
        clip = new(-shift, size);
    }

    private void SetBlend(Blend value)
    {
        blended = value;
        (BlendingFactor drawn, BlendingFactor there) = value switch
        {
            Blend.Multiply => (BlendingFactor.DstColor, BlendingFactor.OneMinusSrcAlpha),
            Blend.Erase => (BlendingFactor.Zero, BlendingFactor.OneMinusSrcAlpha),
            Blend.Replace => (BlendingFactor.One, BlendingFactor.Zero),
            _ => (BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha),
        };
        gl.BlendFunc(drawn, there);
    }

    internal readonly record struct Target(uint Frame, Vector2 Size, Vector2 Shift);
}
