using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Tokens;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Simulation;

/// <summary>How a simulated match went.</summary>
public sealed class MatchSimulatorStatistic : ObjectUnderProfiler
{
    private const int LeastEntries = 3;
    private const int FillerOfTeam1 = 10;
    private const int FillerOfTeam2 = 11;

    private readonly Match match;

    public MatchSimulatorStatistic(Match match)
    {
        this.match = match;
        team1 = CreateEntries(match.team1, FillerOfTeam1);
        team2 = CreateEntries(match.team2, FillerOfTeam2);
    }

    public bool team1Win { get; private set; }
    public int team1WinRound { get; private set; }
    public bool team2Win { get; private set; }
    public int team2WinRound { get; private set; }

    /// <summary>Whether the match was stopped before anybody had won.</summary>
    public bool draw { get; internal set; }
    public List<UnitStatistic> team1 { get; }
    public List<UnitStatistic> team2 { get; }

    /// <summary>The statistics of a unit. For one that joined later, they are counted but not kept.</summary>
    public UnitStatistic Get(Unit unit) =>
        team1.Find(entry => entry.id == unit.id) ?? team2.Find(entry => entry.id == unit.id) ?? new UnitStatistic(unit.id);

    internal void SetWinner(Team winner)
    {
        if (winner == match.team1)
            (team1Win, team1WinRound) = (true, winner.round);
        else if (winner == match.team2)
            (team2Win, team2WinRound) = (true, winner.round);
    }

    internal void Finish()
    {
        foreach (UnitStatistic entry in (UnitStatistic[])[.. team1, .. team2])
            entry.dead = match.GetUnitById(entry.id) is not { alive: true };
    }

    private static List<UnitStatistic> CreateEntries(Team team, int filler)
    {
        List<UnitStatistic> entries = team.units.ConvertAll(unit => new UnitStatistic(unit.id));
        while (entries.Count < LeastEntries)
            entries.Add(new(filler));
        return entries;
    }

    public sealed class UnitStatistic(int id) : ObjectUnderProfiler
    {
        public int id { get; } = id;

        /// <summary>
        /// The damage that the unit has caused, with one entry for each operation of a spell. The lists of damage received and of healing
        /// are built alike.
        /// </summary>
        public List<int> damageCaused { get; } = [];
        public List<int> damageReceived { get; } = [];
        public List<int> healed { get; } = [];

        /// <summary>How many units this one has killed, those of its own side included.</summary>
        public int killedEnemies { get; internal set; }
        public bool dead { get; internal set; }

        /// <summary>How many tokens of each kind the unit has stepped on.</summary>
        public OrderedDictionary<string, int> tokens { get; } = [];

        /// <summary>The spells that the unit tried to cast, one entry for each attempt.</summary>
        public List<string> usedSpells { get; } = [];
        public int kindred { get; internal set; }
        public int luck { get; internal set; }
        public int evade { get; internal set; }
        public int refill { get; internal set; }

        public void CollectToken(Token? token)
        {
            if (token is not null)
                tokens[token.tokenId] = tokens.GetValueOrDefault(token.tokenId) + 1;
        }
    }
}
