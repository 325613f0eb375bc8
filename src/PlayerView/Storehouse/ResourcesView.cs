/*
 * Shows how much of each currency is stored, on one page for the global storage and one for the
 * provinces. The view's two FillWith overloads are independent: each walks its info by index,
 * makes rows through a template function when it runs short, and refills those it has. Both kinds
 * of row leave the common numbers, colours and bar to StoredAmount and then set what is their own.
 * The tab buttons only switch pages, so the data must come through FillWith.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Pictures;
using Viruzurive.PlayerView.Money;

namespace Viruzurive.PlayerView.Storehouse;

public interface IResourcesView
{
    /// <summary>
    /// ResourcesView declares neither this event nor Open, so both reach it through its Widget
    /// base.
    /// </summary>
    event Action<IWidget>? OnClosed;

    void FillWith(IGlobalStorageInfo info);
    void FillWith(IProvincesStorageInfo info);
    void Open();
}

public interface IResourcesViewLoader
{
    /// <summary>
    /// The callback's argument can be null, so a caller must check it before filling or opening the
    /// view.
    /// </summary>
    void LoadView(Action<IResourcesView?> loadedCallback);
}

/// <summary>The window with the player's materials. One page shows the stores, the other what still lies in the provinces.</summary>
public sealed class ResourcesView : Widget, IResourcesView
{
    /// <summary>
    /// A row's position here is the currency's index in the info, so new rows may only be appended.
    /// </summary>
    private readonly List<GlobalStorageCurrencyItem> globalStorageItems = [];
    private readonly List<ProvincesStorageCurrencyItem> provincesStorageItems = [];

    public required SceneObject storageTab { get; init; }
    public required SceneObject provincesTab { get; init; }
    public required Transform globalStorageContainer { get; init; }
    public required Transform provincesStorageContainer { get; init; }
    public required Func<Transform, GlobalStorageCurrencyItem> globalItemTemplate { get; init; }
    public required Func<Transform, ProvincesStorageCurrencyItem> provinceItemTemplate { get; init; }
    public required Label noProvincesLabel { get; init; }
    public required Label advice { get; init; }

    /// <summary>The tabs of the two pages. They are hidden where there is no map, and so only one page.</summary>
    public required SceneObject tabs { get; init; }

    public void FillWith(IGlobalStorageInfo info)
    {
        for (int i = 0; i < info.currenciesTotal; i++)
        {
            // A row is made when the index reaches the end of the list: with 2 rows and 3
            // currencies, only index 2 calls the template.
            if (i == globalStorageItems.Count)
                globalStorageItems.Add(globalItemTemplate(globalStorageContainer));
            globalStorageItems[i].FillWith(info.GetCurrencyInfoAt(i));
        }
        advice.text = info.advice;
        advice.sceneObject.active = info.advice.Length > 0;
    }

    public void FillWith(IProvincesStorageInfo info)
    {
        int seen = 0;
        for (int i = 0; i < info.provincesTotal; i++)
        {
            if (i == provincesStorageItems.Count)
                provincesStorageItems.Add(provinceItemTemplate(provincesStorageContainer));
            IProvinceCurrencyInfo line = info.GetProvinceCurrencyInfoAt(i);
            // Hidden provinces are filled too, which keeps row i matched to province i.
            provincesStorageItems[i].FillWith(line);
            if (line.visible)
                seen++;
        }
        noProvincesLabel.sceneObject.active = seen == 0;
        // The tabs follow the number of provinces, not the visible ones: 3 provinces that are all
        // hidden keep the tabs and show the label, while 0 provinces hide the tabs.
        tabs.active = info.provincesTotal > 0;
    }

    public void OnStorageButtonClicked() => Show(storage: true);

    public void OnProvincesButtonClicked() => Show(storage: false);

    /// <summary>
    /// One flag gives the pages opposite values, so exactly one is active after a click.
    /// </summary>
    private void Show(bool storage) => (storageTab.active, provincesTab.active) = (storage, !storage);
}

/// <summary>The picture of a currency. Holding it explains what the currency is.</summary>
public sealed class ResourcesIcon : ElementWithTooltip
{
    private string tooltip = "";

    public required Image icon { get; init; }
    protected override string tooltipText => tooltip;

    public void Setup(Sprite? resIcon, string resTooltip)
    {
        icon.sprite = resIcon;
        icon.SetNativeSize();
        tooltip = resTooltip;
    }
}

/// <summary>The part that both kinds of lines share: how much there is, how much fits, and how fast it comes in.</summary>
public sealed class StoredAmount : ComponentUnderProfiler
{
    public required ResourcesIcon currencyIcon { get; init; }
    public required Label amount { get; init; }
    public required Label limit { get; init; }
    public required Label amountSlash { get; init; }
    public required LocalizedText incomeTimeLabel { get; init; }

    /// <summary>The bar that shows how full the store is.</summary>
    public required Bar bar { get; init; }
    public Vector4 fullStorageColor { get; init; } = new(1, 0, 0, 1);
    public Vector4 notFullStorageColor { get; init; } = new(0, 0, 1, 1);

    public void FillWith(ICurrencyInfo info)
    {
        currencyIcon.Setup(info.currencyIcon, info.currencyDescription);
        amount.text = info.currencyAmount.ToString(CultureInfo.InvariantCulture);
        limit.text = info.currencyLimit.ToString(CultureInfo.InvariantCulture);
        // A limit of 0 counts as full, even when the amount is 0.
        bool isFull = info.currencyAmount >= info.currencyLimit;
        amount.color = limit.color = amountSlash.color = isFull ? fullStorageColor : notFullStorageColor;
        bar.filling.sprite = world.Picture(isFull ? "bar/warning" : "bar/accept");
        // The divisor is at least 1, so a limit of 0 can't divide by zero, and the cast keeps the
        // fraction. 30 of 120 gives 0.25; 150 of 120 gives 1.25, which is cut to 1.
        bar.share = Math.Clamp(info.currencyAmount / (float)Math.Max(1, info.currencyLimit), 0, 1);
        incomeTimeLabel.ShowIncome(info.termTimePerUnit, info.timePerUnit);
    }
}

public sealed class GlobalStorageCurrencyItem : ComponentUnderProfiler
{
    public required StoredAmount stored { get; init; }
    public required Label noIncomeLabel { get; init; }
    public required Label incomeSpeedLabel { get; init; }

    public void FillWith(ICurrencyInfo info)
    {
        stored.FillWith(info);
        // StoredAmount has already written the income text, so only the choice of label is left. A
        // time of 30 shows the speed, 0 shows that there is no income.
        incomeSpeedLabel.sceneObject.active = info.timePerUnit > 0;
        noIncomeLabel.sceneObject.active = info.timePerUnit < 1;
    }
}

public sealed class ProvincesStorageCurrencyItem : ComponentUnderProfiler
{
    public required StoredAmount stored { get; init; }
    public required LocalizedText provinceName { get; init; }

    public void FillWith(IProvinceCurrencyInfo info)
    {
        provinceName.key = info.provinceName;
        stored.FillWith(info);
        sceneObject.active = info.visible;
    }
}
