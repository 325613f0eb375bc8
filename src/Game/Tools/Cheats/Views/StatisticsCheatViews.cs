/*
 * Turns button clicks into events that carry the button's argument unchanged, be it an element's
 * name or an amount. The views keep no state and check no values, so a listener has to do the
 * counting. Without a listener a click does nothing.
 */
namespace Viruzurive.Game.Tools.Cheats.Views;

// These areas change what quests, events and the statistics count.

public sealed class ElementsCheatView : CheatPanel
{
    public event Action<string>? OnElementAdded;
    public event Action<string>? OnElementSpent;

    public void OnAddElementButtonClicked(string elementName) => OnElementAdded?.Invoke(elementName);

    public void OnSpendElementButtonClicked(string elementName) => OnElementSpent?.Invoke(elementName);
}

public sealed class SpellsCheatView : CheatPanel
{
    /// <summary>
    /// Carries the name of an element, not the id of a single spell.
    /// </summary>
    public event Action<string>? OnSpellUsed;

    public void OnUseSpellButtonClicked(string elementName) => OnSpellUsed?.Invoke(elementName);
}

public sealed class BattleCheatView : CheatPanel
{
    public event Action<int>? OnKilledHeroAdded;
    public event Action<int>? OnDamageCaused;
    public event Action<int>? OnAlliesHealed;

    public void OnAddKilledHeroesButtonClicked(int heroesTotal) => OnKilledHeroAdded?.Invoke(heroesTotal);

    public void OnCauseDamageButtonClicked(int amount) => OnDamageCaused?.Invoke(amount);

    public void OnHealAllyButtonClicked(int amount) => OnAlliesHealed?.Invoke(amount);
}
