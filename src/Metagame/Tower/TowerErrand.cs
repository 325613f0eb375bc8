using Viruzurive.Player.City;
using Viruzurive.Player.Tower;

namespace Viruzurive.Metagame.Tower;

/// <summary>Reports that a climb is under way, that its prize hasn't been taken yet, or that the next one is free.</summary>
public sealed class TowerErrand : TownErrand
{
    private readonly ICityBuildingStructure houses;
    private readonly ITowerStorage tower;
    private readonly ITowerFreeEntrance freeEntrance;
    private readonly Glances glances;

    public TowerErrand(ICityBuildingStructure houses, ITowerStorage tower, ITowerFreeEntrance freeEntrance, Glances glances)
    {
        (this.houses, this.tower, this.freeEntrance, this.glances) = (houses, tower, freeEntrance, glances);
        ListenTo(glances);
        ListenTo(houses);
        Listen(() => freeEntrance.OnUnlocked += TellChange, () => freeEntrance.OnUnlocked -= TellChange);
    }

    public override bool waits =>
        houses.Offers(CityBuilderAction.Tower)
        && (tower.isTowerFinished || glances.CountNew(CityBuilderAction.Tower, tower.isTowerStarted || freeEntrance.unlocked ? 1 : 0) > 0);
}
