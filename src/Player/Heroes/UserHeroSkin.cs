/*
 * Lets a skin stand wherever a hero is expected while its hero, the master, supplies the progress.
 * Stats, experience, slots and battle bonuses are read from the master at each call, so no copies
 * have to be kept in step. What the skin stores under its own id includes whether it is unlocked.
 * The nested Builder needs a finished master, so a hero has to be built before his skins.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Player.Heroes.Definitions;
using Viruzurive.Player.Heroes.Equipment;

namespace Viruzurive.Player.Heroes;

/// <summary>Another coat of a hero. Words, pictures and spells are its own; all that he has become stays his.</summary>
public sealed class UserHeroSkin(
    string id,
    IHeroesStorage storage,
    IInventoriesContainer? inventoriesContainer,
    IHeroLevelsConfig levelsConfig,
    IHero master
) : UserHero(id, storage, inventoriesContainer, levelsConfig, master.levelMin)
{
    // The builder also sets the race, class and kindred, but a skin always has those of its hero.
    public override IHeroRace? heroRace
    {
        get => master.heroRace;
        protected set { }
    }
    public override IHeroClass? heroClass
    {
        get => master.heroClass;
        protected set { }
    }
    public override IHeroKindred? heroKindred
    {
        get => master.heroKindred;
        protected set { }
    }
    /// <summary>
    /// This and the following properties up to statueName ignore assigned values in the same way:
    /// if the skin is configured with speed 5 and its hero has 3, it shows 3.
    /// </summary>
    public override int speed
    {
        get => master.speed;
        protected set { }
    }
    public override int armor
    {
        get => master.armor;
        protected set { }
    }
    public override int waterPoints
    {
        get => master.waterPoints;
        protected set { }
    }
    public override int firePoints
    {
        get => master.firePoints;
        protected set { }
    }
    public override int airPoints
    {
        get => master.airPoints;
        protected set { }
    }
    public override int earthPoints
    {
        get => master.earthPoints;
        protected set { }
    }
    public override string statueName
    {
        get => master.statueName;
        protected set { }
    }

    public override bool isBot => master.isBot;
    public override int currentLevel
    {
        get => master.currentLevel;
        set => base.currentLevel = value;
    }
    public override int rerollLevelsTotal
    {
        get => master.rerollLevelsTotal;
        set => base.rerollLevelsTotal = value;
    }
    /// <summary>
    /// Taken from the master, since the inherited version would work out a level by itself instead
    /// of asking him.
    /// </summary>
    public override int achievedLevel => master.achievedLevel;
    public override int pointsTillNextLevel => master.pointsTillNextLevel;
    public override int levelMin => master.levelMin;
    public override int levelMax => master.levelMax;
    /// <summary>
    /// Passed on in both directions: 50 points added through the skin take its hero from 200 to
    /// 250, and his other skins show 250 too.
    /// </summary>
    public override int experience
    {
        get => master.experience;
        set => master.experience = value;
    }

    /// <summary>Whether the player has the skin. He may have it before its hero joins.</summary>
    public override bool unlocked => storage.IsHeroSkinUnlocked(id);

    /// <summary>
    /// Battle bonuses are read from the master each time, so a change during a battle shows on the
    /// skin at once.
    /// </summary>
    public override int additionalHp => master.additionalHp;
    public override int additionalMight => master.additionalMight;
    public override int additionalRegeneration => master.additionalRegeneration;
    public override int additionalLuck => master.additionalLuck;
    public override int additionalIntelligence => master.additionalIntelligence;
    public override int additionalAgility => master.additionalAgility;
    public override int additionalArmor => master.additionalArmor;
    public override int additionalKindredBonus => master.additionalKindredBonus;

    /// <summary>
    /// Sets only the flag: no level changes and no event is raised here. HeroesUnlocker and
    /// HeroesSkinsUnlocker raise theirs after this call. Unlocking twice just stores the same value
    /// again.
    /// </summary>
    public void Unlock() => storage.SetHeroSkinUnlocked(id);

    /// <summary>
    /// Writes the hero's own stat, so a stat raised while the skin is worn remains when it is taken
    /// off. The same holds for the other five stats.
    /// </summary>
    public override void SetLuck(int value) => master.SetLuck(value);

    public override int GetLuck(bool applyInventories) => master.GetLuck(applyInventories);

    public override void SetMight(int value) => master.SetMight(value);

    public override int GetMight(bool applyInventories) => master.GetMight(applyInventories);

    /// <summary>
    /// The master does the whole calculation, with his own might and bonuses, and gets both
    /// arguments unchanged.
    /// </summary>
    public override int GetFinalMight(bool applyInventories, HeroPropertiesHelper propertiesHelper) =>
        master.GetFinalMight(applyInventories, propertiesHelper);

    public override void SetIntelligence(int value) => master.SetIntelligence(value);

    public override int GetIntelligence(bool applyInventories) => master.GetIntelligence(applyInventories);

    public override void SetRegeneration(int value) => master.SetRegeneration(value);

    public override int GetRegeneration(bool applyInventories) => master.GetRegeneration(applyInventories);

    public override void SetVitality(int value) => master.SetVitality(value);

    public override int GetVitality(bool applyInventories) => master.GetVitality(applyInventories);

    public override void SetDexterity(int value) => master.SetDexterity(value);

    public override int GetDexterity(bool applyInventories) => master.GetDexterity(applyInventories);

    public override int GetPointsForLevel(int level) => master.GetPointsForLevel(level);

    /// <summary>
    /// The slot methods must all go to the master together. Types and required levels come from his
    /// class, and the items are stored under his id, so answering one of them from the skin's id
    /// would show other slots than he has.
    /// </summary>
    public override InventorySlotId GetSlotTypeAt(int slotIndex) => master.GetSlotTypeAt(slotIndex);

    public override IInventory? GetInventoryAt(int slotIndex) => master.GetInventoryAt(slotIndex);

    /// <summary>
    /// The master stores the item and marks himself as its user, so it isn't tied to the skin.
    /// </summary>
    public override void SetInventoryAt(int slotIndex, IInventory? inventory) => master.SetInventoryAt(slotIndex, inventory);

    /// <summary>
    /// Compares with the hero's level, not with anything stored for the skin; owning a skin opens
    /// no slots.
    /// </summary>
    public override bool IsSlotUnlockedAt(int slotIndex) => master.IsSlotUnlockedAt(slotIndex);

    public override int GetSlotUnlockedLevelAt(int slotIndex) => master.GetSlotUnlockedLevelAt(slotIndex);

    /// <summary>
    /// Derives from Hero.Builder and not from UserHero.Builder, so the raising of level, experience
    /// and stats to the configured values isn't done for skins.
    /// </summary>
    public new sealed class Builder : Hero.Builder
    {
        /// <summary>
        /// Must be set before the skin is created, because the constructor reads levelMin from it
        /// and would fail on null.
        /// </summary>
        private IHero masterHero = null!;
        private IHeroesStorage heroesStorage = null!;
        private IInventoriesContainer? inventoriesContainer;
        private IHeroLevelsConfig levelsConfig = null!;
        private Action<IHero>? heroLevelChangedCallback;

        /// <summary>
        /// Takes the hero whose progress the skin shows. As in the other With methods, the
        /// argument's type picks the overload.
        /// </summary>
        public Builder With(IHero master) => Set(masterHero = master);

        public Builder With(IHeroesStorage storage) => Set(heroesStorage = storage);

        public Builder With(IHeroLevelsConfig config) => Set(levelsConfig = config);

        public Builder With(IInventoriesContainer? container) => Set(inventoriesContainer = container);

        public Builder With(Action<IHero> levelChangedCallback) => Set(heroLevelChangedCallback = levelChangedCallback);

        protected override Hero CreateCustomHero()
        {
            // The id comes from the skin's own configuration. Stats are deliberately not written
            // here: the setters would pass them on and change the hero.
            UserHeroSkin skin = new(heroConfig.GetHeroId(), heroesStorage, inventoriesContainer, levelsConfig, masterHero);
            skin.OnLevelChanged += heroLevelChangedCallback;
            return skin;
        }

        /// <summary>Does nothing: the items belong to the hero himself.</summary>
        protected override void AssignInventory(Hero hero) { }

        /// <summary>
        /// Ignores its argument, whose assignment has already been carried out by the time of the
        /// call, and returns the builder for chaining.
        /// </summary>
        private Builder Set<T>(T _) => this;
    }
}
