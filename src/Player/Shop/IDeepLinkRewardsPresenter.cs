namespace Viruzurive.Player.Shop;

public interface IDeepLinkRewardsPresenter
{
    /// <summary>Gives the reward of the link with which the player has opened the game. Each link works once.</summary>
    /// <param name="checkedCallback">Called at once when there is nothing to give.</param>
    void CheckDeepLinkEntrance(Action? checkedCallback);
}
