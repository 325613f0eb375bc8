/*
 * Keeps one team of up to three heroes, in memory and in storage together. The constructor fills
 * it from storage; later, a change goes first to the restriction, then to the team, and to storage
 * only if both accept it, before the caller's callback runs. The restriction may wait for the
 * player, so the outcome is known in the callback and not when the method returns.
 */
using Viruzurive.Player.Heroes;

namespace Viruzurive.Player.Duels.Teams;

public delegate void PvpHeroAddedToTeamDelegate(bool added);

public delegate void PvpHeroRemovedFromTeamDelegate(bool removed);

/// <summary>One of the player's two teams.</summary>
public interface IPvpModeHeroesTeamParticipants
{
    IReadOnlyList<string> heroesIds { get; }

    /// <param name="silent">Whether to change the team without asking the player anything.</param>
    void TrySelectHero(IHero hero, bool silent, PvpHeroAddedToTeamDelegate addedCallback);
    void TryDeselectHero(string heroId, bool silent, PvpHeroRemovedFromTeamDelegate removedCallback);
}

public sealed class PvpModeHeroesTeamParticipants : ObjectUnderProfiler, IPvpModeHeroesTeamParticipants
{
    private readonly UserTeam team = new(maxTeamSize: 3);
    private readonly IPvpTeamParticipantsStorage storage;
    private readonly IPvpModeHeroesTeamRestriction restriction;

    /// <summary>Begins with the stored team, without the heroes who may no longer be in it.</summary>
    public PvpModeHeroesTeamParticipants(IPvpTeamParticipantsStorage storage, IPvpModeHeroesTeamRestriction restriction)
    {
        (this.storage, this.restriction) = (storage, restriction);
        // The answers have to come before the team is written back below, hence silent: a hero
        // admitted later would be missing from storage.
        foreach (IHero hero in storage.selectedHeroes)
            restriction.CheckNewHeroForTeam(hero.id, silent: true, mayCome => _ = mayCome ? team.TryAddHero(hero) : 0);
        // Written back so that a hero turned away in the loop is gone from storage too; a
        // restriction that counts the stored heroes would otherwise count him.
        storage.SetHeroes(team.selectedHeroes);
    }

    public IReadOnlyList<string> heroesIds => team.selectedHeroes;

    public void TrySelectHero(IHero hero, bool silent, PvpHeroAddedToTeamDelegate addedCallback) =>
        restriction.CheckNewHeroForTeam(hero.id, silent, mayCome =>
        {
            // A negative number from the team means that it didn't take the hero. After a no from
            // the restriction, the team isn't asked.
            bool isAdded = mayCome && team.TryAddHero(hero) >= 0;
            if (isAdded)
                storage.SetHeroes(team.selectedHeroes);
            addedCallback(isAdded);
        });

    public void TryDeselectHero(string heroId, bool silent, PvpHeroRemovedFromTeamDelegate removedCallback) =>
        restriction.CheckRemoveHeroFromTeam(heroId, silent, mayGo =>
        {
            bool isRemoved = mayGo && team.RemoveHero(heroId);
            if (isRemoved)
                storage.SetHeroes(team.selectedHeroes);
            removedCallback(isRemoved);
        });
}
