using Viruzurive.Game.Metagame.Economy;

namespace Viruzurive.Game.Metagame.City;

public interface IBuildingsUpgradeSpeedUpConfig
{
    /// <summary>Seconds of building that one price buys off.</summary>
    int buildingUpgradeSpeedUpInterval { get; }
    IBill buildingUpgradeSpeedUpPrice { get; }
}
