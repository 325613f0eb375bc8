using Viruzurive.Metagame.Arenas.Gladiators;
using Viruzurive.Player.Arenas.Gladiators;

namespace Viruzurive.Bench.Arena;

/// <summary>Lets the pairs of gladiators fight, to check that neither side is a safe bet.</summary>
internal static class Pairs
{
    public static void Print(IEnumerable<GladiatorPair> pairs, int fights, int threads)
    {
        Console.WriteLine("\n| pair | the attackers win % |\n|---|---|");
        foreach (GladiatorPair pair in pairs)
            Console.WriteLine(
                $"| {pair.id} | {100.0 * Enumerable.Range(1, fights).AsParallel().WithDegreeOfParallelism(threads).Count(seed => GladiatorFight.Decide(pair, seed * 7907)) / fights:0} |"
            );
    }
}
