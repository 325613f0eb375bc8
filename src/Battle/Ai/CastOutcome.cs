using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai;

/// <summary>The effect that a cast would have: both teams before it and after it.</summary>
/// <param name="kills">Whether somebody would die, on either side.</param>
public sealed record CastOutcome(TeamMeasure ownBefore, TeamMeasure ownAfter, TeamMeasure enemyBefore, TeamMeasure enemyAfter, bool kills)
{
    /// <param name="scene">The copy of the caster's match in which the cast has been tried.</param>
    public static CastOutcome Of(Unit caster, Match scene)
    {
        Match match = caster.team.match;
        Team own = caster.team == match.team1 ? scene.team1 : scene.team2;
        return new(
            TeamMeasure.Of(caster.team),
            TeamMeasure.Of(own),
            TeamMeasure.Of(caster.team.opposite),
            TeamMeasure.Of(own.opposite),
            HasNewDead(match, scene)
        );
    }

    private static bool HasNewDead(Match match, Match scene)
    {
        foreach (Unit unit in scene.units)
            if (unit.dead && match.GetUnitById(unit) is { alive: true })
                return true;
        return false;
    }
}
