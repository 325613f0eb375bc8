/*
 * Raises the levels of the player's things and shares them out among his heroes. Improve pays for
 * upgrades as long as the money set aside stays untouched. Dress sorts the heroes by level and
 * lets DressOne fill their slots in that order; a hero may take a thing from one further down the
 * order, but not from one above him. ValueOf gives the single number by which things are compared.
 */
using Viruzurive.Core.Analytics;
using Viruzurive.Core.Services;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.PlayerView.Equipment.LevelUp;

namespace Viruzurive.Bench.Campaign;

/// <summary>Gives the heroes their equipment. The best heroes choose first.</summary>
internal static class Wardrobe
{
    public static void Improve(Mayor player)
    {
        WindowlessGame game = player.game;
        IInventoryRepository things = game.Get<IInventoryRepository>();
        ICurrencyRepository purse = game.Get<ICurrencyRepository>();
        // Amounts by currency id that upgrades must leave in the purse; CanSpare adds them to the
        // price.
        Dictionary<string, int> saved = Building.SavedFor(game);
        Wish wish = new();
        InventoryLevelUp workshop = new(wish, game.Get<IInGamePaymentTransaction>(), things, game.Get<IAnalyticsTracker>());
        // The rarest things get the money first. The copy keeps the order fixed while upgrades
        // change the things.
        foreach (string id in things.availableInventories.OrderByDescending(id => things.GetInventory(id)!.rarity).ToArray())
            while (things.CanUpgradeInventory(id) && things.GetInventory(id)!.nextLevelPrice is { } price && CanSpare(price))
            {
                // One request is meant for one level. Afterwards the loop reads the next price and
                // the purse again, so it ends only when the thing can't be upgraded, has no next
                // price or has become too dear.
                wish.For(id);
                player.Spend(.1);
            }
        workshop.Release();

        // Each currency of the price must pass on its own: with a price of 100 and 50 saved, the
        // purse must hold 150.
        bool CanSpare(IBill price) =>
            price.currenciesNames.All(name =>
                purse.GetCurrencyId(name) is var id
                && purse.GetCurrencyAmount(id) >= price.GetCurrencyAmount(name) + saved.GetValueOrDefault(id)
            );
    }

    public static void Dress(Mayor player)
    {
        WindowlessGame game = player.game;
        IInventoryRepository things = game.Get<IInventoryRepository>();
        InventoryConnector hands = new(game.Get<IHeroesRepository>(), things, game.dialogs);
        InventoryChangeValidator healer = new(game.Get<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER), null);
        // The place in this array is a hero's rank, which DressOne and IsToHave use to decide who
        // may take from whom.
        IHero[] heroes =
        [
            .. game.Get<IHeroesRepository>()
                .unlockedUserHeroes.Where(hero => hero.skinOfHero.Length == 0)
                .OrderByDescending(hero => hero.currentLevel),
        ];
        IInventory[] owned = [.. things.availableInventories.Select(id => things.GetInventory(id)!).Where(thing => thing.received)];
        // The callbacks share the one loop variable i, so this relies on ValidateConditions
        // running its action before it returns, if it runs it at all.
        for (int i = 0; i < heroes.Length; i++)
            healer.ValidateConditions(heroes[i].id, () => DressOne(player, hands, healer, heroes, i, owned));
    }

    private static void DressOne(
        Mayor player,
        InventoryConnector hands,
        InventoryChangeValidator healer,
        IHero[] heroes,
        int number,
        IInventory[] owned
    )
    {
        IHero hero = heroes[number];
        for (int slot = 0; slot < hero.inventorySlotsTotal; slot++)
        {
            if (!hero.IsSlotUnlockedAt(slot))
                continue;
            IInventory? worn = hero.GetInventoryAt(slot);
            // Only things worth strictly more than the worn one are tried, best first, so equal
            // things are not swapped. An empty slot counts as 0, so a thing worth nothing stays
            // off.
            foreach (
                IInventory thing in owned
                    .Where(thing =>
                        thing.type == hero.GetSlotTypeAt(slot)
                        && thing.CanAttachTo(hero)
                        && ValueOf(thing) > (worn is null ? 0 : ValueOf(worn))
                    )
                    .OrderByDescending(ValueOf)
            )
            {
                // This is more than a question: a yes may already have taken the thing off another
                // hero, so it is asked last, just before the thing is put on.
                if (!IsToHave(thing))
                    continue;
                if (worn is not null)
                    hands.DetachInventory(hero, slot);
                hands.AttachInventory(thing.id, hero, slot);
                player.diary.Wear(thing.id);
                player.Spend(.1);
                break;
            }
        }

        bool IsToHave(IInventory thing)
        {
            if (thing.userId.Length == 0)
                return true;
            // For the hero at place 2, owners at 0, 1 and 2 are refused, the last being himself
            // with the thing in another slot. An owner who is not in the list gives -1 and is
            // refused too.
            int owner = Array.FindIndex(heroes, other => other.id == thing.userId);
            if (owner <= number)
                return false;
            bool isFree = false;
            // isFree stays false unless the action has run, so the thing is left with its owner
            // when the validator does not let the change through.
            healer.ValidateConditions(thing.userId, () =>
            {
                for (int i = 0; i < heroes[owner].inventorySlotsTotal; i++)
                    if (heroes[owner].GetInventoryAt(i) == thing)
                        hands.DetachInventory(heroes[owner], i);
                isFree = true;
            });
            return isFree;
        }
    }

    /// <summary>How much a thing decides in a battle, compared with a point of luck.</summary>
    private static double ValueOf(IInventory thing)
    {
        // The factors put all bonuses on one scale: 2 points of input damage and 10 of close
        // attack damage add 6 + 3 = 9.
        IInventoryBonuses gives = thing.bonuses;
        return Heroes.WorthOf("LUCK") * gives.luckBonus
            + Heroes.WorthOf("MIGHT") * gives.mightBonus
            + Heroes.WorthOf("INTELLIGENCE") * gives.intelligenceBonus
            + Heroes.WorthOf("REGENERATION") * gives.regenerationBonus
            + Heroes.WorthOf("VITALITY") * gives.vitalityBonus
            + Heroes.WorthOf("DEXTERITY") * gives.dexterityBonus
            + 3 * gives.inputDamageBonus
            + .3 * (gives.closeAttackDamageBonus + gives.distantAttackDamageBonus + gives.healingSpellPowerBonus);
    }

    /// <summary>
    /// Stands in for the upgrade window: the workshop receives it as its source of events, and For
    /// raises the event for one thing.
    /// </summary>
    private sealed class Wish : IInventoryLevelUpEventProvider
    {
        public event Action<string>? OnDoInventoryLevelUp;

        public void For(string inventoryId) => OnDoInventoryLevelUp?.Invoke(inventoryId);
    }
}
