using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Simulation;

/// <summary>Stands behind a match that nobody watches: bots lead both sides, and nothing that happens matters to anybody else.</summary>
public sealed class WarmodeSimulatorInjection : ObjectUnderProfiler, IBattleInjection
{
    public int GetParticipantHealth(string heroId) => 0;

    public bool IsHeroBot(bool isBot, Team team) => true;
}
