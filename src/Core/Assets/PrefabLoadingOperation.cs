using Viruzurive.Common.Routines;

namespace Viruzurive.Core.Assets;

/// <summary>Makes a view and registers it. After a view that took long to make, a frame is drawn first.</summary>
public sealed class PrefabLoadingOperation<T>(IViewTemplate<T> prefab, IGameServicesProvider servicesProvider, GameData gameData)
    : ObjectUnderProfiler
    where T : class
{
    private const double LongSeconds = .025;

    public event Action? OnPrefabCreated;

    public IEnumerator Run()
    {
        long start = WorkTime.clock.GetTimestamp();
        T view = prefab.Instantiate(servicesProvider.Require<Transform>(SubsystemIdentity.UI_MANAGER));
        if (WorkTime.clock.GetElapsedTime(start).TotalSeconds > LongSeconds)
            yield return null;
        servicesProvider.Register(view, gameData);
        OnPrefabCreated?.Invoke();
    }
}
