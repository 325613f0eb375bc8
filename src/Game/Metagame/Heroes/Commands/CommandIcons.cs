using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Game.Metagame.Heroes.Commands;

/// <summary>A command's picture, which puts itself where it is wanted.</summary>
public interface ICommandResource
{
    void ConnectToIcon(ICommandIcon icon);
    Sprite? GetSprite();
}

public interface ICommandIcon
{
    /// <returns>Its image for whoever asks for an <see cref="Image"/>.</returns>
    T? GetRenderingComponent<T>() where T : class;
}

public sealed class SpriteCommandIconResource(Sprite? sprite) : ObjectUnderProfiler, ICommandResource
{
    public void ConnectToIcon(ICommandIcon icon)
    {
        if (icon.GetRenderingComponent<Image>() is { } image) (image.sprite, image.color) = (sprite, Vector4.One);
    }

    public Sprite? GetSprite() => sprite;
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
