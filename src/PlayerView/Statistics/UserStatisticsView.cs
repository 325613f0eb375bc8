/*
 * Shows the city's name, its level and a list of statistics. FillWith writes the values into the
 * items, and StatisticsParamItem shortens large numbers. When the widget becomes inactive it
 * raises OnViewClosed, and whoever loaded the view is expected to answer with Unload, which
 * destroys its object.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Statistics;

namespace Viruzurive.PlayerView.Statistics;

public interface IUserStatisticsView
{
    event Action OnViewClosed;

    void FillWith(string cityName, int cityLevel, IUserStatistics statistics);
    void Open();
    void Unload();
}

public sealed class UserStatisticsView : Widget, IUserStatisticsView
{
    public event Action? OnViewClosed;

    public required StatisticsParamItem cityNameField { get; init; }
    public required StatisticsParamItem cityLevelField { get; init; }
    public required IReadOnlyList<(StatisticsRow Row, StatisticsParamItem Item)> rows { get; init; }

    public void FillWith(string cityName, int cityLevel, IUserStatistics statistics)
    {
        cityNameField.SetString(cityName);
        cityLevelField.SetInt(cityLevel);
        // A row computes its own number from the statistics, so a further statistic needs a
        // further pair in rows and no change here.
        foreach ((StatisticsRow row, StatisticsParamItem item) in rows)
            item.SetInt(row.Value(statistics));
    }

    public void Unload() => sceneObject.Destroy();

    protected override void OnBecameInactive()
    {
        // The base class goes first, because a listener of OnViewClosed may destroy this object
        // through Unload.
        base.OnBecameInactive();
        OnViewClosed?.Invoke();
    }
}

public sealed class StatisticsParamItem : ComponentUnderProfiler
{
    private const int Thousand = 1000,
        Million = 1_000_000;

    public required Label valueField { get; init; }

    /// <summary>Shows the value as text; an empty value leaves the current text as it is.</summary>
    public void SetString(string value)
    {
        if (value.Length > 0)
            valueField.text = value;
    }

    public void SetInt(int value) => valueField.text = Write(value);

    /// <summary>
    /// Integer division drops the rest, so numbers are cut and not rounded: 9999 stays 9999, 10000
    /// gives 10K, 999999 gives 999K and 1999999 gives 1M. Negative numbers fall into the first case
    /// and are written in full.
    /// </summary>
    public static string Write(int value) =>
        value switch
        {
            < 10 * Thousand => value.ToString(CultureInfo.InvariantCulture),
            < Million => string.Create(CultureInfo.InvariantCulture, $"{value / Thousand}K"),
            _ => string.Create(CultureInfo.InvariantCulture, $"{value / Million}M"),
        };
}
