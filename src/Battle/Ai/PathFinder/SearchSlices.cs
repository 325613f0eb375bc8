using System.Collections;
using Viruzurive.Common.Routines;

namespace Viruzurive.Battle.Ai.PathFinder;

/// <summary>Spreads a search over several frames, so that the game doesn't stop meanwhile.</summary>
public static class SearchSlices
{
    private const float SliceMilliseconds = 4;

    public static IEnumerator InSlices(this IEnumerator search) => search.RunCoroutineWithTimeoutYields(SliceMilliseconds);
}
