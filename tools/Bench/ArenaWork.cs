/*
 * Times two waits by the wall clock. Take builds a town page, asks for the arena and steps the
 * stage until the hall is no longer closed; then it decides 48 gladiator fights one after another.
 * The figures come in the order of names.
 */
using System.Diagnostics;
using Viruzurive.Core.Configs;
using Viruzurive.Core.Services;
using Viruzurive.Core.Windows;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery;
using Viruzurive.Game.Start;
using Viruzurive.Metagame.Arenas.Gladiators;
using Viruzurive.Metagame.Arenas.Hall;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.Arenas.Gladiators;
using Viruzurive.Player.City;

namespace Viruzurive.Bench;

/// <summary>
/// Measures how long a player waits in the arena: for the hall when he first enters it, and for the end of a fight that he doesn't watch.
/// </summary>
internal sealed class ArenaWork : IMeasurement
{
    private const int Fights = 48;

    public IReadOnlyList<string> names => ["arena_hall_ms", "arena_first_bet_ms", "arena_bet_ms_p50", "arena_bet_ms_p99"];

    public IEnumerable<Figure> Take()
    {
        using Stage stage = new();
        GalleryPages.Find("town-95")!.Build(stage);
        stage.Run(1);
        IGameServicesProvider services = stage.world.scenes.Find<GameRunner>()!.servicesProvider;
        long start = Stopwatch.GetTimestamp();
        services.Require<ICityBuilderActionActivator>().ActivateAction(CityBuilderAction.Arena, "Colliseum");
        // At least one step follows the request. A view that doesn't exist yet fails the pattern
        // just as a closed one does, so the time includes its creation.
        do stage.Step();
        while (stage.world.scenes.Find<ArenaView>() is not { state: not State.Closed });
        yield return new("arena_hall_ms", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms");

        IReadOnlyList<GladiatorPair> pairs = services.Require<IConfigsRepository>().GetConfig<IGladiatorConfig>("")!.pairs;
        double[] fights = new double[Fights];
        for (int i = 0; i < Fights; i++)
        {
            start = Stopwatch.GetTimestamp();
            // The pairs take turns and the index serves as the seed, so each run measures the same
            // fights. Wait blocks until the fight is decided, which keeps fights from overlapping.
            GladiatorFight.AttackersWin(pairs[i % pairs.Count], i).Wait();
            fights[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        // Must be read before the sort, which would move the first fight's time elsewhere.
        yield return new("arena_first_bet_ms", fights[0], "ms");
        Array.Sort(fights);
        yield return new("arena_bet_ms_p50", fights[Fights / 2], "ms");
        // By nearest rank, 99 % of 48 is 47.52, rounded up to 48: the last of the sorted times.
        yield return new("arena_bet_ms_p99", fights[^1], "ms");
    }
}
