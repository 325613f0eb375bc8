using Viruzurive.Core.Configs;
using Viruzurive.Game.Metagame.Economy;
using Viruzurive.Game.Metagame.Economy.DailyBonus;
using Viruzurive.Game.Metagame.Economy.Lootboxes;
using Viruzurive.Game.Metagame.Economy.Payments;
using Viruzurive.Game.Metagame.Economy.ReturnersGifts;
using Viruzurive.Game.Metagame.Economy.Rewards;
using Viruzurive.Game.Metagame.Equipment;
using Viruzurive.Game.Start.Windowless;

namespace Viruzurive.Bench.Campaign;

/// <summary>Something that a player does at each visit, with the classes that the windows call. A feature that is worth playing adds a line to <see cref="All"/>.</summary>
internal static class Habits
{
    public static readonly Action<WindowlessGame>[] All = [TakeDailyGift, TakeReturnersGift, OpenChests, ImproveEquipment];

    private static void TakeDailyGift(WindowlessGame game)
    {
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
        game.Get<ILootboxesRepository>().AddPendingLootbox(gift.lootboxId);
        storage.activeGiftId = "";
    }

    private static void OpenChests(WindowlessGame game)
    {
        ILootboxesRepository chests = game.Get<ILootboxesRepository>();
        while (chests.pendingLootboxesTotal > 0)
            if (chests.OpenLootbox(chests.GetPendingLootboxAt(0).type)!.income is { } bonus)
                game.Get<IRewardBuilder>().BuildFrom(bonus, null, null, null, null).Apply(null, ignoreLimits: true, null, null);
    }

    private static void ImproveEquipment(WindowlessGame game)
    {
        IInventoryRepository equipment = game.Get<IInventoryRepository>();
        foreach (string id in equipment.availableInventories)
            if (equipment.CanUpgradeInventory(id) && equipment.GetInventory(id)!.nextLevelPrice is { } price && game.Get<ICurrencyRepository>().CanPayBill(price))
                game.Get<IInGamePaymentTransaction>().PerformPayment(new SimpleInGamePayment(price), _ => equipment.UpgradeInventory(id));
    }
}
