using System.Runtime.CompilerServices;
using Viruzurive.Art.Baking;

namespace Viruzurive.Tests;

/// <summary>The tests play hundreds of short games, and at more sizes than any player.</summary>
internal static class ManyGames
{
    [ModuleInitializer]
    internal static void Prepare()
    {
        DataLoader.tidiesMemory = false;
        PictureCache.mostBytes = 5_000_000_000;   // in a player's room for pictures they would push each other out, and be drawn anew in every run
    }
}
