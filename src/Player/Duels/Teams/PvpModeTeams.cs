/*
 * Gives access to both teams and to the player's heroes, without keeping a team of its own. A call
 * for a team goes to its participants object, which asks the restriction, changes the team and
 * stores it. Adding has to find the hero by his id first, while removing passes the id straight
 * on. Results arrive through the callbacks, which may run after the method has returned if the
 * player is asked something.
 */
using Viruzurive.Player.Duels.Heroes;

namespace Viruzurive.Player.Duels.Teams;

/// <summary>The player's two teams: the attackers, and the defenders of his gate. A hero may be in both.</summary>
public interface IPvpModeTeams
{
    event HeroHealthChangedDelegate OnHeroHealthChanged;

    IEnumerable<IPvpHeroInfo> userHeroesInfo { get; }
    IReadOnlyList<string> attackTeam { get; }
    IReadOnlyList<string> defendersTeam { get; }
    void TryAddHeroToAttackTeam(string heroId, bool silent, PvpHeroAddedToTeamDelegate addedCallback);
    void TryRemoveHeroFromAttackTeam(string heroId, bool silent, PvpHeroRemovedFromTeamDelegate removedCallback);
    void TryAddHeroToDefendersTeam(string heroId, bool silent, PvpHeroAddedToTeamDelegate addedCallback);
    void TryRemoveHeroFromDefendersTeam(string heroId, bool silent, PvpHeroRemovedFromTeamDelegate removedCallback);
}

/// <summary>
/// Both teams have the same type, so the compiler can't notice a wrong order: the attackers come
/// first, the defenders second.
/// </summary>
public sealed class PvpModeTeams(
    IPvpHeroesRepository heroesRepository,
    IPvpModeHeroesTeamParticipants attackTeamHeroes,
    IPvpModeHeroesTeamParticipants defendersTeamHeroes
) : ObjectUnderProfiler, IPvpModeTeams
{
    /// <summary>
    /// Handlers are attached to the repository itself, so they stay there until they are removed,
    /// even if this object is dropped.
    /// </summary>
    public event HeroHealthChangedDelegate OnHeroHealthChanged
    {
        add => heroesRepository.OnHeroHealthChanged += value;
        remove => heroesRepository.OnHeroHealthChanged -= value;
    }

    public IEnumerable<IPvpHeroInfo> userHeroesInfo => heroesRepository.availableHeroesInfo;
    public IReadOnlyList<string> attackTeam => attackTeamHeroes.heroesIds;
    public IReadOnlyList<string> defendersTeam => defendersTeamHeroes.heroesIds;

    public void TryAddHeroToAttackTeam(string heroId, bool silent, PvpHeroAddedToTeamDelegate addedCallback) =>
        Add(attackTeamHeroes, heroId, silent, addedCallback);

    public void TryRemoveHeroFromAttackTeam(string heroId, bool silent, PvpHeroRemovedFromTeamDelegate removedCallback) =>
        attackTeamHeroes.TryDeselectHero(heroId, silent, removedCallback);

    public void TryAddHeroToDefendersTeam(string heroId, bool silent, PvpHeroAddedToTeamDelegate addedCallback) =>
        Add(defendersTeamHeroes, heroId, silent, addedCallback);

    public void TryRemoveHeroFromDefendersTeam(string heroId, bool silent, PvpHeroRemovedFromTeamDelegate removedCallback) =>
        defendersTeamHeroes.TryDeselectHero(heroId, silent, removedCallback);

    /// <summary>
    /// An id that the repository doesn't find is answered with false at once, silent or not, and
    /// the team's restriction isn't asked.
    /// </summary>
    private void Add(IPvpModeHeroesTeamParticipants team, string heroId, bool silent, PvpHeroAddedToTeamDelegate addedCallback)
    {
        if (heroesRepository.GetHeroBy(heroId) is { } hero)
            team.TrySelectHero(hero, silent, addedCallback);
        else
            addedCallback(false);
    }
}
