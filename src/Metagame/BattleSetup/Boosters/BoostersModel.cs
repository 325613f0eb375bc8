/*
 * Decides which boosters are offered before a battle, what they cost now and which ones the player
 * takes along. Unlocked and bought flags are kept in the storage by the booster's index, while the
 * pack for the next battle belongs to the model and is checked by booster type. OnBoostersShown
 * may unlock a booster and so has to run before GetBoostersViewInfos describes them. BuyBooster
 * changes pack and storage only after a successful payment, then tells its listeners.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Boosters;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Metagame.BattleSetup.Boosters;

public interface IBoostersModel
{
    event Action<int> OnBoosterBought;

    IBoostersPack boostersPack { get; }
    bool CanBeActivatedForProvince(int provinceId);
    void OnBoostersShown();
    IBoosterViewInfo[] GetBoostersViewInfos();
    void BuyBooster(int index);
}

/// <summary>Reports to the lessons which booster has been unlocked or bought.</summary>
public interface IBoostersStatusProvider
{
    event Action<int> OnBoosterUnlocked;
    event Action<int> OnBoosterBought;
}

/// <summary>What the panel of a booster shows.</summary>
public interface IBoosterViewInfo
{
    IBoosterIconResource iconResource { get; }
    string nameId { get; }
    string valueString { get; }
    string priceString { get; }
    int price { get; }
    string priceCurrency { get; }

    /// <summary>The number of the currency's icon; -1 for a booster that costs nothing.</summary>
    int priceCurrencyIcon { get; }
    bool locked { get; }

    /// <summary>Whether the player has this booster for the next battle already.</summary>
    bool claimed { get; }
    Vector4 glowColor { get; }

    /// <summary>The translated description.</summary>
    string tooltip { get; }
    string buyButtonTag { get; }
}

/// <summary>
/// Offers boosters, which come one by one as the city grows. Each is free the first time, and what was paid stays free until a battle has
/// begun with it.
/// </summary>
public sealed class BoostersModel(
    IBoostersRepository repository,
    ICurrencyRepository currencyRepository,
    IInGamePaymentTransaction paymentTransaction,
    IBoostersStorage boostersStorage,
    ITutorialStorage tutorialStorage,
    IWarmodeStorage warmodeStorage,
    ICityLevelProvider cityLevelProvider,
    IInterpreter interpreter,
    IAudioPlayer audioPlayer,
    IAnalyticsTracker analyticsTracker
) : ObjectUnderProfiler, IBoostersModel, IBoostersStatusProvider
{
    private static readonly string[] firstLessons = ["BOOSTERS_FIRST_APPLIED", "BOOSTER_UNLOCKED_1", "LOCK_FIRST_BOOSTER"];

    public event Action<int>? OnBoosterUnlocked;
    public event Action<int>? OnBoosterBought;

    /// <summary>
    /// One pack for the model's whole life. The controller hands out this same object when the
    /// battle starts, not a copy.
    /// </summary>
    public IBoostersPack boostersPack { get; } = new BoostersPack();

    /// <summary>Resets the lessons about boosters if the player hasn't seen their window yet.</summary>
    public void ResetLessons()
    {
        if (boostersStorage.firstTimeShown)
            return;
        foreach (string lesson in firstLessons)
            tutorialStorage.ResetScenario(lesson);
    }

    /// <summary>Whether boosters are offered before this battle. A player who doesn't know them sees them first after a defeat.</summary>
    public bool CanBeActivatedForProvince(int provinceId)
    {
        if (boostersStorage.firstTimeShown)
            return true;
        if (!tutorialStorage.mainTutorialCompleted)
            return false;
        int streak = warmodeStorage.GetWinStreak();
        // Losses count as negative. At -1, only the province of the last defeat qualifies: after
        // losing in province 7, an attack on 7 offers boosters and one on 8 doesn't. From -2 down
        // any province does, and at 0 or more none.
        return streak < -1 || streak == -1 && provinceId == warmodeStorage.GetLastLostBattleProvinceId();
    }

    public void OnBoostersShown()
    {
        // From now on CanBeActivatedForProvince is true for any province, and ResetLessons does
        // nothing.
        boostersStorage.firstTimeShown = true;
        // Unlocks at most one booster at each showing, in order of index. If the city has level 5
        // and the first two boosters need levels 2 and 4, this showing unlocks index 0 and the
        // next one index 1.
        for (int i = 0; i < repository.boostersTotal; i++)
        {
            if (boostersStorage.BoosterUnlocked(i) || repository.GetBoosterByIndex(i).unlockLevel > cityLevelProvider.currentCityLevel)
                continue;
            boostersStorage.SetBoosterUnlocked(i, true);
            // Marked as bought without a payment, which is what makes the first one free:
            // BuyBooster then bills 0.
            boostersStorage.SetBoosterBought(i, true);
            OnBoosterUnlocked?.Invoke(i);
            return;
        }
    }

    public IBoosterViewInfo[] GetBoostersViewInfos() => [.. Enumerable.Range(0, repository.boostersTotal).Select(Describe)];

    /// <summary>
    /// Gives no direct answer. Success is announced through OnBoosterBought; a locked booster, one
    /// already in the pack or a failed payment raises nothing.
    /// </summary>
    public void BuyBooster(int index)
    {
        IBooster booster = repository.GetBoosterByIndex(index);
        // Only one booster of a kind has an effect, so the player can't buy a second.
        if (boostersPack.HasBooster(booster.boosterType) || !boostersStorage.BoosterUnlocked(index))
            return;
        // A price of 30 is billed as 30, or as 0 if the bought flag is set. Free boosters take the
        // same path through the payment, so the steps after it are the same for both.
        UniversalBill price = UniversalBill.Of(booster.currencyName, boostersStorage.BoosterBought(index) ? 0 : booster.price);
        paymentTransaction.PerformPayment(new SimpleInGamePayment(price), result =>
        {
            if (!result.success)
                return;
            // The value is fixed here by the city level at the time of purchase; the pack isn't
            // updated by this model if the city grows afterwards.
            boostersPack.AddBooster(booster.boosterType, booster.GetValueForLevel(cityLevelProvider.currentCityLevel), index);
            // The pack is lost with the model, but this flag is in the storage. A later model
            // starts with a new pack and still bills 0 for this booster.
            boostersStorage.SetBoosterBought(index, true);
            audioPlayer.PlaySound("store_purchase");
            OnBoosterBought?.Invoke(index);
            // Analytics count boosters from 1, so index 0 is reported as 1.
            analyticsTracker.TrackEvent("Booster", new Dictionary<string, object> { ["boosterOrderNumber"] = index + 1 });
        });
    }

    /// <summary>
    /// Reads the current state afresh at each call, so a description made earlier doesn't follow
    /// later purchases. Being free and being locked are independent here: a locked booster still
    /// shows its price, and only its tooltip changes, to name the city level it needs. The button
    /// of index 0 alone gets the tag "BuyBooster".
    /// </summary>
    private BoosterViewInfo Describe(int index)
    {
        IBooster booster = repository.GetBoosterByIndex(index);
        bool isFree = boostersStorage.BoosterBought(index),
            isLocked = !boostersStorage.BoosterUnlocked(index);
        return new()
        {
            iconResource = booster.iconResource,
            nameId = booster.nameId,
            valueString = booster.GetValueForLevel(cityLevelProvider.currentCityLevel).ToString(CultureInfo.InvariantCulture),
            priceString = isFree ? interpreter.Translate("boosters/ID_FREE_BOOSTER") : booster.price.ToString(CultureInfo.InvariantCulture),
            price = booster.price,
            priceCurrency = booster.currencyName,
            priceCurrencyIcon = isFree ? -1 : currencyRepository.GetCurrencyTextIcon(booster.currencyName),
            locked = isLocked,
            claimed = boostersPack.HasBooster(booster.boosterType),
            glowColor = booster.glowColor,
            tooltip = isLocked
                ? interpreter
                    .Translate("boosters/ID_LOCKED_TOOLTIP")
                    .Replace("{level}", booster.unlockLevel.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal)
                : interpreter.Translate($"boosters/{booster.tooltipId}"),
            buyButtonTag = index == 0 ? "BuyBooster" : "Untagged",
        };
    }

    public sealed record BoosterViewInfo : IBoosterViewInfo
    {
        public required IBoosterIconResource iconResource { get; init; }
        public required string nameId { get; init; }
        public required string valueString { get; init; }
        public required string priceString { get; init; }
        /// <summary>
        /// The configured price even when the booster is free now; only priceString and
        /// priceCurrencyIcon show that it costs nothing.
        /// </summary>
        public required int price { get; init; }
        public required string priceCurrency { get; init; }
        public required int priceCurrencyIcon { get; init; }
        public required bool locked { get; init; }
        public required bool claimed { get; init; }
        public required Vector4 glowColor { get; init; }
        public required string tooltip { get; init; }
        public required string buyButtonTag { get; init; }
    }
}
