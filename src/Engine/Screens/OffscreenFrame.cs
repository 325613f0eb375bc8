using Silk.NET.OpenGL;

namespace Viruzurive.Engine.Screens;

/// <summary>
/// A picture in memory that is drawn on instead of a window. Its size can change, which SDL's own offscreen surface can't.
/// </summary>
internal sealed class OffscreenFrame : IDisposable
{
    private readonly GL gl;
    private readonly uint pixels;

    public OffscreenFrame(GL gl, int width, int height)
    {
        this.gl = gl;
        Id = gl.GenFramebuffer();
        pixels = gl.GenRenderbuffer();
        Resize(width, height);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Id);
        gl.FramebufferRenderbuffer(
            FramebufferTarget.Framebuffer,
            FramebufferAttachment.ColorAttachment0,
            RenderbufferTarget.Renderbuffer,
            pixels
        );
    }

    public uint Id { get; }
    public int Width { get; private set; }
    public int Height { get; private set; }

    public void Resize(int width, int height)
    {
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, pixels);
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.Rgb8, (uint)width, (uint)height);
        (Width, Height) = (width, height);
    }

    public void Dispose()
    {
        gl.DeleteFramebuffer(Id);
        gl.DeleteRenderbuffer(pixels);
    }
}
