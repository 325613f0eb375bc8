namespace Viruzurive.Game.Metagame.BattleSetup.Boosters;

public interface IBooster
{
    string nameId { get; }
    BoosterType boosterType { get; }
    int price { get; }
    string currencyName { get; }

    /// <summary>Of the city.</summary>
    int unlockLevel { get; }
    string tooltipId { get; }
    float GetValueForLevel(int level);
}

/// <summary>A booster is known everywhere by its place in this list.</summary>
public interface IBoostersRepository
{
    int boostersTotal { get; }
    IBooster GetBoosterByIndex(int index);
}
