/*
 * Leads the player from the list of suitable heroes through healing to a chosen hero.
 * AdventureParticipantSelector directs the steps, AdventureHeroesList shows and filters the
 * heroes, and AdventureParticipantHealer sells the healing. All of it runs through callbacks, and
 * time passes while the player decides, so the selector asks after each step whether the offer
 * still stands. The selected callback is reached only with a hero at full health or one whose
 * healing has been paid.
 */
using Viruzurive.Player.Adventures;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money.Payments;

namespace Viruzurive.Metagame.Adventures.Participants;

public delegate void AdventureParticipantHealingFinishedDelegate(bool healed);
public delegate void AdventureParticipantHeroHealthRestoredDelegate(string heroId, IPaymentTransactionResult result);

public interface IAdventureParticipantSelector
{
    /// <param name="selectedCallback">Called with the chosen hero; not when the player chooses nobody.</param>
    void SelectHero(IAdventureParticipantRestrictions restrictions, AdventureParticipantSelectedDelegate selectedCallback);
}

/// <summary>Lets the player choose the hero for an adventure. A wounded hero has to be healed first.</summary>
/// <param name="isOffered">Whether the adventure with these restrictions still waits for somebody. Nobody is healed for one that is over.</param>
public sealed class AdventureParticipantSelector(
    IAdventureHeroesList heroesList,
    IMessageDialog messageDialog,
    IAdventureParticipantHealer healer,
    Func<IAdventureParticipantRestrictions, bool> isOffered
) : ObjectUnderProfiler, IAdventureParticipantSelector
{
    public void SelectHero(IAdventureParticipantRestrictions restrictions, AdventureParticipantSelectedDelegate selectedCallback)
    {
        // Uses the same filter as the list, so that the player isn't shown an empty one.
        if (!heroesList.HasHeroes(restrictions))
        {
            messageDialog.ShowMessageId("adventures/ID_NO_HEROES_FOR_ADVENTURE_MSG", null);
            return;
        }
        // The check stands after the choice, after the healing and after the message, since the
        // offer may run out during each of them. If it ends while the player pays, the hero is
        // healed but not sent.
        heroesList.Show(restrictions, hero => IfInTime(() => healer.TryHealHero(hero, healed => IfInTime(() =>
                    {
                        // Without healing the player returns to the list and can take another
                        // hero, as often as he likes while the offer lasts.
                        if (healed)
                            selectedCallback(hero);
                        else
                            messageDialog.ShowMessageId("adventures/ID_ONLY_HEALTHY_HEROES_MAY_BE_USED", () =>
                                IfInTime(() => SelectHero(restrictions, selectedCallback))
                            );
                    }))));

        // Asks isOffered at the moment of the call, so an earlier yes is not relied on.
        void IfInTime(Action goOn)
        {
            if (isOffered(restrictions))
                goOn();
            else
                messageDialog.ShowMessageId("default/ID_OFFER_OVER", null);
        }
    }
}

public interface IAdventureHeroesList
{
    bool HasHeroes(IAdventureParticipantRestrictions restrictions);
    void Show(IAdventureParticipantRestrictions restrictions, AdventureParticipantSelectedDelegate selectedCallback);
}

public sealed class AdventureHeroesList(IHeroesList heroesList, IHeroesRepository heroesRepository, IHeroesHealthProvider healthProvider)
    : ObjectUnderProfiler,
        IAdventureHeroesList
{
    public bool HasHeroes(IAdventureParticipantRestrictions restrictions) => new HeroesFilter(restrictions).Select(heroesRepository).Any();

    public void Show(IAdventureParticipantRestrictions restrictions, AdventureParticipantSelectedDelegate selectedCallback) =>
        heroesList.Activate("adventures/ID_SELECT_HERO_FOR_ADVENTURES", new HeroesFilter(restrictions), healthProvider, heroId =>
        {
            // An empty id means that nobody was chosen. The callback is then left out, and the
            // selection ends silently.
            if (!string.IsNullOrEmpty(heroId) && heroesRepository.GetHeroBy(heroId) is { } hero)
                selectedCallback(hero);
        });

    private sealed class HeroesFilter(IAdventureParticipantRestrictions restrictions) : IHeroesFilter
    {
        /// <summary>
        /// Evaluated only when the result is read, so it reflects the heroes' levels at that
        /// moment. Locked heroes are left out.
        /// </summary>
        public IEnumerable<string> Select(IHeroesRepository heroesRepository) =>
            heroesRepository.unlockedUserHeroes.Where(restrictions.Satisfy).Select(static hero => hero.id);
    }
}

public interface IAdventureParticipantHealer
{
    /// <summary>Raised when the player has paid for healing a hero.</summary>
    event AdventureParticipantHeroHealthRestoredDelegate OnAdventureHeroHealthRestored;

    void TryHealHero(IHero hero, AdventureParticipantHealingFinishedDelegate healedCallback);
}

public sealed class AdventureParticipantHealer(
    IHeroesHealthProvider healthProvider,
    IInGamePaymentTransaction paymentTransaction,
    IAudioPlayer audioPlayer
) : ObjectUnderProfiler, IAdventureParticipantHealer
{
    public event AdventureParticipantHeroHealthRestoredDelegate? OnAdventureHeroHealthRestored;

    /// <summary>
    /// Reports true for a hero at full health without any payment, and false when he has no price
    /// for healing. Otherwise the result of the payment decides.
    /// </summary>
    public void TryHealHero(IHero hero, AdventureParticipantHealingFinishedDelegate healedCallback)
    {
        string id = hero.id;
        if (healthProvider.GetHeroHealth(id) == healthProvider.GetHeroMaxHealth(id))
        {
            healedCallback(true);
            return;
        }
        // No price means that healing can't be bought, which counts as a refusal.
        if (healthProvider.GetHeroHealPrice(id) is not { } price)
        {
            healedCallback(false);
            return;
        }
        paymentTransaction.PerformPayment(price, result =>
        {
            if (result.success)
            {
                // The hero is healed before the event and the callback, so that both find his
                // health already restored.
                healthProvider.HealHero(id);
                audioPlayer.PlaySound("heal_hero_battle");
                OnAdventureHeroHealthRestored?.Invoke(id, result);
            }
            healedCallback(result.success);
        });
    }
}
