/*
 * Lets a hero led by the computer stand wherever a Hero is expected, without growth or equipment.
 * His level and traits come from the hero's config through Builder, and are then held in plain
 * fields. Members about experience points, rerolls and slots give fixed answers, and their setters
 * drop what they get.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Player.Heroes.Equipment;

namespace Viruzurive.Player.Heroes;

/// <summary>A hero who is led by the computer. He never changes, and nothing of him is saved.</summary>
public sealed class BotHero(string id) : Hero(id)
{
    private int luck,
        might,
        intelligence,
        regeneration,
        vitality,
        dexterity;

    public override bool isBot => true;
    public override bool unlocked => true;
    public override int currentLevel { get; set; }
    public override int experience { get; set; }
    /// <summary>
    /// The setter ignores its value instead of throwing, so code that handles heroes in general can
    /// set it on a bot too.
    /// </summary>
    public override int rerollLevelsTotal
    {
        get => 0;
        set { }
    }
    public override int achievedLevel => currentLevel;
    /// <summary>
    /// The lowest, highest and achieved levels all follow currentLevel: at level 7 each of them is
    /// 7.
    /// </summary>
    public override int levelMin => currentLevel;
    public override int levelMax => currentLevel;
    public override int pointsTillNextLevel => 0;

    public override void SetLuck(int value) => luck = value;

    /// <summary>
    /// The flag changes nothing here or in the other traits: a bot has no inventories that could
    /// add to them.
    /// </summary>
    public override int GetLuck(bool applyInventories) => luck;

    public override void SetMight(int value) => might = value;

    public override int GetMight(bool applyInventories) => might;

    public override void SetIntelligence(int value) => intelligence = value;

    public override int GetIntelligence(bool applyInventories) => intelligence;

    public override void SetRegeneration(int value) => regeneration = value;

    public override int GetRegeneration(bool applyInventories) => regeneration;

    public override void SetVitality(int value) => vitality = value;

    public override int GetVitality(bool applyInventories) => vitality;

    public override void SetDexterity(int value) => dexterity = value;

    public override int GetDexterity(bool applyInventories) => dexterity;

    public override int GetPointsForLevel(int level) => 0;

    public override InventorySlotId GetSlotTypeAt(int slotIndex) => InventorySlotId.None;

    public override IInventory? GetInventoryAt(int slotIndex) => null;

    public override bool IsSlotUnlockedAt(int slotIndex) => false;

    public override int GetSlotUnlockedLevelAt(int slotIndex) => 0;

    /// <summary>
    /// Drops the inventory without a word; GetInventoryAt still returns null afterwards.
    /// </summary>
    public override void SetInventoryAt(int slotIndex, IInventory? inventory) { }

    public new sealed class Builder : Hero.Builder
    {
        /// <summary>
        /// Sets the trait fields directly, which a nested class may do. Experience isn't set and so
        /// starts at 0.
        /// </summary>
        protected override Hero CreateCustomHero() =>
            new BotHero(heroConfig.GetHeroId())
            {
                currentLevel = heroConfig.GetInitialLevel(),
                luck = heroConfig.GetLuck(),
                might = heroConfig.GetMight(),
                intelligence = heroConfig.GetIntelligence(),
                regeneration = heroConfig.GetRegeneration(),
                vitality = heroConfig.GetVitality(),
                dexterity = heroConfig.GetDexterity(),
            };
    }
}
