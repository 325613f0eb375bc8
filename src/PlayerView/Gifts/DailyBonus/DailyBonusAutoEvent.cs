using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Gifts.DailyBonus;

public sealed class DailyBonusAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IDailyBonusController dailyBonusController)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    /// <summary>Whoever isn't offered a day's gift would begin the calendar anew.</summary>
    public override AutoEventKind kind => AutoEventKind.Due;

    protected override void RunEvent() => dailyBonusController.Activate(OnEventShown);
}
