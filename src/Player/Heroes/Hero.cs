/*
 * Keeps what the configuration says of a hero and sums the bonuses of his equipment, while derived
 * classes supply level, stats and slots. Heroes come from the nested Builder: its With methods
 * collect the parts, then Build has the derived builder create the object, copies the
 * configuration into it and looks up its commands. Last, it marks the worn items with the hero's
 * id. A configuration must be given before Build, and the class decides how many slots the loops
 * over equipment visit.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Heroes.Definitions;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Player.Heroes;

/// <summary>The base of all heroes: what the configuration says of them. Derived classes keep the level and the stats.</summary>
public abstract class Hero(string id) : ObjectUnderProfiler, IHero
{
    /// <summary>
    /// One shared instance is the starting value in both the hero and the builder, so a hero built
    /// without pictures still has resources that aren't null.
    /// </summary>
    private static readonly SpriteHeroResource noPicture = new(null, Vector4.Zero);

    public string id { get; } = id;
    public string nameId { get; private set; } = "";
    public string shortNameId { get; private set; } = "";
    public string descriptionId { get; private set; } = "";
    public string sloganId { get; private set; } = "";
    public bool isTitan { get; private set; }
    public string musicTheme { get; private set; } = "";
    /// <summary>
    /// Build assigns this through the setter, so a derived class that overrides the property
    /// receives the builder's value there and has to keep or replace it.
    /// </summary>
    public virtual IHeroRace? heroRace { get; protected set; }
    public virtual IHeroClass? heroClass { get; protected set; }
    public virtual IHeroKindred? heroKindred { get; protected set; }
    public int priceForKill { get; private set; }
    public string character { get; private set; } = "";
    /// <summary>
    /// The id of the hero whose coat this is, or empty for a hero in his own right.
    /// HeroesMaxLevelsProvider and MaxHeroesHealthProvider follow it to the wearer, because his
    /// levels and vitality count and not the coat's.
    /// </summary>
    public string skinOfHero { get; private set; } = "";
    public IHeroResource avatarResource { get; private set; } = noPicture;
    public IHeroResource miniAvatarResource { get; private set; } = noPicture;
    public virtual int speed { get; protected set; }
    public virtual int armor { get; protected set; }
    public virtual int waterPoints { get; protected set; }
    public virtual int firePoints { get; protected set; }
    public virtual int airPoints { get; protected set; }
    public virtual int earthPoints { get; protected set; }
    /// <summary>
    /// The three commands stay null when the builder got no commands repository.
    /// </summary>
    public IHeroCommand? firstCommand { get; private set; }
    public IHeroCommand? secondCommand { get; private set; }
    public IHeroCommand? thirdCommand { get; private set; }
    public virtual string statueName { get; protected set; } = "";

    public abstract bool isBot { get; }
    /// <summary>
    /// Zero means that the player doesn't have the hero yet: HeroesRepository counts as unlocked
    /// those above zero.
    /// </summary>
    public abstract int currentLevel { get; set; }
    public abstract int rerollLevelsTotal { get; set; }
    public abstract int achievedLevel { get; }
    public abstract int pointsTillNextLevel { get; }
    public abstract int levelMin { get; }
    public abstract int levelMax { get; }
    public abstract int experience { get; set; }
    public abstract bool unlocked { get; }

    public virtual int additionalHp => 0;
    public virtual int additionalMight => 0;
    public virtual int additionalRegeneration => 0;
    public virtual int additionalLuck => 0;
    public virtual int additionalIntelligence => 0;
    public virtual int additionalAgility => 0;
    public virtual int additionalArmor => 0;
    public virtual int additionalKindredBonus => 0;

    public int spellCostModifier => 0;
    public bool forceKindreds => false;
    public bool isHeroFromMetagame => true;
    /// <summary>
    /// The class sets the number of slots. Without a class it is 0, so Sum returns 0 and
    /// AssignInventory touches nothing.
    /// </summary>
    public int inventorySlotsTotal => heroClass?.slotsTotal ?? 0;

    string? Viruzurive.Battle.Rules.Doors.IBattleParticipant.skinOfHero => skinOfHero;

    public abstract void SetLuck(int value);
    /// <summary>
    /// With false, this has to return the bare points. HeroGift.GiveTo reads them so and stores one
    /// more: with 10 points and 3 from equipment it must store 11, since storing 14 would make the
    /// worn bonus permanent.
    /// </summary>
    public abstract int GetLuck(bool applyInventories);
    public abstract void SetMight(int value);
    public abstract int GetMight(bool applyInventories);

    /// <summary>
    /// Equipment is added to the points before the helper converts them, so the conversion sees the
    /// total and not two separate parts.
    /// </summary>
    public virtual int GetFinalMight(bool applyInventories, HeroPropertiesHelper propertiesHelper) =>
        propertiesHelper.Might(GetMight(applyInventories));

    public abstract void SetIntelligence(int value);
    public abstract int GetIntelligence(bool applyInventories);
    public abstract void SetRegeneration(int value);
    public abstract int GetRegeneration(bool applyInventories);
    public abstract void SetVitality(int value);
    public abstract int GetVitality(bool applyInventories);
    public abstract void SetDexterity(int value);
    public abstract int GetDexterity(bool applyInventories);

    public abstract int GetPointsForLevel(int level);
    public abstract InventorySlotId GetSlotTypeAt(int slotIndex);
    /// <summary>
    /// Null stands for an empty slot. Callers here ask for indexes from 0 to inventorySlotsTotal -
    /// 1, so an implementation must accept that whole range.
    /// </summary>
    public abstract IInventory? GetInventoryAt(int slotIndex);
    public abstract void SetInventoryAt(int slotIndex, IInventory? inventory);
    public abstract bool IsSlotUnlockedAt(int slotIndex);
    public abstract int GetSlotUnlockedLevelAt(int slotIndex);

    public int GetInputDamageBonus(bool applyInventory) => Sum(applyInventory, static bonuses => bonuses.inputDamageBonus);

    public int GetCloseAttackDamageBonus(bool applyInventory) => Sum(applyInventory, static bonuses => bonuses.closeAttackDamageBonus);

    public int GetDistantAttackDamageBonus(bool applyInventory) => Sum(applyInventory, static bonuses => bonuses.distantAttackDamageBonus);

    public int GetHealingSpellPowerBonus(bool applyInventory) => Sum(applyInventory, static bonuses => bonuses.healingSpellPowerBonus);

    public string GetIngameSpellDescription(string spellId) => "";

    /// <returns>The sum of this bonus over all that the hero wears; 0 when equipment doesn't count.</returns>
    protected int Sum(bool applyInventories, Func<IInventoryBonuses, int> bonus)
    {
        // The flag is part of the loop's condition, so without equipment no slot is read at all.
        // Empty slots are passed over: bonuses of 5, an empty slot and 3 give 8.
        int sum = 0;
        for (int i = 0; applyInventories && i < inventorySlotsTotal; i++)
            if (GetInventoryAt(i) is { } worn)
                sum += bonus(worn.bonuses);
        return sum;
    }

    /// <summary>
    /// Being nested in Hero lets it write the private setters, which derived heroes can't. The
    /// parts stay in the builder after Build, so a second hero gets the same ones unless they are
    /// replaced.
    /// </summary>
    public abstract class Builder
    {
        private IHeroResource heroAvatar = noPicture,
            heroMiniAvatar = noPicture;
        private IHeroCommandsRepository? commandsRepository;
        private IHeroClass? heroClass;
        private IHeroKindred? heroKindred;
        private IHeroRace? heroRace;

        /// <summary>
        /// Null until a configuration is given. The getter is public, so a derived builder can read
        /// the initial level and stats from it in CreateCustomHero.
        /// </summary>
        public IHeroConfig heroConfig { get; private set; } = null!;

        /// <summary>
        /// The assignment is evaluated as the argument of Set, which then returns the builder for
        /// the next call. The argument's type picks the overload, so a bare null literal would be
        /// ambiguous.
        /// </summary>
        public Builder With(IHeroResource avatar, IHeroResource miniAvatar) => Set((heroAvatar, heroMiniAvatar) = (avatar, miniAvatar));

        public Builder With(IHeroConfig config) => Set(heroConfig = config);

        public Builder With(IHeroCommandsRepository repository) => Set(commandsRepository = repository);

        /// <summary>
        /// The parameter hides the field of the same name; without "this." it would be assigned to
        /// itself and the class would be lost.
        /// </summary>
        public Builder With(IHeroClass? heroClass) => Set(this.heroClass = heroClass);

        public Builder With(IHeroKindred? kindred) => Set(heroKindred = kindred);

        public Builder With(IHeroRace? race) => Set(heroRace = race);

        public Hero Build()
        {
            // The object has to exist before anything can be copied. What its constructor puts
            // into the properties below is overwritten.
            Hero hero = CreateCustomHero();
            (hero.avatarResource, hero.miniAvatarResource) = (heroAvatar, heroMiniAvatar);
            hero.nameId = heroConfig.GetHeroNameId();
            hero.shortNameId = heroConfig.GetHeroShortNameId();
            hero.descriptionId = heroConfig.GetHeroDescriptionId();
            hero.sloganId = heroConfig.GetHeroSloganId();
            hero.isTitan = heroConfig.GetTitan();
            hero.musicTheme = heroConfig.GetHeroMusicTheme();
            (hero.heroRace, hero.heroClass, hero.heroKindred) = (heroRace, heroClass, heroKindred);
            hero.speed = heroConfig.GetSpeed();
            hero.armor = heroConfig.GetArmor();
            hero.statueName = heroConfig.GetStatueName();
            hero.waterPoints = heroConfig.GetWaterPoints();
            hero.airPoints = heroConfig.GetAirPoints();
            hero.firePoints = heroConfig.GetFirePoints();
            hero.earthPoints = heroConfig.GetEarthPoints();
            hero.priceForKill = heroConfig.GetPriceForKill();
            hero.character = heroConfig.GetCharacter();
            hero.skinOfHero = heroConfig.GetSkinOfHero();
            // The configuration holds ids, and the repository turns them into commands. Without a
            // repository the ids aren't even read.
            hero.firstCommand = commandsRepository?.GetCommandBy(heroConfig.GetFirstCommandId());
            hero.secondCommand = commandsRepository?.GetCommandBy(heroConfig.GetSecondCommandId());
            hero.thirdCommand = commandsRepository?.GetCommandBy(heroConfig.GetThirdCommandId());
            // This must follow the assignment of heroClass, since the slots are counted from it.
            // Earlier, a hero who takes his class from the builder would have 0 slots and his
            // items would stay without a wearer.
            AssignInventory(hero);
            return hero;
        }

        /// <summary>Creates the hero with his id and his progress. The builder sets everything else.</summary>
        protected abstract Hero CreateCustomHero();

        /// <summary>Tells the hero's items who wears them, since they don't save that themselves.</summary>
        protected virtual void AssignInventory(Hero hero)
        {
            for (int i = 0; i < hero.inventorySlotsTotal; i++)
                if (hero.GetInventoryAt(i) is { } worn)
                    worn.userId = hero.id;
        }

        /// <summary>
        /// Ignores its argument, whose assignment has already happened by the time of the call, and
        /// lets each With be a single expression.
        /// </summary>
        private Builder Set<T>(T _) => this;
    }
}
