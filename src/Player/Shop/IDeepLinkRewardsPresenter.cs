namespace Viruzurive.Player.Shop;

public delegate void DeepEntranceCheckedDelegate(bool rewardApplied);

public interface IDeepLinkRewardsPresenter
{
    /// <summary>Gives what the link promises by which the player came, once.</summary>
    void CheckDeepLinkEntrance(DeepEntranceCheckedDelegate? checkedCallback);
}
