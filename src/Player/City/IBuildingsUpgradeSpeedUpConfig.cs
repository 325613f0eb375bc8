using Viruzurive.Player.Money;

namespace Viruzurive.Player.City;

public interface IBuildingsUpgradeSpeedUpConfig
{
    /// <summary>The seconds of construction time that can be skipped for one payment of the price.</summary>
    int buildingUpgradeSpeedUpInterval { get; }
    IBill buildingUpgradeSpeedUpPrice { get; }
}
