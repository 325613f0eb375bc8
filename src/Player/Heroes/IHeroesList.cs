using Viruzurive.Player.Heroes.Health;

namespace Viruzurive.Player.Heroes;

public interface IHeroesFilter
{
    IEnumerable<string> Select(IHeroesRepository heroesRepository);
}

/// <summary>Lets the player choose one of his heroes.</summary>
public interface IHeroesList
{
    event Action? OnReleased;

    /// <param name="healthProvider">None where health doesn't matter.</param>
    /// <param name="selectedCallback">Not called when he chooses nobody.</param>
    void Activate(string headerId, IHeroesFilter filter, IHeroesHealthProvider? healthProvider, Action<string>? selectedCallback);
}
