/*
 * Shows currencies as icons with amounts. CurrenciesPanel makes an item from its template when an
 * id is first added, and finds it by that id afterwards. A primary click goes from the item's
 * OnClicked to the panel, which passes on the currency's id.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.PlayerView.Money;

/// <summary>A currency and an amount of it.</summary>
public sealed class CurrencyItem : ComponentUnderProfiler, IPointerClickHandler
{
    public event Action<CurrencyItem>? OnClicked;

    public required Image icon { get; init; }
    public required Label amount { get; init; }

    /// <summary>Shows the picture in the icon's place, in its own proportions.</summary>
    public void SetIcon(Sprite? sprite)
    {
        icon.sprite = sprite;
        if (sprite is null)
            return;
        // The smaller ratio makes the picture fit both ways: in a place of 40 by 40, a sprite of
        // 80 by 20 gets the factor 0.5 and becomes 40 by 10.
        Vector2 place = icon.rectangle.size;
        icon.rectangle.size = sprite.size * Math.Min(place.X / sprite.size.X, place.Y / sprite.size.Y);
    }

    public void SetAmount(int value) => amount.text = value.ToString(CultureInfo.InvariantCulture);

    public void SetAmountColor(Vector4 color) => amount.color = color;

    public void PointerClicked(PointerEventData data)
    {
        if (data.isPrimary)
            OnClicked?.Invoke(this);
    }
}

/// <summary>A row of currencies, each once. Their objects are named by their ids.</summary>
public sealed class CurrenciesPanel : ComponentUnderProfiler
{
    private readonly Dictionary<string, CurrencyItem> items = new(StringComparer.Ordinal);

    public event Action<string>? OnCurrencyItemClicked;

    public required Func<Transform, CurrencyItem> itemTemplate { get; init; }

    public void AddCurrency(string id, Sprite? sprite, int amount)
    {
        if (!items.TryGetValue(id, out CurrencyItem? item))
        {
            items[id] = item = itemTemplate(transform);
            item.sceneObject.name = id;
            // The id is read from the object's name at the time of the click, so the name set
            // above must not be changed. Subscribing only when the item is made keeps a repeated
            // AddCurrency from reporting each click twice.
            item.OnClicked += clicked => OnCurrencyItemClicked?.Invoke(clicked.sceneObject.name);
        }
        item.SetIcon(sprite);
        item.SetAmount(amount);
    }

    public void SetCurrencyAmount(string id, int amount)
    {
        // An id that was never added is ignored, since only AddCurrency makes items.
        if (items.TryGetValue(id, out CurrencyItem? item))
            item.SetAmount(amount);
    }
}
