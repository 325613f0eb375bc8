/*
 * Opens the daily bonus as an automatic event and hands over OnEventShown, so the controller can
 * report back to the base class.
 */
using Viruzurive.Game.Metagame.AutoEvents;

namespace Viruzurive.Game.Metagame.Economy.DailyBonus;

public sealed class DailyBonusAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IDailyBonusController dailyBonusController) : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent() => dailyBonusController.Activate(OnEventShown);
}
