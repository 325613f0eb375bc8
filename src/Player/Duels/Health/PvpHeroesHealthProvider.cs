/*
 * Wraps the campaign's health provider and filters it through one switch, hurts. While that is
 * false, heroes report full health, healing costs an empty bill and can't be done, and the
 * campaign's events are swallowed. Once it is true, calls and events go straight through. Maximum
 * health, the heal amount and HealHero are passed on in both cases.
 */
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.Player.Duels.Health;

/// <summary>
/// The heroes' health in duels, which is the same as in the campaign. Before the player's first duel all heroes count as unhurt.
/// </summary>
public sealed class PvpHeroesHealthProvider : ListeningObject, IHeroesHealthProvider
{
    private readonly IHeroesHealthProvider campaign;
    private readonly IPvpModeStorage modeStorage;

    public PvpHeroesHealthProvider(IHeroesHealthProvider healthProvider, IPvpModeStorage modeStorage)
    {
        (campaign, this.modeStorage) = (healthProvider, modeStorage);
        // The handlers listen whether or not heroes can be hurt yet; the switch is checked inside
        // them, so nothing has to subscribe again when it turns.
        Listen(() => campaign.OnHeroHealStarted += HealStarted, () => campaign.OnHeroHealStarted -= HealStarted);
        Listen(() => campaign.OnHeroHealthChanged += HealthChanged, () => campaign.OnHeroHealthChanged -= HealthChanged);
        Listen(
            () => campaign.OnHeroHealthRestoreTimeChanged += RestoreTimeChanged,
            () => campaign.OnHeroHealthRestoreTimeChanged -= RestoreTimeChanged
        );
    }

    public event Action<string>? OnHeroHealStarted;
    public event Action<string, int>? OnHeroHealthChanged;
    public event Action<string, int>? OnHeroHealthRestoreTimeChanged;

    /// <summary>
    /// Read anew at each use, so finishing the tutorial takes effect at once. Events swallowed
    /// before that aren't repeated.
    /// </summary>
    private bool hurts => modeStorage.startTutorialCompleted;

    /// <summary>
    /// A hero with 40 of 100 in the campaign reports 100 until the tutorial is completed.
    /// </summary>
    public int GetHeroHealth(string heroId) => hurts ? campaign.GetHeroHealth(heroId) : campaign.GetHeroMaxHealth(heroId);

    public int GetHeroMaxHealth(string heroId) => campaign.GetHeroMaxHealth(heroId);

    public void HealHero(string heroId) => campaign.HealHero(heroId);

    /// <summary>
    /// Before the tutorial's end this gives a payment with nothing in its bill, not null;
    /// afterwards a null from the campaign reaches the caller.
    /// </summary>
    public IInGamePayment? GetHeroHealPrice(string heroId) =>
        hurts ? campaign.GetHeroHealPrice(heroId) : new SimpleInGamePayment(new UniversalBill());

    public IBill? GetHeroesHealPrice(IEnumerable<string> heroesIds) => hurts ? campaign.GetHeroesHealPrice(heroesIds) : new UniversalBill();

    public bool CanHealHero(string heroId) => hurts && campaign.CanHealHero(heroId);

    public int GetHeroHealAmount(string heroId) => campaign.GetHeroHealAmount(heroId);

    /// <summary>
    /// 0 stands for no healing under way while heroes can't be hurt.
    /// </summary>
    public int GetHealEndTime() => hurts ? campaign.GetHealEndTime() : 0;

    private void HealStarted(string heroId)
    {
        if (hurts)
            OnHeroHealStarted?.Invoke(heroId);
    }

    private void HealthChanged(string heroId, int health)
    {
        if (hurts)
            OnHeroHealthChanged?.Invoke(heroId, health);
    }

    private void RestoreTimeChanged(string heroId, int timeLeft)
    {
        if (hurts)
            OnHeroHealthRestoreTimeChanged?.Invoke(heroId, timeLeft);
    }
}
