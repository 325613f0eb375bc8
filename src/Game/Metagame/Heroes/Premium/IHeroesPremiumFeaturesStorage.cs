/*
 * Remembers whether the premium level-up and the skills reroll were used.
 */
namespace Viruzurive.Game.Metagame.Heroes.Premium;

public interface IHeroesPremiumFeaturesStorage
{
    bool premiumLevelUpUsed { get; set; }
    bool skillsRerollUsed { get; set; }
}
