using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Pictures;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Chests;

/// <summary>One chest of the market. Its object bears the chest's id as its name.</summary>
public sealed class PremiumChestPanel : ComponentUnderProfiler, ILootboxPortrait
{
    /// <summary>The tag by which lessons find the button of the free chest.</summary>
    public const string FreeChestTag = "FreeChestOpen";

    public event Action<string>? OnActivateButtonClicked;
    public event Action<string>? OnInfoButtonClicked;

    public required LocalizedText chestName { get; init; }
    public required Image chestImage { get; init; }
    public required Label price { get; init; }
    public required Image priceIcon { get; init; }
    public required TextTimerView unlockTimer { get; init; }

    /// <summary>The place of the timer and its caption.</summary>
    public required SceneObject timerPlace { get; init; }
    public required SceneObject popularLabel { get; init; }
    public required SceneObject bestLabel { get; init; }
    public required ReducedPrice reduced { get; init; }
    public required Button openButton { get; init; }
    public required Button buyButton { get; init; }
    public required LocalizedText openButtonActionLabel { get; init; }

    public void FillWith(IPremiumChestInfo info)
    {
        sceneObject.name = info.id;
        if (info.type == PremiumChestType.Free)
            openButton.sceneObject.tag = FreeChestTag;
        chestName.key = info.nameId;
        info.avatar.ConnectToPortrait(this);
        if (info.priceCurrency.Length > 0)
        {
            priceIcon.sprite = info.priceIcon;
            price.ShowPrice(info.priceCurrency, info.price);
            ShowState(hasPrice: true, waits: false);
        }
        else
            SetUnlockTime(Math.Max(0, info.timeToUnlock)); // one that isn't shown yet has neither
        reduced.Show(info.oldPrice);
        popularLabel.active = info.label == ProductLabel.Popular;
        bestLabel.active = info.label == ProductLabel.Best;
        if (!string.IsNullOrEmpty(info.actionNameId))
            openButtonActionLabel.key = info.actionNameId;
    }

    /// <param name="seconds">The seconds until the chest can be opened; 0 when it can be opened now.</param>
    public void SetUnlockTime(int seconds)
    {
        unlockTimer.time = seconds;
        ShowState(hasPrice: false, waits: seconds > 0);
    }

    public void ActionButtonClicked() => OnActivateButtonClicked?.Invoke(sceneObject.name);

    public void InfoButtonClicked() => OnInfoButtonClicked?.Invoke(sceneObject.name);

    public T? GetRenderingComponent<T>()
        where T : class => chestImage as T;

    private void ShowState(bool hasPrice, bool waits)
    {
        price.sceneObject.active = priceIcon.sceneObject.active = hasPrice;
        timerPlace.active = waits;
        buyButton.sceneObject.active = hasPrice || waits;
        openButton.sceneObject.active = !hasPrice && !waits;
    }
}
