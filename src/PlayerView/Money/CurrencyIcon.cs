using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.PlayerView.Money;

/// <summary>Turns the image on its object into a currency's icon, which explains the currency while it is held.</summary>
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

/// <summary>An icon with pictures of its own for some currencies.</summary>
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
