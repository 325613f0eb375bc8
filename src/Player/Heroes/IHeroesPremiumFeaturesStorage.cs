/*
 * Keeps two independent flags telling whether each premium feature was used.
 */
namespace Viruzurive.Player.Heroes;

public interface IHeroesPremiumFeaturesStorage
{
    bool premiumLevelUpUsed { get; set; }
    bool skillsRerollUsed { get; set; }
}
