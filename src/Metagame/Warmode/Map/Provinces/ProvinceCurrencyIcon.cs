/*
 * Holds one sprite renderer and a table of currencies, and turns a currency's id into its icon for
 * the map or for the flight. The shown id is not stored, but worked out from the sprite.
 */
using Viruzurive.Core.Effects;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Metagame.Warmode.Map.Provinces;

/// <param name="sprite">The currency's icon on the map.</param>
/// <param name="animationSprite">The icon that flies to the counter when the currency is collected.</param>
public sealed record CurrencyIcon(string currencyId, Sprite? sprite, Sprite? animationSprite);

public sealed class ProvinceCurrencyIcon : ComponentUnderProfiler
{
    public required CurrencyIcon[] currenciesIcons { get; init; }
    public required SpriteRenderer iconImage { get; init; }
    public required GrayscaleEffect grayScale { get; init; }

    public void ShowIconFor(string currencyId) => iconImage.sprite = Find(currencyId)?.sprite;

    public Sprite? GetSpriteForAnimation(string currencyId) => Find(currencyId)?.animationSprite;

    /// <summary>
    /// Searches the table backwards, from sprite to id, so two currencies with one sprite would
    /// both give the first one's id; no match gives "".
    /// </summary>
    public string GetShownCurrencyId() => Array.Find(currenciesIcons, icon => icon.sprite == iconImage.sprite)?.currencyId ?? "";

    public void SetActive(bool active) => grayScale.SetAmount(active ? 0 : 1);

    private CurrencyIcon? Find(string currencyId) => Array.Find(currenciesIcons, icon => icon.currencyId == currencyId);
}
