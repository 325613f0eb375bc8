namespace Viruzurive.Player.Money;

/// <summary>Where an icon of a currency or a product is shown.</summary>
public enum IconPurpose
{
    Default = 0,
    TowerLadderReward = 1,
    TowerEndReward = 2,
    QuestsReward = 3,
    AchievementReward = 4,
    BuildingPrice = 5,
    CityViewResource = 6,
    InProvinceIcon = 7,
    ProivnceInfoIncome = 8,
    SpeedUpIcon = 9,
    BuyRequestPrice = 10,
    Victory = 11,
    ShopPackIcon = 12,
    ProductTypeIcon = 13,
    PremiumSubscription = 14,
    CoinsPackIcon = 15,
    PvpRank = 16,
    GameEvents = 17,
    OfferPrice = 18,
}
