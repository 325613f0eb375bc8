/*
 * Offers interchangeable ways to treat wounded heroes before a battle, looked up by type in
 * HeroesHealingMethodsProvider. Each method gets the heroes and a callback, and answers with a
 * HealingResult that tells whether it succeeded and what was spent. Both methods here call back
 * before HealHeroes returns.
 */
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;

namespace Viruzurive.Metagame.Warmode.Healing;

/// <summary>
/// Called after a failure too, so receivers have to look at success before they go on.
/// </summary>
public delegate void HeroesHealingCompletedDelegate(IDamagedHeroesHealingResult result);

/// <summary>A way to deal with the wounded before a battle.</summary>
public interface IHeroesHealingMethod
{
    void HealHeroes(IReadOnlyList<IHero> heroes, HeroesHealingCompletedDelegate healedCallback);
}

public interface IHeroesHealingMethodsProvider
{
    IHeroesHealingMethod? GetMethod(HeroesHealingMethodType type);
}

public sealed class HeroesHealingMethodsProvider : ObjectUnderProfiler, IHeroesHealingMethodsProvider
{
    private readonly Dictionary<HeroesHealingMethodType, IHeroesHealingMethod> methods = [];

    /// <summary>
    /// A type can be added once; Add throws an ArgumentException for a second method of the same
    /// type.
    /// </summary>
    public void AddMethod(HeroesHealingMethodType methodType, IHeroesHealingMethod method) => methods.Add(methodType, method);

    /// <summary>
    /// Gives null for a type that was never added.
    /// </summary>
    public IHeroesHealingMethod? GetMethod(HeroesHealingMethodType type) => methods.GetValueOrDefault(type);
}

/// <summary>Lets the wounded fight as they are.</summary>
public sealed class KeepDamagedHealingMethod : ObjectUnderProfiler, IHeroesHealingMethod
{
    public void HealHeroes(IReadOnlyList<IHero> heroes, HeroesHealingCompletedDelegate healedCallback) =>
        healedCallback(new HealingResult(success: true, HeroesHealingMethodType.KeepDamaged, heroes, spentResources: null));
}

public sealed class PaidHealingMethod(
    IHeroesHealthProvider healthProvider,
    ICurrencyRepository currencyRepository,
    Action<string> lackingCurrency
) : ObjectUnderProfiler, IHeroesHealingMethod
{
    public void HealHeroes(IReadOnlyList<IHero> heroes, HeroesHealingCompletedDelegate healedCallback)
    {
        // Health is priced and healed by health id, so a skin is paid for under the hero it
        // belongs to.
        string[] ids = [.. heroes.Select(hero => hero.HealthId())];
        // No price is treated as an empty bill, so the steps below needn't deal with null.
        IBill bill = healthProvider.GetHeroesHealPrice(ids) ?? new UniversalBill();
        bool canPay = currencyRepository.CanPayBill(bill);
        if (canPay)
        {
            // The bill is paid in full before the first hero is healed. If it can't be paid,
            // nobody is healed and lackingCurrency gets the name of the bill's first currency.
            currencyRepository.PayBill(bill);
            foreach (string id in ids)
                healthProvider.HealHero(id);
        }
        else
            lackingCurrency(bill.currenciesNames.First());
        // The bill goes along only if it was paid. Otherwise success is false and spentResources
        // is null.
        healedCallback(new HealingResult(canPay, HeroesHealingMethodType.Paid, heroes, canPay ? bill : null));
    }
}

internal sealed record HealingResult(
    bool success,
    HeroesHealingMethodType healingMethodType,
    IReadOnlyList<IHero> heroes,
    IBill? spentResources
) : IDamagedHeroesHealingResult;

/// <summary>
/// Turns a hero into its health id. With skinOfHero "knight" the id is "knight", whatever the
/// skin's own id; when skinOfHero is empty, the hero's own id is used.
/// </summary>
internal static class HealthIds
{
    /// <summary>The id under which a hero's health is kept. A skin shares the health of its hero.</summary>
    public static string HealthId(this IHero hero) => hero.skinOfHero.Length > 0 ? hero.skinOfHero : hero.id;
}
