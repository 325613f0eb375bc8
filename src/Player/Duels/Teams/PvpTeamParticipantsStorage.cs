/*
 * Turns a team into one text and back, with the help of the heroes that the repository knows.
 * Reading and writing work the same way for both teams; the two subclasses only choose which text
 * of the storage is used. Nothing is cached here: a read parses the text stored at that moment,
 * and a write replaces the whole team.
 */
using Viruzurive.Player.Heroes;

namespace Viruzurive.Player.Duels.Teams;

public interface IPvpTeamParticipantsStorage
{
    /// <summary>The team's heroes, in the order of their places. Heroes who no longer exist in the game are left out.</summary>
    IEnumerable<IHero> selectedHeroes { get; }
    void SetHeroes(IEnumerable<string> heroesIds);
}

/// <summary>Saves a team as a text, such as "WREN;BORRAK_PIRATE&amp;BORRAK": Wren, and Borrak in his pirate skin.</summary>
public abstract class PvpTeamParticipantsStorage(IHeroesRepository heroesRepository, IPvpModeStorage storage)
    : ObjectUnderProfiler,
        IPvpTeamParticipantsStorage
{
    private const char Separator = ';',
        Wearer = '&';

    public IEnumerable<IHero> selectedHeroes
    {
        get
        {
            // Copied once, because it is searched anew for each entry. For "BORRAK_PIRATE&BORRAK",
            // the search is for the id BORRAK_PIRATE, the part before the sign; the part behind it
            // isn't read here. The result is a finished list, so a later SetHeroes doesn't change
            // it under a caller's loop.
            IHero[] known = [.. heroesRepository.userHeroes];
            return
            [
                .. GetStoredTeam(storage)
                    .Split(Separator)
                    .Select(entry => Array.Find(known, hero => hero.id == entry.Split(Wearer)[0]))
                    .OfType<IHero>(),
            ];
        }
    }

    /// <summary>
    /// Ids without a hero in the repository are dropped without a message, so the text can hold
    /// fewer heroes than were given. The order is kept, and with it the places.
    /// </summary>
    public void SetHeroes(IEnumerable<string> heroesIds) =>
        SetStoredTeam(
            storage,
            string.Join(
                Separator,
                heroesIds
                    .Select(heroesRepository.GetHeroBy)
                    .OfType<IHero>()
                    .Select(static hero => hero.skinOfHero.Length > 0 ? hero.id + Wearer + hero.skinOfHero : hero.id)
            )
        );

    protected abstract string GetStoredTeam(IPvpModeStorage storage);
    protected abstract void SetStoredTeam(IPvpModeStorage storage, string team);
}

public sealed class PvpAttackTeamParticipantsStorage(IHeroesRepository heroesRepository, IPvpModeStorage storage)
    : PvpTeamParticipantsStorage(heroesRepository, storage)
{
    protected override string GetStoredTeam(IPvpModeStorage storage) => storage.attackTeam;

    protected override void SetStoredTeam(IPvpModeStorage storage, string team) => storage.attackTeam = team;
}

public sealed class PvpDefendTeamParticipantsStorage(IHeroesRepository heroesRepository, IPvpModeStorage storage)
    : PvpTeamParticipantsStorage(heroesRepository, storage)
{
    protected override string GetStoredTeam(IPvpModeStorage storage) => storage.defendTeam;

    protected override void SetStoredTeam(IPvpModeStorage storage, string team) => storage.defendTeam = team;
}
