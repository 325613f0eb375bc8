using Viruzurive.Battle.Rules.Units;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Events;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Battles;

/// <summary>
/// Applies what the end of a battle for a province changes: who owns it, what was won, and how the heroes are. All of it happens within one
/// call, so that one save holds it. Battles that are played without a window use it too.
/// </summary>
public sealed class ProvinceBattleResult(IGameServicesProvider services, IProvince province)
{
    private const int NoRewardYet = -1;

    private readonly IWarmodeStorage storage = services.Require<IWarmodeStorage>();
    private readonly IRewardBuilder rewardBuilder = services.Require<IRewardBuilder>();
    private readonly IRewardInfoBuilder rewardInfoBuilder = services.Require<IRewardInfoBuilder>();
    private readonly RoomForReward room = new(services);
    private readonly IUserStatistics statistics = services.Require<IUserStatistics>();
    private readonly IGameConfig config = services.Require<IConfigsRepository>().GetConfig<IGameConfig>("")!;
    private readonly HeroesHealthProvider health = services.Require<HeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
    private readonly IClock clock = services.Require<IClock>();

    /// <summary>What the battle has brought.</summary>
    public IRewardInfo? rewardInfo { get; private set; }

    /// <summary>Says what of it found no room; empty when all of it has come in.</summary>
    public string lackOfRoom { get; private set; } = "";

    /// <summary>
    /// Whether the battle is against an enemy army. A victory removes the army; the player gets the province only if he has owned it
    /// before.
    /// </summary>
    private bool isAgainstArmy => province.hasEnemyArmy;

    /// <param name="objects">What game events have hidden on the field.</param>
    /// <returns>What the victory has changed.</returns>
    public ProvinceVictory Win(IGameEventObjectsPresent? objects)
    {
        storage.lastLostBattleRewardTime = NoRewardYet;
        bool wasConquered = storage.GetProvinceWasConquestByUser(province.id);
        if (isAgainstArmy)
        {
            statistics.armiesDefeated++;
            storage.RemoveActiveArmy();
            if (!wasConquered)
            {
                Give(rewardText: null, objects);
                return ProvinceVictory.ArmyOnly;
            }
        }
        if (!wasConquered)
        {
            Give(province.rewardConfig, objects);
            storage.mercenariesSelectionSet = "";
        }
        province.belongToUser = true;
        storage.freshConquest = province.id;
        storage.SetProvinceEnemyDefenders(province.id, null);
        storage.SetWinStreak(Math.Max(storage.GetWinStreak(), 0) + 1);
        statistics.grabProvincesTotal++;
        if (wasConquered)
            Give(rewardText: null, objects);
        return wasConquered ? ProvinceVictory.Regained : ProvinceVictory.Conquered;
    }

    public void Lose()
    {
        if (isAgainstArmy)
            return;
        int last = storage.lastLostBattleRewardTime;
        if (last == NoRewardYet || clock.gameTime - last >= config.lostBattleRewardCooldown)
        {
            Give(province.lostBattleRewardConfig, objects: null);
            storage.lastLostBattleRewardTime = clock.gameTime;
        }
        CountLoss();
    }

    public void GiveUp()
    {
        if (!isAgainstArmy)
            CountLoss();
    }

    /// <summary>Saves the heroes' health after the battle. A hero whom the bonus heals completely keeps his former record.</summary>
    /// <param name="bonus">The share of full health that each hero gets back at once.</param>
    public void SaveHeroesHealth(IEnumerable<Unit> team, float bonus)
    {
        foreach (Unit unit in team)
        {
            // Health can fall below 0 after a heavy blow, but a saved value below 0 stands for a healthy hero.
            float left = unit.maxhp * bonus + Math.Max(0, unit.hp);
            if (left >= unit.maxhp || IsMercenary(unit.name))
                continue;
            storage.SetHeroHealth(unit.name, (int)left);
            if (!health.canHeal)
                continue;
            storage.SetHeroHealUpdateTime(unit.name, clock.gameTime);
            storage.SetHeroHealStartTime(unit.name, clock.gameTime);
        }
    }

    /// <summary>Dismisses the mercenary who was hired for this battle.</summary>
    public void ReleaseMercenary(IReadOnlyList<string> team)
    {
        string mercenary = storage.selectedMercenaryId;
        if (mercenary.Length == 0 || !team.Contains(mercenary))
            return;
        storage.RemoveAttackTeamHero(mercenary);
        storage.selectedMercenaryId = "";
        storage.mercenaryPaymentPerformed = false;
        storage.mercenariesSelectionSet = "";
    }

    private bool IsMercenary(string heroId) => heroId == storage.selectedMercenaryId;

    private void CountLoss()
    {
        storage.SetLastLostBattleProvinceId(province.id);
        storage.SetWinStreak(Math.Min(storage.GetWinStreak(), 0) - 1);
    }

    private void Give(string? rewardText, IGameEventObjectsPresent? objects)
    {
        IReward? text = string.IsNullOrEmpty(rewardText) ? null : rewardBuilder.BuildFrom([rewardText]);
        IReward reward = rewardBuilder.BuildFrom(text?.income, text?.lootboxes, text?.inventories, text?.heroes, objects);
        // All is told first, since applying the reward empties it and fills the stores.
        rewardInfo = rewardInfoBuilder.BuildFor(reward, RewardInfoPurpose.Warmode);
        lackOfRoom = room.TellLackFor(reward);
        reward.Apply(new RewardApplyWithoutEffectsParametersConfig(), ignoreLimits: false, null, null);
    }
}

public enum ProvinceVictory
{
    Conquered,
    Regained,
    ArmyOnly,
}
