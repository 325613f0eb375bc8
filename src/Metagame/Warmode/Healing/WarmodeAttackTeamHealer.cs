/*
 * Leads the question about the wounded from the asking to a final result. The healer has the
 * selector show the dialog, applies the method that comes back, and asks again as long as healing
 * fails. The selector keeps one window and the callback of the open question, and turns the chosen
 * type into a method.
 */
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Metagame.Warmode.Healing;

/// <summary>Asks the player what is to be done with his wounded, until he has paid, decided otherwise or called it off.</summary>
public sealed class WarmodeAttackTeamHealer(IHeroesHealingMethodSelector healingMethodSelector) : ObjectUnderProfiler, IDamagedHeroesHealer
{
    public void HealHeroes(IReadOnlyList<IHero> heroes, AttackTeamHealingFinishedDelegate? finishedCallback) =>
        healingMethodSelector.SelectHealingMethodFor(heroes, method =>
        {
            // The player has closed the window himself, so it needn't be hidden here.
            if (method is null)
            {
                finishedCallback?.Invoke(new HealingResult(success: false, HeroesHealingMethodType.None, heroes, spentResources: null));
                return;
            }
            method.HealHeroes(heroes, result =>
            {
                if (!result.success)
                {
                    // Asks anew with fresh health and prices. This is also what makes the open
                    // window work again, since the selector has dropped its callback at the last
                    // answer.
                    HealHeroes(heroes, finishedCallback);
                    return;
                }
                // Comes before the callback, so that the dialog is gone when the caller goes on to
                // the battle.
                healingMethodSelector.Hide();
                finishedCallback?.Invoke(result);
            });
        });
}

/// <summary>Called with the player's decision about his wounded; with null when he has called the attack off.</summary>
public delegate void HeroesHealingMethodSelectedDelegate(IHeroesHealingMethod? method);

public interface IHeroesHealingMethodSelector
{
    void SelectHealingMethodFor(IReadOnlyList<IHero> heroes, HeroesHealingMethodSelectedDelegate selectedCallback);
    void Hide();
}

public sealed class HeroesHealingMethodSelector(
    IHeroesHealingViewLoader viewLoader,
    IHeroesHealingViewContentProvider viewContentProvider,
    IHeroesHealingMethodsProvider healingMethodsProvider
) : ObjectUnderProfiler, IHeroesHealingMethodSelector
{
    private readonly KeptView<IHeroesHealingView> window = new(viewLoader.LoadView);
    /// <summary>
    /// Set while a question waits for its answer. A new question replaces it, and the earlier asker
    /// then hears nothing.
    /// </summary>
    private HeroesHealingMethodSelectedDelegate? methodSelectedCallback;

    public void SelectHealingMethodFor(IReadOnlyList<IHero> heroes, HeroesHealingMethodSelectedDelegate selectedCallback)
    {
        methodSelectedCallback = selectedCallback;
        // The subscription belongs to the loading, not to the showing; otherwise each question
        // would add one more handler.
        window.Use(
            shown => shown.ShowWith(viewContentProvider.GetViewContentFor(heroes)),
            loaded => loaded.OnHealingMethodSelected += HealingMethodSelected
        );
    }

    public void Hide() => window.view?.CloseInstantly();

    private void HealingMethodSelected(HeroesHealingMethodType type)
    {
        HeroesHealingMethodSelectedDelegate? callback = methodSelectedCallback;
        // Must be cleared before the call: a failed healing may ask again from inside it, and
        // clearing afterwards would wipe out the new callback.
        methodSelectedCallback = null;
        callback?.Invoke(healingMethodsProvider.GetMethod(type));
    }
}
