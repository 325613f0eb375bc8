/*
 * Turns each change at the obelisk into a signal for the town's errands. The model's events lead
 * to TellChange, and the number of waiting things is then read from the model through amount, so
 * nothing is counted or stored here.
 */
using Viruzurive.Player.City;
using Viruzurive.PlayerView.Messages.News;

namespace Viruzurive.Metagame.City.Obelisk;

/// <summary>Reminds the player in town of all that waits at the obelisk: deeds to be paid, news, a film, an upgrade.</summary>
public sealed class ObeliskErrand : TownErrand
{
    private readonly IObeliskModel obelisk;

    public ObeliskErrand(ICityBuildingStructure houses, IObeliskModel obelisk)
    {
        this.obelisk = obelisk;
        Listen(() => obelisk.OnAchievementStateChanged += DeedChanged, () => obelisk.OnAchievementStateChanged -= DeedChanged);
        Listen(() => obelisk.OnAchievementAdWatched += TellChange, () => obelisk.OnAchievementAdWatched -= TellChange);
        Listen(() => obelisk.OnNewAdAchievementAvailable += TellChange, () => obelisk.OnNewAdAchievementAvailable -= TellChange);
        Listen(() => obelisk.OnUpgradeStateChanged += TellChange, () => obelisk.OnUpgradeStateChanged -= TellChange);
        Listen(() => obelisk.OnUpgradeStarted += TellChange, () => obelisk.OnUpgradeStarted -= TellChange);
        Listen(() => obelisk.OnNewWatched += NewWatched, () => obelisk.OnNewWatched -= NewWatched);
        ListenTo(houses);
    }

    /// <summary>
    /// Asked of the model at each reading, the same total that the obelisk's badge shows, so the
    /// two agree.
    /// </summary>
    public override int amount => obelisk.pendingEventsTotal;

    /// <summary>
    /// The event brings the changed deed, but the errand needs just the fact of a change, so the
    /// argument is dropped.
    /// </summary>
    private void DeedChanged(IAchievementInfo deed) => TellChange();

    private void NewWatched(INewInfo watched) => TellChange();
}
