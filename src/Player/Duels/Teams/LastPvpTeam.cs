using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Player.Duels.Teams;

/// <summary>
/// Remembers the player's attack team, and offers it again at his next visit, without the heroes who are hurt. At the first visit, he is
/// offered the campaign's team.
/// </summary>
public sealed class LastPvpTeam(IPvpModeTeams teams, IPvpModeStorage storage, IWarmodeStorage campaign, IHeroesHealthProvider health)
    : ObjectUnderProfiler
{
    private const int Places = 3;

    public void Remember() => storage.lastAttackTeam = teams.attackTeam;

    public void TakePlaces()
    {
        foreach (string heroId in storage.lastAttackTeam.Count > 0 ? storage.lastAttackTeam : campaign.usualTeam)
            if (teams.attackTeam.Count < Places && health.GetHeroHealth(heroId) >= health.GetHeroMaxHealth(heroId))
                teams.TryAddHeroToAttackTeam(heroId, silent: true, static _ => { });
    }
}
