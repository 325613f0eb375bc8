using Silk.NET.OpenGL;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Screens;

namespace Viruzurive.Engine.Drawing;

/// <summary>Makes textures and frees them once nobody needs them and nothing that was drawn still waits for them.</summary>
public sealed unsafe class Textures
{
    private readonly GL gl;
    private readonly int widest;
    private readonly HashSet<Texture> held = [];
    private readonly List<Texture> dropped = [];

    internal Textures(Screen screen)
    {
        gl = screen.Gl;
        widest = gl.GetInteger(GetPName.MaxTextureSize);
        Tint white = Tint.White;
        White = Keep(new(this, Make(&white, 1, 1, InternalFormat.Rgba8, PixelFormat.Rgba, smooth: false), 1, 1));
        Mixing = gl.GenSampler();
        gl.SamplerParameter(Mixing, SamplerParameterI.MinFilter, (int)GLEnum.Linear);
        gl.SamplerParameter(Mixing, SamplerParameterI.MagFilter, (int)GLEnum.Linear);
        gl.SamplerParameter(Mixing, SamplerParameterI.WrapS, (int)GLEnum.ClampToEdge);
        gl.SamplerParameter(Mixing, SamplerParameterI.WrapT, (int)GLEnum.ClampToEdge);
        screen.OnClosing += FreeAll;
    }

    /// <summary>How many the driver holds.</summary>
    public int count => held.Count;

    /// <summary>Takes a sheet's pixels straight from where they lie. The sheet may be disposed afterwards.</summary>
    /// <param name="smooth">For pictures that turn or grow. Others are sharper, and faster, without.</param>
    /// <param name="repeats">For patterns without an end, such as the fire of a <see cref="Flame"/>.</param>
    public Texture Create(PixelSheet sheet, bool smooth = false, bool repeats = false) =>
        Keep(new(this, Make((void*)sheet.Pixels, sheet.Width, sheet.Height, InternalFormat.Rgba8, PixelFormat.Rgba, smooth, repeats), sheet.Width, sheet.Height) { IsSharp = !smooth });

    /// <summary>To be drawn into, see <see cref="Batch.Into"/>. It is transparent at first.</summary>
    public Texture CreateTarget(int width, int height, bool smooth = false)
    {
        uint id = Make(null, width, height, InternalFormat.Rgba8, PixelFormat.Rgba, smooth);
        uint target = gl.GenFramebuffer();
        int before = gl.GetInteger(GetPName.DrawFramebufferBinding);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, target);
        gl.FramebufferTexture2D(FramebufferTarget.DrawFramebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, id, 0);
        GLEnum state = gl.CheckFramebufferStatus(FramebufferTarget.DrawFramebuffer);
        if (state != GLEnum.FramebufferComplete) throw new InvalidOperationException($"The driver can't draw into a texture of {width} x {height}: {state}.");
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, (uint)before);
        return Keep(new(this, id, width, height, target) { IsSharp = !smooth });
    }

    /// <summary>One pixel, for whatever has a colour and no picture.</summary>
    internal Texture White { get; }

    /// <summary>Reads a sharp texture smoothly.</summary>
    internal uint Mixing { get; }

    /// <summary>One byte a pixel, seen as white with that opacity. Letters live on these.</summary>
    internal Texture CreateMask(int width, int height)
    {
        uint id = Make(null, width, height, InternalFormat.R8, PixelFormat.Red, smooth: true);
        ReadOnlySpan<int> seen = [(int)GLEnum.One, (int)GLEnum.One, (int)GLEnum.One, (int)GLEnum.Red];
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureSwizzleRgba, seen);
        return Keep(new(this, id, width, height));
    }

    internal void FillMask(Texture mask, PixelArea area, nint pixels)
    {
        gl.BindTexture(TextureTarget.Texture2D, mask.Id);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        gl.TexSubImage2D(TextureTarget.Texture2D, 0, area.X, area.Y, (uint)area.Width, (uint)area.Height, PixelFormat.Red, PixelType.UnsignedByte, (void*)pixels);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 4);
    }

    internal void Drop(Texture texture) => dropped.Add(texture);

    /// <summary>Called when all that was drawn has gone to the driver.</summary>
    internal void FreeDropped()
    {
        if (dropped.Count == 0) return;
        foreach (Texture texture in dropped)
            if (held.Remove(texture)) Delete(texture);
        dropped.Clear();
    }

    private void FreeAll()
    {
        foreach (Texture texture in held) Delete(texture);
        held.Clear();
        gl.DeleteSampler(Mixing);
    }

    private void Delete(Texture texture)
    {
        if (texture.isTarget) gl.DeleteFramebuffer(texture.Target);
        gl.DeleteTexture(texture.Id);
    }

    private Texture Keep(Texture texture)
    {
        held.Add(texture);
        return texture;
    }

    private uint Make(void* pixels, int width, int height, InternalFormat kept, PixelFormat given, bool smooth, bool repeats = false)
    {
        if (width > widest || height > widest) throw new ArgumentException($"A texture of {width} x {height} is too large: this machine takes {widest}.");
        uint id = gl.GenTexture();
        int filter = (int)(smooth ? GLEnum.Linear : GLEnum.Nearest), wrap = (int)(repeats ? GLEnum.Repeat : GLEnum.ClampToEdge);
        gl.BindTexture(TextureTarget.Texture2D, id);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, filter);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, filter);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, 0);
        gl.TexImage2D(TextureTarget.Texture2D, 0, kept, (uint)width, (uint)height, 0, given, PixelType.UnsignedByte, pixels);
        return id;
    }
}
