using Viruzurive.Player.City;
using Viruzurive.Player.Tower;

namespace Viruzurive.Metagame.Tower;

/// <summary>Reports that a climb is under way, that its prize hasn't been taken yet, or that the next one is free.</summary>
public sealed class TowerErrand : TownErrand
{
    private readonly ICityBuildingStructure houses;
    private readonly ITowerStorage tower;
    private readonly ITowerFreeEntrance freeEntrance;

    public TowerErrand(ICityBuildingStructure houses, ITowerStorage tower, ITowerFreeEntrance freeEntrance)
    {
        (this.houses, this.tower, this.freeEntrance) = (houses, tower, freeEntrance);
        ListenTo(houses);
        Listen(() => freeEntrance.OnUnlocked += TellChange, () => freeEntrance.OnUnlocked -= TellChange);
    }

    public override bool waits =>
        houses.Offers(CityBuilderAction.Tower) && (tower.isTowerStarted || tower.isTowerFinished || freeEntrance.unlocked);
}
