/*
 * Compares the pass's reward tables with the lists of currencies, items, chests and heroes. Run
 * reads all five configs, gathers the known ids by reward type, then walks each season stage by
 * stage and tests the rewards of a stage together. Findings go to the ContentReport that the
 * caller hands in, and the class keeps no state between runs.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Content;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Pass;

/// <summary>Checks that every stage of the pass gives something that exists, and less gold than opening the stage costs.</summary>
public sealed class BattlePassCheck : IContentCheck
{
    private const string File = "Metagame/BattlePassConfig.json";

    public void Run(ContentReport report)
    {
        // The tests compare the configs with each other, so one that is null ends the run. The ||
        // stops at the first null, and the configs after it aren't read.
        if (
            report.Read<BattlePassParametersConfig>(File) is not { } pass
            || report.Read<CurrenciesParametersConfig>("Metagame/Currencies.json") is not { } currencies
            || report.Read<LootboxesParametersConfig>("Metagame/Lootboxes.json") is not { } chests
            || report.Read<InventoriesParametersConfig>("Metagame/Heroes/Inventories.json") is not { } things
            || report.Read<HeroPropertiesConfig>("Configs/Heroes.json") is not { } heroes
        )
            return;
        // An id counts only within its own type, so a chest's id under Hero is a fault. The test
        // below indexes this by reward.type, so a new type needs an entry here.
        Dictionary<BattlePassRewardType, string[]> given = new()
        {
            [BattlePassRewardType.Resource] = [.. currencies.records.Select(static currency => currency.id)],
            [BattlePassRewardType.Inventory] = [.. things.inventories.Select(static thing => thing.id)],
            [BattlePassRewardType.Lootbox] =
            [
                .. chests.simpleLootboxes.Select(static chest => chest.id),
                .. chests.mysticLootboxes.Select(static chest => chest.id),
            ],
            [BattlePassRewardType.Hero] = [.. heroes.heroes.Select(static hero => hero.id)],
        };
        report.Count("seasons of the pass", pass.seasons.Length);
        if (pass.seasons.Length == 0)
            report.Fault(File, "seasons", "there is none.");
        foreach (BattlePassSeasonParametersConfig season in pass.seasons)
            for (int stage = 1; stage <= season.ordinaryRewards.Length; stage++)
            {
                // Stage 1 is at index 0. Skip and Take give nothing when the guild's row is
                // shorter, where an index would throw.
                BattlePassRewardParametersConfig[] rewards =
                [
                    season.ordinaryRewards[stage - 1],
                    .. season.guildRewards.Skip(stage - 1).Take(1),
                ];
                void Fault(string reason) => report.Fault(File, $"season {season.id}, stage {stage}", reason);

                foreach (BattlePassRewardParametersConfig reward in rewards)
                    if (reward.amount < 1 || !given[reward.type].Contains(reward.rewardId))
                        Fault($"gives {reward.amount} of {reward.type} \"{reward.rewardId}\".");
                // Both rows count together, as a member gets both rewards. With a price of 200,
                // 150 and 50 gold are a fault, while 150 and 49 pass.
                if (
                    rewards.Where(static reward => reward.rewardId == CurrencyIds.Gold).Sum(static reward => reward.amount)
                    >= pass.unlockStagePrice
                )
                    Fault("gives back the gold that opens it.");
            }
    }
}
