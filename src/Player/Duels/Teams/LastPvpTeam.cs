using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Player.Duels.Teams;

/// <summary>
/// Remembers the player's attack team, and offers it again at his next visit, without the heroes who are hurt and those whom he has taken
/// out. At the first visit, he is offered the campaign's team.
/// </summary>
public sealed class LastPvpTeam(IPvpModeTeams teams, IPvpModeStorage storage, IWarmodeStorage campaign, IHeroesHealthProvider health)
    : ObjectUnderProfiler
{
    private const int Places = 3;

    private IReadOnlyList<string> team => storage.lastAttackTeam.Count > 0 ? storage.lastAttackTeam : campaign.usualTeam;

    public void Remember() => storage.lastAttackTeam = teams.attackTeam;

    public void Forget(string heroId) => storage.lastAttackTeam = [.. team.Where(id => id != heroId)];

    public void TakePlaces()
    {
        foreach (string heroId in team)
            if (teams.attackTeam.Count < Places && health.GetHeroHealth(heroId) >= health.GetHeroMaxHealth(heroId))
                teams.TryAddHeroToAttackTeam(heroId, silent: true, static _ => { });
    }
}
