using Viruzurive.PlayerView.Shop.Vip;

namespace Viruzurive.Metagame.Lessons.InTown;

/// <summary>The album has got its first stamps.</summary>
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
