/*
 * Sends a few numbers about the player to the analytics tracker as named attributes.
 * AnalyticsProfileLoadingOperation builds one property for each number and adds it to a
 * UserAnalyticsProfile. Each property listens to its own game source and raises OnValueChanged
 * when that source reports a change. The profile answers by calling the property's Sync with its
 * tracker, and Sync reads the number afresh. As this path only covers changes, the loading
 * operation also sends all the numbers once, guarded by a stored flag.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Warmode;

namespace Viruzurive.PlayerView.Analytics;

public delegate void AnalyticsProfilePropertyChangedDelegate(IAnalyticsProfileProperty property);

/// <summary>Something about the player that changes while he plays.</summary>
public interface IAnalyticsProfileProperty
{
    event AnalyticsProfilePropertyChangedDelegate? OnValueChanged;

    void Sync(IAnalyticsTracker tracker);
}

/// <summary>Keeps up to date what is known of a player: what he has, what he spent, how far he has come.</summary>
public sealed class UserAnalyticsProfile(IAnalyticsTracker analyticsTracker) : ObjectUnderProfiler, IReleasable
{
    private readonly List<IAnalyticsProfileProperty> properties = [];

    /// <summary>
    /// Adding a property sends nothing by itself. Its number goes out at its next change or in
    /// DoRemoteInitialization, so a property added after that call waits for a change.
    /// </summary>
    public void AddProperty(IAnalyticsProfileProperty property)
    {
        property.OnValueChanged += PropertyValueChanged;
        properties.Add(property);
    }

    /// <summary>
    /// Goes through the same handler as a real change, so the tracker also learns of numbers that
    /// may not change for a long time.
    /// </summary>
    public void DoRemoteInitialization()
    {
        foreach (IAnalyticsProfileProperty property in properties)
            PropertyValueChanged(property);
    }

    public void Release()
    {
        foreach (IReleasable property in properties.OfType<IReleasable>())
            property.Release();
    }

    private void PropertyValueChanged(IAnalyticsProfileProperty property) => property.Sync(analyticsTracker);
}

/// <summary>
/// The number is given as a function and not as a value, because it is read on each Sync. The
/// tracker thus gets the amount at the time of sending, not the one at construction.
/// </summary>
public abstract class AnalyticsProfileProperty(string name, Func<int> value) : ListeningObject, IAnalyticsProfileProperty
{
    public event AnalyticsProfilePropertyChangedDelegate? OnValueChanged;

    public void Sync(IAnalyticsTracker tracker) => tracker.SetCustomAttribute(name, value());

    protected void TellChange() => OnValueChanged?.Invoke(this);
}

public sealed class CurrencyTotalAnalyticsProfileProperty : AnalyticsProfileProperty
{
    public CurrencyTotalAnalyticsProfileProperty(IPurse purse, string name, string currencyId)
        : base(name, () => purse.GetCurrencyAmount(currencyId))
    {
        // Both lambdas name the same local function, so the delegate that is removed equals the
        // one that was added. Two separately written lambdas would not match, and the property
        // would stay subscribed.
        Listen(() => purse.OnCurrencyAmountChanged += Changed, () => purse.OnCurrencyAmountChanged -= Changed);

        void Changed(string changedId)
        {
            // The purse names the currency that changed. Without this check a change of silver
            // would also send the gold attribute again.
            if (changedId == currencyId)
                TellChange();
        }
    }
}

public sealed class CurrencySpentTotalAnalyticsProfileProperty : AnalyticsProfileProperty
{
    public CurrencySpentTotalAnalyticsProfileProperty(IPurse purse, string name, string currencyId)
        : base(name, () => purse.GetSpentAmountTotal(currencyId))
    {
        Listen(() => purse.OnSpentCurrencyAmountChanged += Changed, () => purse.OnSpentCurrencyAmountChanged -= Changed);

        void Changed(string changedId)
        {
            // The same filter as for totals: a property for spent gold stays quiet when silver is
            // spent.
            if (changedId == currencyId)
                TellChange();
        }
    }
}

public sealed class CityLevelAnalyticsProfileProperty : AnalyticsProfileProperty
{
    public CityLevelAnalyticsProfileProperty(ICityLevelProvider provider)
        : base("CityLevel", () => provider.currentCityLevel)
    {
        Listen(() => provider.OnCityLevelChanged += Changed, () => provider.OnCityLevelChanged -= Changed);

        // The level that comes with the event is dropped, because Sync asks the provider again.
        // currentCityLevel must therefore already hold the new level when the event is raised.
        void Changed(int level) => TellChange();
    }
}

public sealed class MapChapterAnalyticsProfileProperty : AnalyticsProfileProperty
{
    /// <summary>
    /// Chapters are counted from zero in the storage and from one in the attribute: currentChapter
    /// 0 is sent as 1.
    /// </summary>
    public MapChapterAnalyticsProfileProperty(IWarmodeChaptersStorage storage)
        : base("Map", () => storage.currentChapter + 1) =>
        Listen(() => storage.OnCurrentChapterChanged += TellChange, () => storage.OnCurrentChapterChanged -= TellChange);
}

public sealed class AnalyticsProfileLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private const string Initialized = "analytics_initialized";

    public override IEnumerator Perform()
    {
        IPurse purse = servicesProvider.Require<IPurse>();
        UserAnalyticsProfile profile = new(servicesProvider.Require<IAnalyticsTracker>());
        profile.AddProperty(new CurrencyTotalAnalyticsProfileProperty(purse, "GoldTotal", CurrencyIds.Gold));
        profile.AddProperty(new CurrencyTotalAnalyticsProfileProperty(purse, "SilverTotal", CurrencyIds.Silver));
        profile.AddProperty(new CurrencySpentTotalAnalyticsProfileProperty(purse, "GoldSpentTotal", CurrencyIds.Gold));
        profile.AddProperty(new CurrencySpentTotalAnalyticsProfileProperty(purse, "SilverSpentTotal", CurrencyIds.Silver));
        profile.AddProperty(new CityLevelAnalyticsProfileProperty(servicesProvider.Require<ICityLevelProvider>()));
        profile.AddProperty(new MapChapterAnalyticsProfileProperty(servicesProvider.Require<IWarmodeChaptersStorage>()));
        servicesProvider.Register(profile, SubsystemIdentity.RELEASABLE, GameData.Common);
        IPreferences preferences = servicesProvider.Require<IPreferences>();
        // The flag is set only after the sending. If DoRemoteInitialization throws, the flag stays
        // unset and the next loading tries again; once it is set, only changes are sent.
        if (!preferences.GetBool(Initialized))
        {
            profile.DoRemoteInitialization();
            preferences.SetBool(Initialized, true);
        }
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}
