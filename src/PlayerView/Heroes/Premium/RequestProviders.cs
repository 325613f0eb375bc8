using Viruzurive.Player.Heroes;

namespace Viruzurive.PlayerView.Heroes.Premium;

/// <summary>Reports that the player wants to choose a hero's gifts again.</summary>
public interface IHeroSkillRerollRequestProvider
{
    /// <summary>Raised with the hero, and with a callback for when the player has chosen the gifts again.</summary>
    event Action<IHero, Action>? OnHeroSkillRerollRequestPerformed;
}

/// <summary>Reports that the player wants to buy levels for a hero.</summary>
public interface IHeroPremiumLevelUpRequestProvider
{
    event Action<IHero, Action>? OnHeroPremiumLevelUpRequestPerformed;
}
