/*
 * Merges rewards by filling one fresh container per kind of content and handing them together to
 * the builder. The input rewards are only read, and a part that a reward lacks is skipped.
 */
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Rewards;

public static class RewardsSum
{
    /// <summary>Puts several rewards into one, without what belongs to game events.</summary>
    /// <returns>None when there is nothing in them.</returns>
    public static IReward? Sum(this IRewardBuilder builder, IEnumerable<IReward> rewards)
    {
        UniversalIncome income = new();
        LootboxPresent lootboxes = new();
        InventoriesPresent inventories = new();
        HeroesPresent heroes = new();
        foreach (IReward reward in rewards)
        {
            // The amount passed is the running total plus this reward's: with 100 held, 50 more
            // passes 150.
            foreach (string currency in reward.income?.currenciesMix ?? [])
                income.AddCurrency(currency, income.GetCurrencyAmount(currency) + reward.income!.GetCurrencyAmount(currency));
            // A missing part makes the limit null, and a comparison with null is false, so the
            // loop doesn't run.
            for (int i = 0; i < reward.lootboxes?.lootboxesTotal; i++)
                lootboxes.AddLootbox(reward.lootboxes.GetLootboxAt(i));
            for (int i = 0; i < reward.inventories?.inventoriesTotal; i++)
                inventories.AddInventory(reward.inventories.GetInventoryIdAt(i), reward.inventories.GetInventoryAmountAt(i));
            for (int i = 0; i < reward.heroes?.heroesTotal; i++)
                heroes.AddHero(reward.heroes.GetHeroIdAt(i), reward.heroes.GetHeroLevelAt(i));
        }
        // Any listed currency makes the sum non-empty, whatever its amount.
        bool isEmpty = !income.currenciesMix.Any() && lootboxes.lootboxesTotal + inventories.inventoriesTotal + heroes.heroesTotal == 0;
        return isEmpty ? null : builder.BuildFrom(income, lootboxes, inventories, heroes, null);
    }
}
