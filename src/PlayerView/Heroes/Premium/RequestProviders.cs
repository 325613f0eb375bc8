using Viruzurive.Player.Heroes;

namespace Viruzurive.PlayerView.Heroes.Premium;

/// <summary>The player wants to choose a hero's gifts again.</summary>
public interface IHeroSkillRerollRequestProvider
{
    /// <summary>The second argument is called when the player has chosen the gifts again.</summary>
    event Action<IHero, Action>? OnHeroSkillRerollRequestPerformed;
}

/// <summary>The player wants to buy levels for a hero.</summary>
public interface IHeroPremiumLevelUpRequestProvider
{
    event Action<IHero, Action>? OnHeroPremiumLevelUpRequestPerformed;
}
