using Viruzurive.Player.Rewards;

namespace Viruzurive.PlayerView.Gifts.DailyBonus;

/// <summary>A day in the calendar of daily gifts.</summary>
public interface IDailyBonus
{
    string headerId { get; }
    string nameId { get; }

    /// <summary>The number beside the gift's picture; -1 for none.</summary>
    int amount { get; }

    /// <summary>The day's number, counted from 1.</summary>
    string index { get; }
    IDailyBonusIconResource iconResource { get; }
    IReward reward { get; }
}

public enum DailyBonusDayType
{
    Claimed = 0,
    Today = 1,
    Upcoming = 2,
}

/// <summary>A day of the calendar as the week's window shows it.</summary>
public interface IDailyBonusInfo
{
    string headerId { get; }
    string nameId { get; }
    string indexInWeek { get; }
    int amount { get; }
    IDailyBonusIconResource iconResource { get; }
    DailyBonusDayType type { get; }

    /// <summary>Whether the picture shows a chest. Money that comes with the chest doesn't change that.</summary>
    bool isChest { get; }
}
