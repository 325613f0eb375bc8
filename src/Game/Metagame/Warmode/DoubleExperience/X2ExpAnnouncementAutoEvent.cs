/*
 * Introduces double experience a single time. RunEvent finishes at once if the message was shown
 * before, the feature is still locked or it isn't on now; otherwise it sets the flag and shows the
 * message, which ends the event through OnEventShown.
 */
using Viruzurive.Game.Metagame.AutoEvents;
using Viruzurive.Game.Metagame.Store;

namespace Viruzurive.Game.Metagame.Warmode.DoubleExperience;

/// <summary>Tells of double experience the first time that it is on.</summary>
public sealed class X2ExpAnnouncementAutoEvent(
    IShopStorage shopStorage, IX2ExpAnnouncementTimeProvider timeProvider, IMessageDialog messageDialog, IWidgetsStatusProvider widgetsStatusProvider) : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        if (shopStorage.x2ExpIntroShown || !shopStorage.x2ExpUnlocked || !timeProvider.isAvailable)
        {
            FinishEvent();
            return;
        }
        // X2ExpAnnouncementController.BeginAtOnce reads and sets the same flag, so whichever comes
        // first shows the message.
        shopStorage.x2ExpIntroShown = true;
        messageDialog.ShowMessageId("default/ID_X2EXP_INTRO", OnEventShown);
    }
}
