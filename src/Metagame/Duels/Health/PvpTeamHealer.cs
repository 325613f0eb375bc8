using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;

namespace Viruzurive.Metagame.Duels.Health;

public delegate void PvpTeamHealedDelegate();

public delegate void PvpAllHeroesHealedBeforePvpBattleDelegate(IDamagedHeroesHealingResult result);

public interface IPvpTeamHealer
{
    event PvpAllHeroesHealedBeforePvpBattleDelegate? OnPvpTeamHeroesHealed;

    /// <param name="healedCallback">Called when the team may fight; not when the player thinks better of the battle.</param>
    void TryHeal(IEnumerable<string> team, PvpTeamHealedDelegate healedCallback);
}

/// <summary>Offers to heal those of a team who are hurt, before it fights.</summary>
public sealed class PvpTeamHealer(
    IHeroesRepository heroesRepository,
    IHeroesHealthProvider healthProvider,
    IDamagedHeroesHealer attackTeamHealer,
    IAudioPlayer audioPlayer
) : ObjectUnderProfiler, IPvpTeamHealer
{
    public event PvpAllHeroesHealedBeforePvpBattleDelegate? OnPvpTeamHeroesHealed;

    public void TryHeal(IEnumerable<string> team, PvpTeamHealedDelegate healedCallback)
    {
        IHero[] damaged = [.. team.Select(heroesRepository.GetHeroBy).OfType<IHero>().Where(IsDamaged)];
        if (damaged.Length == 0)
        {
            healedCallback();
            return;
        }
        audioPlayer.PlaySound("open_heal_battle");
        attackTeamHealer.HealHeroes(damaged, result =>
        {
            if (!result.success)
                return;
            OnPvpTeamHeroesHealed?.Invoke(result);
            healedCallback();
        });
    }

    private bool IsDamaged(IHero hero)
    {
        string body = hero.skinOfHero.Length > 0 ? hero.skinOfHero : hero.id;
        return healthProvider.GetHeroHealth(body) != healthProvider.GetHeroMaxHealth(body);
    }
}
