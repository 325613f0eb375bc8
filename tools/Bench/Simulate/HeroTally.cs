/*
 * Holds plain sums: PlayedMatch fills one tally per unit, Simulation merges them by hero through
 * Add, and averages are made only when a row is printed.
 */
namespace Viruzurive.Bench.Simulate;

/// <summary>The results of one fighter in many matches.</summary>
internal sealed class HeroTally
{
    /// <summary>
    /// Counts units, so a hero who stands in both teams adds two for one match.
    /// </summary>
    public int Matches { get; set; }
    public int Wins { get; set; }
    public int Draws { get; set; }
    public int Turns { get; set; }
    public int Damage { get; set; }
    public int Healing { get; set; }
    public int Kills { get; set; }
    public int Deaths { get; set; }
    public Dictionary<string, int> Casts { get; } = [];

    public void Add(HeroTally other)
    {
        (Matches, Wins, Draws, Turns) = (Matches + other.Matches, Wins + other.Wins, Draws + other.Draws, Turns + other.Turns);
        (Damage, Healing, Kills, Deaths) = (Damage + other.Damage, Healing + other.Healing, Kills + other.Kills, Deaths + other.Deaths);
        foreach ((string spell, int casts) in other.Casts)
            Casts[spell] = Casts.GetValueOrDefault(spell) + casts;
    }
}
