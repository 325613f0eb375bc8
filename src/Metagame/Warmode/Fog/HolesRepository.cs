/*
 * Decides which holes in the fog open and which provinces are still hidden. ShowHoles opens the
 * holes that storage knows as burnt and starts to burn those whose provinces the player now owns.
 * A counter follows the running animations, and OnHoleAnimationsFinished is raised when it falls
 * back to zero.
 */
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Fog;

public interface IFogOfWar
{
    /// <returns>Whether the province is still hidden.</returns>
    bool Contains(int provinceId);
}

public interface IHoleAnimationsHandler
{
    event Action OnHoleAnimationsFinished;
    bool isAnimationsRunning { get; }
}

public interface IHolesRepository : IFogOfWar
{
    event Action OnHoleAnimationsFinished;

    /// <summary>Starts to burn the holes that are due, and opens those that have burnt before.</summary>
    /// <returns>Whether something burns now.</returns>
    bool ShowHoles();
}

public sealed class HolesRepository(IProvincesProvider provincesProvider, IHolesStorage holesStorage)
    : ObjectUnderProfiler,
        IHolesRepository,
        IHoleAnimationsHandler,
        IReleasable
{
    private readonly List<IHole> holes = [];
    private int holeAnimationsRunning;

    public event Action? OnHoleAnimationsFinished;

    public bool isAnimationsRunning => holeAnimationsRunning > 0;

    public void AddHole(IHole hole) => holes.Add(hole);

    /// <summary>
    /// Fog is the default: a province that no burnt hole unlocks is hidden. If a burnt hole unlocks
    /// 4 and 5, the answer is false for 4 and true for 6. Storage is asked, not the picture, so a
    /// province counts as uncovered from the moment its hole starts to burn.
    /// </summary>
    public bool Contains(int provinceId) =>
        !holes.Exists(hole => holesStorage.IsBurnt(hole.id) && hole.unlockedProvincesIds.Contains(provinceId));

    public bool ShowHoles()
    {
        bool started = false;
        // The |= calls TryToShow for every hole, even after one has started. A search that stops
        // at the first hit would leave the others unburnt.
        foreach (IHole hole in holes)
            started |= TryToShow(hole);
        return started;
    }

    public void Release()
    {
        foreach (IHole hole in holes)
            hole.OnHoleAnimationFinished -= EndAnimation;
        holes.Clear();
    }

    private bool TryToShow(IHole hole)
    {
        if (holesStorage.IsBurnt(hole.id))
        {
            hole.ShowBurnt();
            return false;
        }
        // A province that isn't found counts as not owned. A hole with no connected provinces
        // passes and burns at the first call.
        if (!hole.connectedProvincesIds.All(id => provincesProvider.GetProvinceBy(id) is { belongToUser: true }))
            return false;
        holeAnimationsRunning++;
        hole.OnHoleAnimationFinished += EndAnimation;
        holesStorage.SetBurnt(hole.id, true); // whoever leaves while it burns finds it burnt
        hole.ShowBurning();
        return true;
    }

    private void EndAnimation()
    {
        // With three holes burning the count goes 3, 2, 1, 0, and listeners hear of it once, at
        // the end.
        if (--holeAnimationsRunning == 0)
            OnHoleAnimationsFinished?.Invoke();
    }
}
