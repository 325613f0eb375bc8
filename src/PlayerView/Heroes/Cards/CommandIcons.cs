/*
 * Two touchable views look up their image once, on creation, and hand it out as whatever component
 * type the caller asks for; the second also supplies a tooltip text.
 */
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Player.Pictures;

namespace Viruzurive.PlayerView.Heroes.Cards;

public sealed class ImageCommandIcon : TouchableView, ICommandIcon
{
    private Image? icon;

    /// <summary>
    /// Gives null until Created has run, and also when the image isn't a T.
    /// </summary>
    public T? GetRenderingComponent<T>()
        where T : class => icon as T;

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

    public T? GetRenderingComponent<T>()
        where T : class => icon as T;

    protected override void Created()
    {
        base.Created();
        icon = Find<Image>();
    }
}
