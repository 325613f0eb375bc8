namespace Viruzurive.Player.City;

/// <summary>The levels of all heroes together.</summary>
public interface ICityLevelProvider
{
    event Action<int> OnCityLevelChanged;

    int currentCityLevel { get; }
}
