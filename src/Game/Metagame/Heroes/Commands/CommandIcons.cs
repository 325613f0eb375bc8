using Viruzurive.Core.Pictures;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Game.Metagame.Heroes.Commands;

/// <summary>A command's picture, which puts itself where it is wanted.</summary>
public interface ICommandResource
{
    void ConnectToIcon(ICommandIcon icon);

    /// <summary>For whoever gives it back when he is done with it.</summary>
    Sprite? GetSprite();
}

public interface ICommandIcon
{
    /// <returns>Its image for whoever asks for an <see cref="Image"/>.</returns>
    T? GetRenderingComponent<T>() where T : class;
}

/// <summary>A picture that is in memory only while somebody sees it.</summary>
public sealed class SpriteCommandIconResource(string? path) : ObjectUnderProfiler, ICommandResource
{
    public void ConnectToIcon(ICommandIcon icon)
    {
        if (icon.GetRenderingComponent<Image>() is not { } image) return;
        image.Lend(path);
        image.color = Vector4.One;
    }

    public Sprite? GetSprite() => path is null ? null : World.current.resources.LoadPicture(path);
}

public sealed class ImageCommandIcon : TouchableView, ICommandIcon
{
    private Image? icon;

    public T? GetRenderingComponent<T>() where T : class => icon as T;

    protected override void Created()
    {
        base.Created();
        icon = Find<Image>();
    }
}

public sealed class ImageCommandIconWithTooltip : ElementWithTooltip, ICommandIcon
{
    private Image? icon;
    private string tooltip = "";

    protected override string tooltipText => tooltip;

    public void SetTooltip(string text) => tooltip = text;
    public T? GetRenderingComponent<T>() where T : class => icon as T;

    protected override void Created()
    {
        base.Created();
        icon = Find<Image>();
    }
}
