using Viruzurive.Game.Metagame.Events.GameEvents;

namespace Viruzurive.Game.Metagame.Economy.Rewards;

public interface IRewardBuilder
{
    /// <summary>One reward of several texts. Its chests are drawn now, not when it is granted.</summary>
    IReward BuildFrom(IEnumerable<string?> parameters);
    IReward BuildFrom(IIncome? income, ILootboxesPresent? lootboxes, IInventoriesPresent? inventories, IHeroesPresent? heroes, IGameEventObjectsPresent? objectsPresent);

    /// <summary>Writes a reward as a text that gives the same one when it is read.</summary>
    string Serialize(IReward reward);
}
