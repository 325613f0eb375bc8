namespace Viruzurive.Player.Shop;

public interface IChestsDiscountStorage
{
    void SetActiveChestsDiscount(string chestId, int startTime);

    /// <returns>An empty id when there is no discount.</returns>
    (string chestId, int startTime) GetActiveChestsDiscount();
}
