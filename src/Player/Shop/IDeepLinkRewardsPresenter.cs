namespace Viruzurive.Player.Shop;

public interface IDeepLinkRewardsPresenter
{
    /// <summary>Gives what the link promises by which the player came, once.</summary>
    /// <param name="checkedCallback">Called at once when there is nothing to give.</param>
    void CheckDeepLinkEntrance(Action? checkedCallback);
}
