using Viruzurive.Player.City;
using Viruzurive.Player.Tower;

namespace Viruzurive.Metagame.Tower;

/// <summary>Reports that a climb is under way, or that the next one is free.</summary>
public sealed class TowerErrand : TownErrand
{
    private readonly ITowerStorage tower;
    private readonly ITowerFreeEntrance freeEntrance;

    public TowerErrand(ITowerStorage tower, ITowerFreeEntrance freeEntrance)
    {
        (this.tower, this.freeEntrance) = (tower, freeEntrance);
        Listen(() => freeEntrance.OnUnlocked += TellChange, () => freeEntrance.OnUnlocked -= TellChange);
    }

    public override int amount => tower.isTowerStarted || freeEntrance.unlocked ? 1 : 0;
}
