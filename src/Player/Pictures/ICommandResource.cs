using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Player.Pictures;

/// <summary>A command's picture, which puts itself where it is wanted.</summary>
public interface ICommandResource
{
    void ConnectToIcon(ICommandIcon icon);

    /// <summary>The sprite itself. The caller has to give it back when it is no longer shown.</summary>
    Sprite? GetSprite();
}

public interface ICommandIcon
{
    /// <returns>The component that shows the picture, such as its <see cref="Image"/>.</returns>
    T? GetRenderingComponent<T>()
        where T : class;
}

/// <summary>A picture that is in memory only while somebody sees it.</summary>
public sealed class SpriteCommandIconResource(string? path) : ObjectUnderProfiler, ICommandResource
{
    public void ConnectToIcon(ICommandIcon icon)
    {
        if (icon.GetRenderingComponent<Image>() is not { } image)
            return;
        image.Lend(path);
        image.color = Vector4.One;
    }

    public Sprite? GetSprite() => path is null ? null : World.current.resources.LoadPicture(path);
}
