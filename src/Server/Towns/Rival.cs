/*
 * Holds a hero of another town and turns him into the two forms in which he is used. ToDuelist
 * sums up the bonuses of his things for a duel, while ToRecord lists the things as JSON text
 * beside his own values, with no bonuses added. Both only read the record, so they can be called
 * in any order.
 */
using System.Text.Json;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Server.Duels;

namespace Viruzurive.Server.Towns;

/// <summary>
/// The level decides which bonuses the thing gives. The slot matters only in ToRecord; the sums for
/// a duel ignore it.
/// </summary>
public sealed record WornThing(IInventory thing, int level, int slot);

/// <summary>A hero of another town. The bonuses of his equipment are added to his own values.</summary>
public sealed record Rival(
    string id,
    int level,
    int vitality,
    int might,
    int regeneration,
    int intelligence,
    int luck,
    int dexterity,
    IReadOnlyList<WornThing> things
)
{
    public Duelist ToDuelist()
    {
        // Stays all 0 without things; two things with might bonuses of 3 and 5 give 8 at index 1.
        int[] worn = new int[Duelist.ValuesTotal];
        foreach (WornThing one in things)
        {
            IInventoryBonuses gives = one.thing.GetBonuses(one.level);
            // The first six follow the order of the hero's own values below, luck before
            // dexterity, so both lists must change together. ValuesTotal may not exceed the ten
            // entries here, or the loop runs past their end.
            int[] bonuses =
            [
                gives.vitalityBonus,
                gives.mightBonus,
                gives.regenerationBonus,
                gives.intelligenceBonus,
                gives.luckBonus,
                gives.dexterityBonus,
                gives.inputDamageBonus,
                gives.closeAttackDamageBonus,
                gives.distantAttackDamageBonus,
                gives.healingSpellPowerBonus,
            ];
            for (int i = 0; i < worn.Length; i++)
                worn[i] += bonuses[i];
        }
        // The last four values, from input damage to healing power, are 0 because only things give
        // them.
        return new(id, "", level, [vitality, might, regeneration, intelligence, luck, dexterity, 0, 0, 0, 0], worn);
    }

    /// <summary>The hero in the form in which the server sends him to the player's game.</summary>
    public PvpOpponentHeroDataParser.HeroRecord ToRecord(IHeroLevelsConfig levelsConfig) =>
        new(
            id,
            level,
            levelsConfig.GetMinLevelPoints(level),
            luck,
            might,
            vitality,
            dexterity,
            regeneration,
            intelligence,
            JsonSerializer.Serialize(
                things.Select(static worn => new PvpOpponentHeroInventoriesDataParser.InventoryRecord(worn.thing.id, worn.level, worn.slot))
            )
        );
}
