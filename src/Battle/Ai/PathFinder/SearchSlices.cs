using System.Collections;
using Viruzurive.Common.Routines;

namespace Viruzurive.Battle.Ai.PathFinder;

/// <summary>Searches share the frame with everything else that moves.</summary>
public static class SearchSlices
{
    private const float SliceMilliseconds = 4;

    public static IEnumerator InSlices(this IEnumerator search) => search.RunCoroutineWithTimeoutYields(SliceMilliseconds);
}
