/*
 * Offers the daily gift as an automatic event of the main screen, passing OnEventShown as the
 * callback that the controller calls once the window has closed or no gift is due.
 */
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Gifts.DailyBonus;

public sealed class DailyBonusAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IDailyBonusController dailyBonusController)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent() => dailyBonusController.Activate(OnEventShown);
}
