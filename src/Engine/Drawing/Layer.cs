using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Engine.Drawing;

/// <summary>
/// A picture of the whole screen that is painted once and kept until something in it changes: the ground below everything,
/// or a cover above it whose holes were cut with <see cref="Blend.Erase"/>.
/// </summary>
public sealed class Layer(Batch batch) : IReleasable
{
    private Texture? picture;
    private Batch.Target before;

    public Texture texture => picture ?? throw new InvalidOperationException("This layer was never painted.");

    /// <summary>
    /// Whether the layer has to be painted before it is drawn: for the first time, or because the screen has another size.
    /// </summary>
    public bool needsPaint => picture is null || picture.width != batch.screenSize.X || picture.height != batch.screenSize.Y;

    /// <summary>Starts to paint the layer: all that is drawn until <see cref="End"/> goes to it.</summary>
    public void Begin(Tint ground)
    {
        (int width, int height) = ((int)batch.screenSize.X, (int)batch.screenSize.Y);
        if (picture is not null && (picture.width != width || picture.height != height))
            Release();
        picture ??= batch.textures.CreateTarget(width, height);
        before = batch.Aimed;
        batch.Into(picture);
        batch.Clear(ground);
    }

    /// <summary>Ends the painting of this layer: what is drawn next goes to the target from before <see cref="Begin"/>.</summary>
    public void End() => batch.Return(before);

    /// <summary>Ends the painting and returns the pixels, for code that goes on painting them by hand.</summary>
    public PixelSheet EndAndRead()
    {
        End();
        return batch.textures.Read(texture);
    }

    /// <summary>Draws the layer over what is on the screen so far.</summary>
    public void Draw(in Look look) =>
        batch.Draw(texture, new(0, 0, texture.width, texture.height), new Rectangle(0, 0, texture.width, texture.height), look);

    public void Release()
    {
        picture?.Release();
        picture = null;
    }
}
