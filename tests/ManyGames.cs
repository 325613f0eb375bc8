using System.Runtime.CompilerServices;
using Viruzurive.Art.Baking;
using Viruzurive.Engine.Stages;

namespace Viruzurive.Tests;

/// <summary>
/// Settings for the tests, which play hundreds of short games in many window sizes. The games are the same in each run;
/// VIRUZURIVE_TEST_SEED=2 gives others.
/// </summary>
internal static class ManyGames
{
    [ModuleInitializer]
    internal static void Prepare()
    {
        if (int.TryParse(Environment.GetEnvironmentVariable("VIRUZURIVE_TEST_SEED"), out int seed))
            Stage.seed = seed;
        DataLoader.tidiesMemory = false;
        // The tests' cache for pictures is larger than a player's. Otherwise the games would push each other's pictures out, and draw them
        // anew in every run.
        PictureCache.mostBytes = 5_000_000_000;
    }
}
