using Viruzurive.Player.City;

namespace Viruzurive.PlayerView.Profile.Cloud;

/// <summary>The city before there is one.</summary>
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
