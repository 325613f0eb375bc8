/*
 * Raises a tutorial event when the handler reports a changed amount of VIP points; Tell is there
 * to drop the number, so a report of any amount counts.
 */
using Viruzurive.PlayerView.Shop.Vip;

namespace Viruzurive.Metagame.Lessons.InTown;

/// <summary>Comes when the player has received his first VIP points.</summary>
[TutorialEvent("City Builder", "First Vip Points Received")]
public sealed class FirstVipPointsReceivedEvent : SingleEvent
{
    public FirstVipPointsReceivedEvent(IGameServicesProvider serviceProvider, string parameters)
    {
        IVipPointsChangesHandler album = serviceProvider.Require<IVipPointsChangesHandler>();
        Listen(() => album.OnVipPointsAmountChanged += Tell, () => album.OnVipPointsAmountChanged -= Tell);

        void Tell(int points) => Raise();
    }
}
