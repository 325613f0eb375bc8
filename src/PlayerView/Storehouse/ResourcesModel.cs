/*
 * Supplies the resources window with two lists: the currencies in the city's stores and the
 * resources waiting in the provinces. ResourcesModel builds both once, from the provinces
 * available at that moment, and keeps them for its whole life. The entries hold on to their
 * provinces and services and read amounts, limits, times and ownership on access. So the lists
 * keep their length and order while the numbers in them change.
 */
using Viruzurive.Core.Device;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Money;
using Viruzurive.Player.Storehouse;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Money;

namespace Viruzurive.PlayerView.Storehouse;

public interface IResourcesModel
{
    IGlobalStorageInfo globalStorageState { get; }
    IProvincesStorageInfo provincesStorageState { get; }
}

/// <summary>The currencies in the city's stores.</summary>
public interface IGlobalStorageInfo
{
    /// <summary>
    /// Valid indexes for GetCurrencyInfoAt run from 0 to one less than this.
    /// </summary>
    int currenciesTotal { get; }
    ICurrencyInfo GetCurrencyInfoAt(int index);

    /// <summary>What gives more room.</summary>
    string advice { get; }
}

/// <summary>The resources that wait in the provinces, with a line for each one that a province yields.</summary>
public interface IProvincesStorageInfo
{
    /// <summary>
    /// Counts the lines that are not visible as well, so a reader must go through all of them and
    /// check visible on each.
    /// </summary>
    int provincesTotal { get; }
    IProvinceCurrencyInfo GetProvinceCurrencyInfoAt(int index);
}

public interface ICurrencyInfo
{
    Sprite? currencyIcon { get; }
    string currencyDescription { get; }
    int currencyAmount { get; }
    int currencyLimit { get; }

    /// <summary>The sentence that tells how long one more unit takes, and the number in it.</summary>
    string termTimePerUnit { get; }
    /// <summary>
    /// Goes together with termTimePerUnit: both are derived from the same number of seconds, so
    /// they should be read and shown as a pair.
    /// </summary>
    int timePerUnit { get; }
}

public interface IProvinceCurrencyInfo : ICurrencyInfo
{
    string provinceName { get; }
    /// <summary>
    /// Tells whether the line is to be shown at present; a hidden line keeps its index.
    /// </summary>
    bool visible { get; }
}

public sealed class ResourcesModel(
    IProvincesProvider provincesProvider,
    ICurrencyRepository currencyRepository,
    IInterpreter interpreter,
    IResourcesStorageCapacityProvider capacityProvider,
    RoomAdvice roomAdvice
) : ObjectUnderProfiler, IResourcesModel
{
    public IGlobalStorageInfo globalStorageState { get; } =
        new GlobalStorageInfo(provincesProvider, currencyRepository, interpreter, capacityProvider, roomAdvice);
    public IProvincesStorageInfo provincesStorageState { get; } =
        new ProvincesStorageInfo(provincesProvider, currencyRepository, interpreter);

    /// <summary>
    /// Lazy: the provinces are looked up when the result is enumerated, so callers copy it into an
    /// array. Each id that the provider lists must lead to a province, as null is not checked for.
    /// </summary>
    private static IEnumerable<IProvince> AllProvinces(IProvincesProvider provider) =>
        provider.availableProvincesIds.Select(id => provider.GetProvinceBy(id)!);

    public sealed class GlobalStorageInfo : ObjectUnderProfiler, IGlobalStorageInfo
    {
        /// <summary>
        /// Sets both the order and the number of entries: silver first, then the materials.
        /// currencyInfo is built from it, so the indexes of the two match.
        /// </summary>
        private static readonly string[] currencies = [CurrencyIds.Silver, .. CurrencyIds.Materials];

        private readonly CurrencyInfo[] currencyInfo;
        private readonly RoomAdvice roomAdvice;

        public GlobalStorageInfo(
            IProvincesProvider provincesProvider,
            ICurrencyRepository currencyRepository,
            IInterpreter interpreter,
            IResourcesStorageCapacityProvider capacityProvider,
            RoomAdvice roomAdvice
        )
        {
            this.roomAdvice = roomAdvice;
            // An entry gets the provinces that can hold its currency, meaning those with a limit
            // above 0. This is decided once, here, whereas ownership is left to secondsPerUnit. A
            // province won later thus counts without a rebuild, but one whose limit rises from 0
            // later does not.
            currencyInfo =
            [
                .. currencies.Select(id => new CurrencyInfo(
                    [.. AllProvinces(provincesProvider).Where(province => province.GetCurrenciesLimits().GetCurrencyAmount(id) > 0)],
                    id,
                    currencyRepository,
                    capacityProvider,
                    interpreter
                )),
            ];
        }

        public int currenciesTotal => currencies.Length;
        public string advice => roomAdvice.For(CurrencyIds.Silver); // one house stores all of them

        public ICurrencyInfo GetCurrencyInfoAt(int index) => currencyInfo[index];

        public sealed class CurrencyInfo(
            IReadOnlyList<IProvince> provinces,
            string currencyId,
            ICurrencyRepository currencyRepository,
            IResourcesStorageCapacityProvider capacityProvider,
            IInterpreter interpreter
        ) : ObjectUnderProfiler, ICurrencyInfo
        {
            public Sprite? currencyIcon => currencyRepository.GetCurrencySprite(currencyId, IconPurpose.InProvinceIcon);
            /// <summary>
            /// Translated on each read, unlike the description of a province line, which is
            /// translated once when the list is built.
            /// </summary>
            public string currencyDescription => interpreter.Translate(currencyRepository.GetCurrencyDescription(currencyId));
            public int currencyAmount => currencyRepository.GetCurrencyAmount(currencyId);
            public int currencyLimit => capacityProvider.GetGlobalResourceLimit(currencyId);
            public string termTimePerUnit => IncomeTime.TermOf(secondsPerUnit);
            public int timePerUnit => IncomeTime.NumberOf(secondsPerUnit);

            /// <summary>
            /// Estimates how long the player's provinces together take for one unit: the slowest
            /// time divided by the number of owned provinces. With times of 60, 90 and 120 seconds
            /// this gives 120 / 3 = 40. If all are equally fast the result is their joint time,
            /// apart from the fraction that integer division drops.
            /// </summary>
            private int secondsPerUnit
            {
                get
                {
                    int owned = 0,
                        slowest = 0;
                    foreach (IProvince province in provinces)
                    {
                        // Provinces of others stay in the list but add neither to the count nor to
                        // the slowest time.
                        if (!province.belongToUser)
                            continue;
                        owned++;
                        slowest = Math.Max(slowest, province.GetSecondsPerUnitIncome(currencyId));
                    }
                    // Without an owned province there is nothing to divide by, and 0 stands for no
                    // income.
                    return owned == 0 ? 0 : slowest / owned;
                }
            }
        }
    }

    public sealed class ProvincesStorageInfo(
        IProvincesProvider provincesProvider,
        ICurrencyRepository currencyRepository,
        IInterpreter interpreter
    ) : ObjectUnderProfiler, IProvincesStorageInfo
    {
        /// <summary>
        /// One line for each pair of province and currency, grouped by province: two provinces
        /// yielding two and one currencies make three lines. Provinces that the player does not own
        /// are included, so that a line can appear when its province is won, without building the
        /// list again. The currencies are those of the income at construction; one added to a
        /// province's income later gets no line.
        /// </summary>
        private readonly ProvinceCurrencyInfo[] provincesInfo =
        [
            .. from province in AllProvinces(provincesProvider)
            from id in province.GetIncome().currenciesMix.ToArray()
            select new ProvinceCurrencyInfo(
                province,
                id,
                interpreter.Translate(currencyRepository.GetCurrencyDescription(id)),
                currencyRepository.GetCurrencySprite(id, IconPurpose.ProductTypeIcon)
            ),
        ];

        public int provincesTotal => provincesInfo.Length;

        public IProvinceCurrencyInfo GetProvinceCurrencyInfoAt(int index) => provincesInfo[index];

        /// <summary>
        /// Holds the description and icon as they were when the list was built, and asks the
        /// province for everything else on each read.
        /// </summary>
        public sealed class ProvinceCurrencyInfo(IProvince province, string currencyId, string description, Sprite? icon)
            : ObjectUnderProfiler,
                IProvinceCurrencyInfo
        {
            public string provinceName => province.name;
            /// <summary>
            /// Follows ownership, so a line shows or hides as the province changes hands.
            /// </summary>
            public bool visible => province.belongToUser;
            public Sprite? currencyIcon => icon;
            public string currencyDescription => description;
            /// <summary>
            /// The amount comes from the province's income and the limit from its currency limits,
            /// so the two are separate lookups by the same currency id.
            /// </summary>
            public int currencyAmount => province.GetIncome().GetCurrencyAmount(currencyId);
            public int currencyLimit => province.GetCurrenciesLimits().GetCurrencyAmount(currencyId);
            /// <summary>
            /// Uses this province's own time, whereas the city's entry joins the times of all owned
            /// provinces.
            /// </summary>
            public string termTimePerUnit => IncomeTime.TermOf(province.GetSecondsPerUnitIncome(currencyId));
            public int timePerUnit => IncomeTime.NumberOf(province.GetSecondsPerUnitIncome(currencyId));
        }
    }
}
