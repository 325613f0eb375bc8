namespace Viruzurive.Player.Warmode;

/// <summary>Decides which army comes next, where, and when.</summary>
public interface IArmiesSpawner
{
    event Action OnNewArmySpawned;

    /// <summary>The time of the next army has come.</summary>
    event Action OnArmyAppearedAtMap;

    bool hasSpawnedArmy { get; }
    void SpawnArmy();
    void SpawnArmy(string armyId);
}
