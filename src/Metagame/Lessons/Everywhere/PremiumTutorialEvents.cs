using System.Globalization;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.Metagame.Lessons.Everywhere;

/// <summary>Comes when the player opens the card of a hero who is ready for a paid feature that has never been used.</summary>
public abstract class HeroCardEvent : SingleEvent
{
    private readonly int desiredLevel;
    private readonly IHeroesRepository heroesRepository;

    protected HeroCardEvent(IGameServicesProvider services, string parameters)
    {
        desiredLevel = int.Parse(parameters, CultureInfo.InvariantCulture);
        heroesRepository = services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY);
        storage = services.Require<IHeroesPremiumFeaturesStorage>();
        IWidgetsStatusProvider widgets = services.Require<IWidgetsStatusProvider>();
        Listen(() => widgets.OnWidgetBecameTop += OnWidgetBecameTop, () => widgets.OnWidgetBecameTop -= OnWidgetBecameTop);
    }

    protected IHeroesPremiumFeaturesStorage storage { get; }

    protected abstract bool EventRaiseConditionsSatisfied();

    protected virtual bool IsReady(IHero hero) => true;

    private void OnWidgetBecameTop(IWidget widget)
    {
        if (
            widget is IHeroFullInfoView card
            && EventRaiseConditionsSatisfied()
            && heroesRepository.GetHeroBy(card.activeHeroId) is { } hero
            && hero.currentLevel >= desiredLevel
            && IsReady(hero)
        )
            Raise();
    }
}

/// <param name="parameters">The hero's level.</param>
[TutorialEvent("Heroes Premium", "Premium Level Up Available")]
public sealed class PremiumLevelUpAvailableEvent(IGameServicesProvider services, string parameters) : HeroCardEvent(services, parameters)
{
    protected override bool EventRaiseConditionsSatisfied() => !storage.premiumLevelUpUsed;
}

/// <summary>Comes when a hero's skills can be drawn anew, after the first bought level or the lesson about it.</summary>
/// <param name="parameters">The hero's level.</param>
[TutorialEvent("Heroes Premium", "Skills Reroll Available")]
public sealed class SkillsRerollAvailableEvent(IGameServicesProvider services, string parameters) : HeroCardEvent(services, parameters)
{
    private readonly ITutorialStorage tutorialStorage = services.Require<ITutorialStorage>();

    protected override bool EventRaiseConditionsSatisfied() =>
        !storage.skillsRerollUsed && (storage.premiumLevelUpUsed || tutorialStorage.ScenarioCompleted("HERO_PREMIUM_LEVEL_UP"));

    protected override bool IsReady(IHero hero) => hero.achievedLevel == hero.currentLevel;
}
