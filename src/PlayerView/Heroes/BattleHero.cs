/*
 * Presents a unit on the battlefield through the interface of a hero, so that the hero's card can
 * show it. Names, pictures, levels, commands and slots come from the metagame hero, while points,
 * health and movement come from the unit. The constructor works out once how far the unit's values
 * differ from the metagame hero's, and the getters for points ask the unit anew at each call.
 * Setters pass through to the metagame hero and leave the unit alone. As a health provider it
 * reports the unit's health and offers no healing.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Hud.Spells;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Heroes.Definitions;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Pictures;

namespace Viruzurive.PlayerView.Heroes;

/// <summary>
/// A hero in his present state on the battlefield: his card shows his unit's values, converted back to a hero's points. Made anew each time
/// the card is shown.
/// </summary>
public sealed class BattleHero : ObjectUnderProfiler, IHero, IHeroesHealthProvider, IReleasable
{
    private readonly IHero metagameHero;
    private readonly Unit battleHero;
    /// <summary>
    /// Decides for the whole life of the object whether equipment counts. The methods below use it
    /// in place of their own applyInventory arguments.
    /// </summary>
    private readonly bool useInventory;

    public BattleHero(
        IHero metagameHero,
        Unit battleHero,
        bool isHeroFromMetagame,
        HeroPropertiesHelper heroPropertiesHelper,
        bool useInventory
    )
    {
        this.metagameHero = metagameHero;
        this.battleHero = battleHero;
        this.isHeroFromMetagame = isHeroFromMetagame;
        this.useInventory = useInventory;
        // Both sides must agree: a bot's hero under a unit that isn't a bot doesn't count as a
        // bot.
        isBot = metagameHero.isBot && battleHero.isBot;
        UnitUpgrade unit = battleHero.upgrade;
        // Each addition is the unit's value in hero's points less the metagame hero's own value.
        // If the unit converts back to 30 and the hero has 25, the addition is 5; with 22 it is
        // -3. The results are stored, so later changes to the unit don't reach them.
        additionalHp = unit.CalcReverceVitality() - metagameHero.GetVitality(useInventory);
        // Unlike the other values, the hero's luck goes through the helper before it is subtracted
        // from the unit's.
        additionalLuck = unit.CalcCleanLuck() - heroPropertiesHelper.Luck(metagameHero.GetLuck(useInventory));
        additionalMight = unit.CalcCleanReverceMight() - metagameHero.GetMight(useInventory);
        additionalRegeneration = unit.CalcCleanReverceRegeneration() - metagameHero.GetRegeneration(useInventory);
        additionalIntelligence = unit.CalcCleanReverceIntelligence() - metagameHero.GetIntelligence(useInventory);
        additionalAgility = unit.CalcCleanReverceDexterity() - metagameHero.GetDexterity(useInventory);
        // Armor has two sources outside the battle, the bonus from equipment and the hero's own,
        // and both are taken off. A unit with 12, a bonus of 3 and own armor of 5 leave an
        // addition of 4.
        additionalArmor = unit.CalcArmor() - metagameHero.GetInputDamageBonus(useInventory) - metagameHero.armor;
        // A hero without a kindred has 0 to subtract, so the unit's whole chance counts as the
        // addition.
        additionalKindredBonus = unit.CalcKindredChance() - (metagameHero.heroKindred?.GetLevelParam(metagameHero.currentLevel) ?? 0);
    }

    /// <summary>The chance in percent that the hero dodges what the player aims at him; 0 while the player doesn't aim at him.</summary>
    public int dodgeChance => SceneManager.Context?.GetDodgeChance(battleHero) ?? 0;

    /// <returns>What others change for the hero at the moment.</returns>
    public string TellCompany(CompanyWords words) => words.TellOf(battleHero);

    /// <summary>
    /// The health interface requires these three events, but nothing here raises them. The empty
    /// accessors accept a handler and keep no reference to it.
    /// </summary>
    public event Action<string>? OnHeroHealStarted
    {
        add { }
        remove { }
    }
    public event Action<string, int>? OnHeroHealthChanged
    {
        add { }
        remove { }
    }
    public event Action<string, int>? OnHeroHealthRestoreTimeChanged
    {
        add { }
        remove { }
    }

    public bool isBot { get; }
    /// <summary>
    /// Seen from the player's side, whichever hero the card shows.
    /// </summary>
    public bool isEnemy => !battleHero.team.isPlayers;
    public bool isHeroFromMetagame { get; }
    public int additionalHp { get; }
    public int additionalMight { get; }
    public int additionalRegeneration { get; }
    public int additionalLuck { get; }
    public int additionalAgility { get; }
    public int additionalIntelligence { get; }
    public int additionalArmor { get; }
    public int additionalKindredBonus { get; }

    public string id => metagameHero.id;
    public string nameId => metagameHero.nameId;
    public string shortNameId => metagameHero.shortNameId;
    public string descriptionId => metagameHero.descriptionId;
    public string sloganId => metagameHero.sloganId;
    public string musicTheme => metagameHero.musicTheme;
    public string skinOfHero => metagameHero.skinOfHero;
    public bool isTitan => metagameHero.isTitan;
    public string character => metagameHero.character;
    public string statueName => metagameHero.statueName;
    public int priceForKill => metagameHero.priceForKill;
    public IHeroRace? heroRace => metagameHero.heroRace;
    public IHeroClass? heroClass => metagameHero.heroClass;
    public IHeroKindred? heroKindred => metagameHero.heroKindred;
    public IHeroResource avatarResource => metagameHero.avatarResource;
    public IHeroResource miniAvatarResource => metagameHero.miniAvatarResource;
    public IHeroCommand? firstCommand => metagameHero.firstCommand;
    public IHeroCommand? secondCommand => metagameHero.secondCommand;
    public IHeroCommand? thirdCommand => metagameHero.thirdCommand;
    public int armor => metagameHero.armor;
    public bool unlocked => metagameHero.unlocked;
    public int inventorySlotsTotal => metagameHero.inventorySlotsTotal;
    public int currentLevel
    {
        // Reads and writes the metagame hero. Setting it changes that hero, but not the additions,
        // which were worked out in the constructor.
        get => metagameHero.currentLevel;
        set => metagameHero.currentLevel = value;
    }
    public int rerollLevelsTotal
    {
        get => metagameHero.rerollLevelsTotal;
        set => metagameHero.rerollLevelsTotal = value;
    }
    public int experience
    {
        get => metagameHero.experience;
        set => metagameHero.experience = value;
    }
    public int achievedLevel => metagameHero.achievedLevel;
    public int pointsTillNextLevel => metagameHero.pointsTillNextLevel;
    public int levelMin => metagameHero.levelMin;
    public int levelMax => metagameHero.levelMax;
    public int spellCostModifier => 0;
    public bool forceKindreds => false;

    /// <summary>
    /// These values are read from the unit at each call, so they follow the battle even after the
    /// additions have been fixed.
    /// </summary>
    public int speed => battleHero.move;
    public int waterPoints => battleHero.water;
    public int firePoints => battleHero.fire;
    public int airPoints => battleHero.air;
    public int earthPoints => battleHero.earth;

    public int GetPointsForLevel(int level) => metagameHero.GetPointsForLevel(level);

    public void SetLuck(int value) => metagameHero.SetLuck(value);

    public void SetMight(int value) => metagameHero.SetMight(value);

    public void SetIntelligence(int value) => metagameHero.SetIntelligence(value);

    public void SetRegeneration(int value) => metagameHero.SetRegeneration(value);

    public void SetVitality(int value) => metagameHero.SetVitality(value);

    public void SetDexterity(int value) => metagameHero.SetDexterity(value);

    /// <summary>
    /// The argument has no effect on this getter or the similar ones below: the unit's upgrade
    /// alone gives the value. Here the same conversion also serves additionalHp, while might,
    /// regeneration, intelligence and dexterity use the Clean variants for their additions.
    /// </summary>
    public int GetVitality(bool applyInventories) => battleHero.upgrade.CalcReverceVitality();

    public int GetMight(bool applyInventories) => battleHero.upgrade.CalcReverceMight();

    public int GetRegeneration(bool applyInventories) => battleHero.upgrade.CalcReverceRegeneration();

    public int GetIntelligence(bool applyInventories) => battleHero.upgrade.CalcReverceIntelligence();

    public int GetDexterity(bool applyInventories) => battleHero.upgrade.CalcReverceDexterity();

    /// <summary>
    /// The conversion of luck needs the addition as well, so this works only once the constructor
    /// has set additionalLuck.
    /// </summary>
    public int GetLuck(bool applyInventories) => battleHero.upgrade.CalcReverseLuck(additionalLuck);

    /// <summary>
    /// Returns the unit's might as it stands in battle, not converted back to points, and needs
    /// neither argument.
    /// </summary>
    public int GetFinalMight(bool applyInventories, HeroPropertiesHelper propertiesHelper) => battleHero.might;

    public InventorySlotId GetSlotTypeAt(int slotIndex) => metagameHero.GetSlotTypeAt(slotIndex);

    public int GetSlotUnlockedLevelAt(int slotIndex) => metagameHero.GetSlotUnlockedLevelAt(slotIndex);

    /// <summary>
    /// When equipment doesn't count, each slot is reported as locked, whatever the hero's level.
    /// </summary>
    public bool IsSlotUnlockedAt(int slotIndex) => useInventory && metagameHero.IsSlotUnlockedAt(slotIndex);

    /// <summary>
    /// Gives null for each slot when equipment doesn't count, in step with IsSlotUnlockedAt.
    /// </summary>
    public IInventory? GetInventoryAt(int slotIndex) => useInventory ? metagameHero.GetInventoryAt(slotIndex) : null;

    /// <summary>
    /// Writes to the metagame hero even when useInventory is false, unlike the two methods above.
    /// </summary>
    public void SetInventoryAt(int slotIndex, IInventory? inventory) => metagameHero.SetInventoryAt(slotIndex, inventory);

    /// <summary>
    /// The bonuses from equipment come from the metagame hero, with the stored useInventory in
    /// place of the argument.
    /// </summary>
    public int GetInputDamageBonus(bool applyInventory) => metagameHero.GetInputDamageBonus(useInventory);

    public int GetCloseAttackDamageBonus(bool applyInventory) => metagameHero.GetCloseAttackDamageBonus(useInventory);

    public int GetDistantAttackDamageBonus(bool applyInventory) => metagameHero.GetDistantAttackDamageBonus(useInventory);

    public int GetHealingSpellPowerBonus(bool applyInventory) => metagameHero.GetHealingSpellPowerBonus(useInventory);

    /// <summary>
    /// The text is made for the unit, so it rests on the unit's state in battle. A spell that the
    /// unit doesn't have gives an empty text.
    /// </summary>
    public string GetIngameSpellDescription(string spellId) =>
        battleHero.GetSpellById(spellId) is { } spell
            ? SpellsLocalizationHelper.SpellDescription(battleHero, spell, CommandDescriptionInterpreter.DEFAULT_COLOR_BLUE)
            : "";

    /// <summary>
    /// The id is ignored here and in the methods below, because this provider knows a single hero,
    /// the one it wraps.
    /// </summary>
    public int GetHeroHealth(string heroId) => battleHero.hp;

    public int GetHeroMaxHealth(string heroId) => battleHero.maxhp;

    /// <summary>
    /// From here on the answers are fixed: no price, no permission, no amount and no end time, and
    /// HealHero does nothing.
    /// </summary>
    public IInGamePayment? GetHeroHealPrice(string heroId) => null;

    public IBill? GetHeroesHealPrice(IEnumerable<string> heroesIds) => null;

    public bool CanHealHero(string heroId) => false;

    public int GetHeroHealAmount(string heroId) => 0;

    public int GetHealEndTime() => 0;

    public void HealHero(string heroId) { }

    /// <summary>
    /// Nothing to let go of: the hero and the unit are passed in from outside and live on after the
    /// card.
    /// </summary>
    public void Release() { }
}
