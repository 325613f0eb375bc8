using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.PlayerView.Money;

/// <summary>Makes a currency of the image on its object, which explains itself while it is held.</summary>
public sealed class CurrencyIcon : ElementWithTooltip
{
    private string tooltip = "";
    private Image icon = null!;

    protected override string tooltipText => tooltip;

    public void Fill(Sprite? sprite, string tooltip)
    {
        icon.sprite = sprite;
        this.tooltip = tooltip;
    }

    protected override void Created()
    {
        base.Created();
        icon = Get<Image>();
    }
}

/// <summary>Has a picture of its own for some currencies.</summary>
public sealed class CurrencyIconView : ComponentUnderProfiler
{
    private Image image = null!;

    public required IconSettings[] icons { get; init; }

    public void ShowIconFor(string currencyId)
    {
        image.sprite = Array.Find(icons, icon => icon.currencyId == currencyId)?.iconSprite;
        image.SetNativeSize();
    }

    protected override void Created() => image = Get<Image>();

    public sealed record IconSettings(string currencyId, Sprite? iconSprite);
}
