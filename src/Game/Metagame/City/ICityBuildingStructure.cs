namespace Viruzurive.Game.Metagame.City;

/// <summary>All buildings of the player's city.</summary>
public interface ICityBuildingStructure
{
    IReadOnlyCollection<string> buildingsNames { get; }

    /// <returns>None when no building has that name.</returns>
    ICityBuilding? GetBuildingBy(string buildingName);
}
