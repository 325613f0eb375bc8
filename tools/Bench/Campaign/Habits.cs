/*
 * Plays one visit with simple fixed choices, as a list of actions that each need nothing but the
 * game. The order in All matters: battles come before quest rewards, lootboxes are queued before
 * OpenChests empties the queue, and equipment is improved last with the money that is left. The
 * actions share no fields and pass results on only through the game's own repositories.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Configs;
using Viruzurive.Core.Device;
using Viruzurive.Core.Services;
using Viruzurive.Game.Metagame.Economy;
using Viruzurive.Game.Metagame.Economy.DailyBonus;
using Viruzurive.Game.Metagame.Economy.Lootboxes;
using Viruzurive.Game.Metagame.Economy.Payments;
using Viruzurive.Game.Metagame.Economy.ReturnersGifts;
using Viruzurive.Game.Metagame.Economy.Rewards;
using Viruzurive.Game.Metagame.Equipment;
using Viruzurive.Game.Metagame.Heroes;
using Viruzurive.Game.Metagame.Heroes.Health;
using Viruzurive.Game.Metagame.Heroes.LevelUp;
using Viruzurive.Game.Metagame.Quests.Slots;
using Viruzurive.Game.Metagame.Quests.Statistics;
using Viruzurive.Game.Start.Windowless;

namespace Viruzurive.Bench.Campaign;

/// <summary>Something that a player does at each visit, with the classes that the windows call. A feature that is worth playing adds a line to <see cref="All"/>.</summary>
internal static class Habits
{
    /// <summary>
    /// Caps the battles in one call of Conquer, even if every one is won.
    /// </summary>
    private const int MostBattles = 8;
    /// <summary>
    /// The average share of health that the team needs before each battle.
    /// </summary>
    private const float LeastHealth = .6f;

    public static readonly Action<WindowlessGame>[] All = [TakeDailyGift, TakeReturnersGift, Conquer, TakeQuestRewards, OpenChests, ImproveEquipment];

    private static void TakeDailyGift(WindowlessGame game)
    {
        // The reset has to come before the check, and the day has to be counted before the bonus
        // is applied.
        game.Get<IDailyBonusStatusProvider>().ResetCheck();
        IDailyBonusModel model = game.Get<IDailyBonusModel>();
        if (!model.isDailyBonusReady) return;
        model.CountCurrentDayIndex();
        model.ApplyBonus(null);
    }

    private static void TakeReturnersGift(WindowlessGame game)
    {
        IReturnersGiftsStorage storage = game.Get<IReturnersGiftsStorage>();
        if (game.Get<IConfigsRepository>().GetConfig<IReturnersGiftsConfig>("")!.GetGiftSettingsBy(storage.activeGiftId) is not { } gift) return;
        // The lootbox is only queued here; OpenChests gives out its contents.
        game.Get<ILootboxesRepository>().AddPendingLootbox(gift.lootboxId);
        storage.activeGiftId = "";
    }

    private static void TakeQuestRewards(WindowlessGame game)
    {
        foreach (IQuestsManager quests in QuestsLoadingOperation.Kinds.Select(kind => game.Get<IQuestsManager>(kind)))
            for (int slot = 0; slot < quests.activeQuestsTotal; slot++) quests.ApplyQuestReward(slot, null);
    }

    /// <summary>Takes one province after the other while the heroes are well, and their new levels between them. A lost battle is enough for an evening.</summary>
    private static void Conquer(WindowlessGame game)
    {
        using WindowlessBattles battles = new(game);
        IHeroesHealthProvider health = game.Get<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
        // Always picks the gift at index 0, without comparing the two offers.
        HeroesLevelUpModel levels = new(game.Get<IHeroesRepository>(), game.Get<IHeroesStorage>(), game.Get<HeroPropertiesHelper>(), game.Get<IInterpreter>(),
            game.Get<IHeroesStatistics>(), game.Get<IRandom<float>>());
        for (int battle = 0; battle < MostBattles; battle++)
        {
            while (levels.hasUpgradedHeroes) levels.UpgradeHero(0);
            IReadOnlyList<string> team = battles.attack.team;
            // Compares the sum of the shares with .6 for each hero: 1, .5 and .2 make 1.7, less
            // than the 1.8 that three heroes need, so he stops. The cast to float prevents an
            // integer division, which would turn every wounded hero's share into 0.
            if (team.Count == 0 || team.Sum(id => (float)health.GetHeroHealth(id) / health.GetHeroMaxHealth(id)) < LeastHealth * team.Count) return;
            // Adding the battle's number gives each battle of the visit its own seed even if the
            // clock stands still.
            if (battles.attack.targets.FirstOrDefault() is not { } target || !battles.Fight(target, seed: game.clock.gameTime + battle)) return;
        }
    }

    private static void OpenChests(WindowlessGame game)
    {
        ILootboxesRepository chests = game.Get<ILootboxesRepository>();
        // Relies on OpenLootbox removing the first entry. A lootbox without income is opened all
        // the same, but no reward is built for it.
        while (chests.pendingLootboxesTotal > 0)
            if (chests.OpenLootbox(chests.GetPendingLootboxAt(0).type)!.income is { } bonus)
                game.Get<IRewardBuilder>().BuildFrom(bonus, null, null, null, null).Apply(null, ignoreLimits: true, null, null);
    }

    private static void ImproveEquipment(WindowlessGame game)
    {
        IInventoryRepository equipment = game.Get<IInventoryRepository>();
        // Each item rises by at most one level per call. The price is checked against the purse
        // anew for each item, so earlier upgrades can leave too little for later ones. The upgrade
        // runs as the payment's callback.
        foreach (string id in equipment.availableInventories)
            if (equipment.CanUpgradeInventory(id) && equipment.GetInventory(id)!.nextLevelPrice is { } price && game.Get<ICurrencyRepository>().CanPayBill(price))
                game.Get<IInGamePaymentTransaction>().PerformPayment(new SimpleInGamePayment(price), _ => equipment.UpgradeInventory(id));
    }
}
