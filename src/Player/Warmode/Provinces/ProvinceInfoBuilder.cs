/*
 * Turns a province into the few values that describe it to the player. BuildFor takes the current
 * limits, has Describe work out the first two currencies and wraps them in a ProvinceInfo.
 * Describe asks for the accelerated seconds per unit and expresses them in the largest time unit
 * that fits. The result is a snapshot, so a later change of speed or capacity needs another call.
 */
using Viruzurive.Core.Device;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Warmode.Provinces;

/// <summary>A province in a few words, for its panel and for whoever wants to attack it.</summary>
public interface IProvinceInfo
{
    string nameId { get; }
    bool lastChapterProvince { get; }
    IProvinceIncomeData? firstIncome { get; }
    IProvinceIncomeData? secondSecond { get; }
}

public interface IProvinceIncomeData
{
    string currencyNameId { get; }
    Sprite? currencyIcon { get; }

    /// <summary>The currency's description, which is already translated.</summary>
    string currencyDescriptionId { get; }

    /// <summary>The key of the text "a unit in ... minutes". The number comes from <see cref="timePerUnit"/>.</summary>
    string term { get; }
    int timePerUnit { get; }
    int limit { get; }
}

public interface IProvinceInfoBuilder
{
    IProvinceInfo BuildFor(IProvince province);
}

public sealed class ProvinceInfoBuilder(ICurrencyRepository currencyRepository, IInterpreter interpreter)
    : ObjectUnderProfiler,
        IProvinceInfoBuilder
{
    /// <summary>
    /// Sorted from longest to shortest, because Describe takes the first entry that fits. The entry
    /// of 1 second has to stay: without it a time under a minute would find nothing, and the
    /// division would be by 0.
    /// </summary>
    private static readonly (int Seconds, string Term)[] Units =
    [
        (86400, "default/ID_INCOME_AT_DAYS"),
        (3600, "default/ID_INCOME_AT_HOURS"),
        (60, "default/ID_INCOME_AT_MINUTES"),
        (1, "default/ID_INCOME_AT_SECONDS"),
    ];

    public IProvinceInfo BuildFor(IProvince province)
    {
        IIncome limits = province.GetCurrenciesLimits();
        IProvinceIncomeData[] incomes =
        [
            .. limits.currenciesMix.Take(2).Select(currency => Describe(province, currency, limits.GetCurrencyAmount(currency))),
        ];
        // With fewer than two currencies the missing incomes are null; a third currency is left
        // out.
        return new ProvinceInfo(province.name, province.chapterExit, incomes.ElementAtOrDefault(0), incomes.ElementAtOrDefault(1));
    }

    private ProvinceIncomeData Describe(IProvince province, string currency, int limit)
    {
        // Only whole units are shown: 7200 seconds give 2 with the key for hours, and 5400 give 1
        // with the same key, as the division drops the rest.
        int seconds = province.GetSecondsPerUnitIncome(currency);
        (int unit, string term) = Array.Find(Units, unit => seconds >= unit.Seconds);
        return new(
            currencyRepository.GetCurrencyLocalizationNameId(currency),
            currencyRepository.GetCurrencySprite(currency, IconPurpose.ProivnceInfoIncome),
            interpreter.Translate(currencyRepository.GetCurrencyDescription(currency)),
            term,
            seconds / unit,
            limit
        );
    }

    private sealed record ProvinceInfo(
        string nameId,
        bool lastChapterProvince,
        IProvinceIncomeData? firstIncome,
        IProvinceIncomeData? secondSecond
    ) : IProvinceInfo;

    private sealed record ProvinceIncomeData(
        string currencyNameId,
        Sprite? currencyIcon,
        string currencyDescriptionId,
        string term,
        int timePerUnit,
        int limit
    ) : IProvinceIncomeData;
}
