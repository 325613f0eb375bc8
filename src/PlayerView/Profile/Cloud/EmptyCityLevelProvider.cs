using Viruzurive.Player.City;

namespace Viruzurive.PlayerView.Profile.Cloud;

/// <summary>
/// Stands in for the city's level while the player is asked whether to continue an old game, since no city is loaded yet.
/// </summary>
public sealed class EmptyCityLevelProvider : ObjectUnderProfiler, ICityLevelProvider, IReleasable
{
    public event Action<int> OnCityLevelChanged
    {
        add { }
        remove { }
    }

    public int currentCityLevel => 0;

    public void Release() { }
}
