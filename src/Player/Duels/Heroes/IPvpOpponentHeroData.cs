namespace Viruzurive.Player.Duels.Heroes;

/// <summary>Somebody else's hero, as the server describes him: his gifts without what he wears.</summary>
public interface IPvpOpponentHeroData
{
    string heroId { get; }
    int level { get; }
    int experience { get; }
    int luck { get; }
    int might { get; }
    int intelligence { get; }
    int regeneration { get; }
    int vitality { get; }
    int dexterity { get; }

    /// <summary>The hero's equipment; null when he wears nothing.</summary>
    IReadOnlyList<IPvpOpponentHeroInventoryData>? inventories { get; }
}

public interface IPvpOpponentHeroInventoryData
{
    string inventoryId { get; }
    int level { get; }
    int amount { get; }
    int slotIndex { get; }
}

/// <summary>The bonus that defends another player's gate.</summary>
public interface IPvpDefendersBonusData
{
    string bonusId { get; }
    int bonusLevel { get; }
}
