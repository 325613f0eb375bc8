using Viruzurive.Player.Money;

namespace Viruzurive.Player.City;

public interface IBuildingsUpgradeSpeedUpConfig
{
    /// <summary>Seconds of building that one price buys off.</summary>
    int buildingUpgradeSpeedUpInterval { get; }
    IBill buildingUpgradeSpeedUpPrice { get; }
}
