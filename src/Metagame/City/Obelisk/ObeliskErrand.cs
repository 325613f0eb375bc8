using Viruzurive.Player.City;

namespace Viruzurive.Metagame.City.Obelisk;

/// <summary>Reminds the player in town that a deed is to be paid.</summary>
public sealed class ObeliskErrand : TownErrand
{
    private readonly IObeliskModel obelisk;

    public ObeliskErrand(ICityBuildingStructure houses, IObeliskModel obelisk)
    {
        this.obelisk = obelisk;
        Listen(() => obelisk.OnAchievementStateChanged += DeedChanged, () => obelisk.OnAchievementStateChanged -= DeedChanged);
        ListenTo(houses);
    }

    public override bool waits => obelisk.pendingEventsTotal > 0;

    private void DeedChanged(IAchievementInfo deed) => TellChange();
}
