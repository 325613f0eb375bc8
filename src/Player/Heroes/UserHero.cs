/*
 * Presents one hero's stored progress as a Hero: properties and stat methods go to IHeroesStorage
 * under his id, while IHeroLevelsConfig turns experience into levels. Two levels exist side by
 * side: achievedLevel follows from experience, and currentLevel is stored and changes only when
 * set. The nested Builder collects the dependencies, creates the hero, corrects his stored values
 * against the configuration and only then connects the level callback.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Player.Heroes.Equipment;

namespace Viruzurive.Player.Heroes;

/// <summary>A hero of the player. He holds nothing himself: what he has become stands in the profile.</summary>
/// <param name="inventoriesContainer">None where there is no equipment.</param>
public class UserHero(
    string id,
    IHeroesStorage storage,
    IInventoriesContainer? inventoriesContainer,
    IHeroLevelsConfig levelsConfig,
    int levelMin
) : Hero(id)
{
    public event Action<IHero>? OnLevelChanged;

    /// <summary>
    /// UserHeroSkin also uses this, to read and write its own unlocked flag.
    /// </summary>
    public IHeroesStorage storage { get; } = storage;
    public override int levelMin { get; } = levelMin;
    public override bool isBot => false;

    public override int currentLevel
    {
        get => storage.GetHeroLevel(id);
        set
        {
            // Setting the level that is already stored writes nothing and raises no event, so
            // listeners hear only of real changes.
            if (storage.GetHeroLevel(id) == value)
                return;
            // Stored before the event, so that a listener who looks into the storage finds the new
            // level.
            storage.SetHeroLevel(id, value);
            OnLevelChanged?.Invoke(this);
        }
    }

    public override int rerollLevelsTotal
    {
        get => storage.GetRerollLevelsTotal(id);
        set => storage.SetRerollLevelsTotal(id, value);
    }

    /// <summary>
    /// Setting it moves achievedLevel at once but leaves currentLevel alone. The gap between them
    /// is the levels gained but not yet taken.
    /// </summary>
    public override int experience
    {
        get => storage.GetHeroExperience(id);
        set => storage.SetHeroExperience(id, value);
    }

    public override int achievedLevel => levelsConfig.GetLevelFor(experience);
    /// <summary>
    /// If level 4 begins at 300 points, a hero with 250 at level 3 still needs 50. The check for
    /// the highest level keeps the config from being asked for a level beyond levelMax.
    /// </summary>
    public override int pointsTillNextLevel =>
        achievedLevel == levelMax ? 0 : levelsConfig.GetMinLevelPoints(achievedLevel + 1) - experience;
    public override int levelMax => levelsConfig.levelMax;
    public override bool unlocked => currentLevel > 0;

    /// <summary>
    /// The setters store the bare stat; bonuses of worn items are added only when the getters below
    /// are asked for them.
    /// </summary>
    public override void SetLuck(int value) => storage.SetHeroLuck(id, value);

    public override void SetMight(int value) => storage.SetHeroMight(id, value);

    public override void SetIntelligence(int value) => storage.SetHeroIntelligence(id, value);

    public override void SetRegeneration(int value) => storage.SetHeroRegeneration(id, value);

    public override void SetVitality(int value) => storage.SetHeroVitality(id, value);

    public override void SetDexterity(int value) => storage.SetHeroDexterity(id, value);

    public override int GetLuck(bool applyInventories) =>
        storage.GetHeroLuck(id) + Sum(applyInventories, static bonuses => bonuses.luckBonus);

    public override int GetMight(bool applyInventories) =>
        storage.GetHeroMight(id) + Sum(applyInventories, static bonuses => bonuses.mightBonus);

    public override int GetIntelligence(bool applyInventories) =>
        storage.GetHeroIntelligence(id) + Sum(applyInventories, static bonuses => bonuses.intelligenceBonus);

    public override int GetRegeneration(bool applyInventories) =>
        storage.GetHeroRegeneration(id) + Sum(applyInventories, static bonuses => bonuses.regenerationBonus);

    public override int GetVitality(bool applyInventories) =>
        storage.GetHeroVitality(id) + Sum(applyInventories, static bonuses => bonuses.vitalityBonus);

    public override int GetDexterity(bool applyInventories) =>
        storage.GetHeroDexterity(id) + Sum(applyInventories, static bonuses => bonuses.dexterityBonus);

    public override int GetPointsForLevel(int level) => levelsConfig.GetMinLevelPoints(level);

    public override InventorySlotId GetSlotTypeAt(int slotIndex) => heroClass?.GetSlotTypeAt(slotIndex) ?? InventorySlotId.None;

    public override int GetSlotUnlockedLevelAt(int slotIndex) => heroClass?.GetSlotUnlockLevelAt(slotIndex) ?? 0;

    /// <summary>
    /// The slot type must be checked as well as the level: without a class the required level is 0,
    /// which every hero would meet, but the type is None and the slot stays locked.
    /// </summary>
    public override bool IsSlotUnlockedAt(int slotIndex) =>
        GetSlotTypeAt(slotIndex) != InventorySlotId.None && currentLevel >= GetSlotUnlockedLevelAt(slotIndex);

    /// <summary>
    /// Null when the slot holds an empty id, and also when there is no container to look the id up
    /// in.
    /// </summary>
    public override IInventory? GetInventoryAt(int slotIndex) =>
        storage.GetInventory(id, slotIndex) is { Length: > 0 } inventoryId ? inventoriesContainer?.GetInventory(inventoryId) : null;

    public override void SetInventoryAt(int slotIndex, IInventory? inventory)
    {
        // The old item is released before the new one is assigned. If the same item is put in
        // again, the reverse order would leave it worn but without a user.
        if (GetInventoryAt(slotIndex) is { } before)
            before.userId = "";
        storage.SetInventory(id, slotIndex, inventory?.id ?? "");
        if (inventory is not null)
            inventory.userId = skinOfHero.Length > 0 ? skinOfHero : id;
    }

    public new sealed class Builder : Hero.Builder
    {
        private IHeroesStorage heroesStorage = null!;
        private IInventoriesContainer? inventoriesContainer;
        private IHeroLevelsConfig levelsConfig = null!;
        private Action<IHero>? heroLevelChangedCallback;
        /// <summary>
        /// Becomes levelMin; it doesn't raise the stored level by itself.
        /// </summary>
        private int heroMinLevel = 1;

        /// <summary>
        /// The With overloads are told apart by argument type alone. The assignment happens inside
        /// the argument, and Set merely returns the builder for chaining.
        /// </summary>
        public Builder With(IHeroesStorage storage) => Set(heroesStorage = storage);

        public Builder With(IHeroLevelsConfig config) => Set(levelsConfig = config);

        public Builder With(Action<IHero> levelChangedCallback) => Set(heroLevelChangedCallback = levelChangedCallback);

        public Builder With(IInventoriesContainer? container) => Set(inventoriesContainer = container);

        public Builder With(int minLevel) => Set(heroMinLevel = minLevel);

        /// <summary>
        /// Creates the hero. His stats are at least those of the configuration, so an update can raise them but never lower them.
        /// </summary>
        protected override Hero CreateCustomHero()
        {
            UserHero hero = new(heroConfig.GetHeroId(), heroesStorage, inventoriesContainer, levelsConfig, heroMinLevel);
            // Caps the stored level at levelMax, then raises it to the initial one: with a maximum
            // of 20, a stored 25 becomes 20. A hero with stored and initial level 0 stays at 0 and
            // so hasn't joined.
            hero.currentLevel = Math.Max(heroConfig.GetInitialLevel(), Math.Min(hero.currentLevel, levelsConfig.levelMax));
            // Needs the corrected level from the step before. If level 5 begins at 400 points, a
            // stored 350 becomes 400 and 450 stays, so achievedLevel doesn't fall behind
            // currentLevel.
            if (hero.unlocked)
                hero.experience = Math.Max(levelsConfig.GetMinLevelPoints(hero.currentLevel), hero.experience);
            // Read without items, because the result is stored: with them, the bonuses would
            // become part of the bare stat and grow at each start. A configured 7 lifts a stored 5
            // to 7 but leaves a 9.
            hero.SetLuck(Math.Max(heroConfig.GetLuck(), hero.GetLuck(false)));
            hero.SetMight(Math.Max(heroConfig.GetMight(), hero.GetMight(false)));
            hero.SetIntelligence(Math.Max(heroConfig.GetIntelligence(), hero.GetIntelligence(false)));
            hero.SetRegeneration(Math.Max(heroConfig.GetRegeneration(), hero.GetRegeneration(false)));
            hero.SetVitality(Math.Max(heroConfig.GetVitality(), hero.GetVitality(false)));
            hero.SetDexterity(Math.Max(heroConfig.GetDexterity(), hero.GetDexterity(false)));
            // Connected last, so that correcting the level above isn't reported as a change.
            hero.OnLevelChanged += heroLevelChangedCallback;
            return hero;
        }

        private Builder Set<T>(T _) => this;
    }
}
