/*
 * Works out a unit's battle values from its points in three steps: initial is copied to actual,
 * the collected mods change actual, and Extract converts the result and writes it to the unit.
 * Mods are gathered first with AddMod, then ApplyStats runs all three steps. Mods stay in the list
 * until FlashMods, so bonuses that are to be granted afresh need that call before them. The first
 * Extract also sets health, maximum health and move points, guarded by the unit's
 * paramsInitialized. The Calc methods go the other way and turn battle values back into points for
 * display.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Numbers;

namespace Viruzurive.Battle.Rules.Units;

/// <summary>Turns a hero's points and the bonuses that others grant it into the values that it fights with.</summary>
public sealed class UnitUpgrade : ObjectUnderProfiler
{
    /// <summary>
    /// The points before any mod. ApplyMods never touches them, so each ApplyStats can start from
    /// the same base.
    /// </summary>
    public UnitRpgParam initial;
    /// <summary>
    /// The points after the mods, from which Extract reads.
    /// </summary>
    public UnitRpgParam actual;
    public readonly Unit unit;
    /// <summary>
    /// Applied in the order in which they were added. The 5 is only a starting capacity, not a
    /// limit.
    /// </summary>
    public readonly List<UnitRpgParamMod> mods = new(5);

    private HeroPropertiesHelper helper;

    /// <summary>
    /// Runs inside the unit's constructor, which must already have set name and
    /// kindredBaseModifier, as both are read here. A participant's attributes are already in the
    /// hero passed in; only its damage, armour and healing bonuses are fetched below.
    /// </summary>
    public UnitUpgrade(Unit unit, HeroPropertiesSrc hero, HeroPropertiesHelper helper)
    {
        this.unit = unit;
        this.helper = helper;
        initial = new()
        {
            vitality = hero.vitality,
            might = hero.might,
            regeneration = hero.regeneration,
            intelligence = hero.intelligence,
            luck = hero.luck,
            dexterity = hero.dexterity,
            speed = hero.speed,
            hitpoints = hero.Hitpoints,
            inputDamageBonus = hero.armor,
            kindredChance = unit.kindredBaseModifier,
        };
        IBattleInjection injection = CurrentBattle.injection;
        if (injection.GetParticipantBy(unit.name) is not { } participant)
            return;
        bool applyInventory = injection.allowInventoryUse;
        // Added to the hero's own armour, whereas the three bonuses after it start from zero.
        initial.inputDamageBonus += participant.GetInputDamageBonus(applyInventory);
        initial.closeAttackDamageBonus = participant.GetCloseAttackDamageBonus(applyInventory);
        initial.distantAttackDamageBonus = participant.GetDistantAttackDamageBonus(applyInventory);
        initial.healingSpellPowerBonus = participant.GetHealingSpellPowerBonus(applyInventory);
    }

    /// <summary>
    /// Used by Clone, which fills in the values itself, so neither the hero nor the current battle
    /// is consulted.
    /// </summary>
    private UnitUpgrade(Unit unit, HeroPropertiesHelper helper)
    {
        this.unit = unit;
        this.helper = helper;
    }

    public UnitBattleValues actualValues { get; private set; }

    /// <summary>
    /// A zero bonus is dropped because it could change nothing; negative ones are kept as
    /// penalties.
    /// </summary>
    public void AddMod(UnitRpgParamMod mod)
    {
        if (mod.value != 0)
            mods.Add(mod);
    }

    public void FlashMods() => mods.Clear();

    public void ApplyStats()
    {
        // Starting from initial keeps repeated calls from piling the same mods on top of each
        // other. ApplyMods alone would add them again to whatever actual holds.
        actual = initial;
        ApplyMods();
        Extract();
    }

    public void ApplyMods()
    {
        foreach (UnitRpgParamMod mod in mods)
        {
            // Names outside the known range are skipped, as FieldOf would throw on them. A stat
            // added after the last name needs this bound raised and a case in FieldOf.
            if (mod.stat is <= UnitRpgParamMod.Name.None or > UnitRpgParamMod.Name.inputHealingBonusPercent)
                continue;
            ref int field = ref FieldOf(ref actual, mod.stat);
            // A percentage is taken from the value reached so far, so order matters. From 40, +10%
            // and then +10 gives 44 and 54; +10 and then +10% gives 50 and 55.
            field += mod.operation == UnitRpgParamMod.Operation.Percent ? (mod.value * field / 100f).ToFixed() : mod.value;
        }
    }

    /// <summary>
    /// Converts actual through the helper and lets the battle adjust health, might, luck,
    /// regeneration and armour; the other values go through without it. The health worked out here
    /// is used only on the first call, so later vitality or MaxHp mods leave the unit's health and
    /// maximum as they are.
    /// </summary>
    public void Extract()
    {
        IBattleInjection injection = CurrentBattle.injection;
        int health = injection.GetHpForMatch(unit, helper.Vitality(actual.vitality));
        actualValues = new(
            injection.GetMightForMatch(unit, helper.Might(actual.might)),
            injection.GetLuckForMatch(unit, helper.Luck(actual.luck)),
            injection.GetRegenerationForMatch(unit, helper.Regeneration(actual.regeneration)),
            helper.Intelligence(actual.intelligence),
            helper.Dexterity(actual.dexterity)
        );

        unit.inputDamageBonus = injection.GetInputDamageBonus(unit, actual.inputDamageBonus);
        unit.closeAttackDamageBonus = actual.closeAttackDamageBonus;
        unit.distantAttackDamageBonus = actual.distantAttackDamageBonus;
        unit.healingSpellPowerBonus = actual.healingSpellPowerBonus;
        unit.inputHealingBonusFixed = actual.inputHealingBonusFixed;
        unit.inputHealingBonusPercent = actual.inputHealingBonusPercent;
        // This overwrites the value that the constructor read, but initial still holds the first
        // one, so the chance doesn't grow with each call.
        unit.kindredBaseModifier = actual.kindredChance;

        if (!unit.paramsInitialized)
            EnterBattle(health);

        unit.stat[Stat.Might].directValue = actualValues.Might;
        unit.stat[Stat.Regeneration].directValue = actualValues.Regeneration;
        unit.stat[Stat.Intelligence].directValue = actualValues.Intelligence;
        unit.stat[Stat.Luck].directValue = actualValues.Luck;
        unit.stat[Stat.Dexterity].directValue = actualValues.Dexterity;
        unit.stat[Stat.Speed].directValue = actual.speed;
    }

    /// <summary>Copies the values for a copy of the unit; an old object of an earlier copy can be used again.</summary>
    public UnitUpgrade Clone(Unit owner, UnitUpgrade? reused = null)
    {
        // A reused object keeps its own unit and owner is then ignored, so it must already belong
        // to that owner.
        UnitUpgrade copy = reused ?? new(owner, helper);
        (copy.initial, copy.actual, copy.actualValues, copy.helper) = (initial, actual, actualValues, helper);
        copy.mods.Clear();
        // The mods are copied into the clone's own list, so adding or clearing on one side doesn't
        // affect the other.
        copy.mods.AddRange(mods);
        return copy;
    }

    /// <summary>
    /// Neither the mods nor actualValues are stored. After loading, Extract can work out
    /// actualValues again from actual, without the mods.
    /// </summary>
    public UnitUpgradeSave IngameSave() => new() { initial = UnitRpgParamSave.Of(initial), actual = UnitRpgParamSave.Of(actual) };

    public void IngameLoad(UnitUpgradeSave save)
    {
        // A missing part of the save becomes all zeros.
        initial = save.initial?.ToParam() ?? default;
        actual = save.actual?.ToParam() ?? default;
    }

    // The heroes' cards call the following methods by these names, spelling mistakes included.
    public int CalcReverceVitality() => helper.ReverseVitality(unit.maxhp);

    /// <summary>
    /// Starts from the unit's current stat, while the Clean variants start from actualValues, as
    /// the last Extract left them. The difference between the two is what has changed since.
    /// </summary>
    public int CalcReverceMight() => helper.ReverseMight(unit.might);

    public int CalcCleanReverceMight() => helper.ReverseMight(actualValues.Might);

    public int CalcReverceRegeneration() => helper.ReverseRegeneration(unit.regeneration);

    public int CalcCleanReverceRegeneration() => helper.ReverseRegeneration(actualValues.Regeneration);

    public int CalcReverceIntelligence() => helper.ReverseIntelligence(unit.intelligence);

    public int CalcCleanReverceIntelligence() => helper.ReverseIntelligence(actualValues.Intelligence);

    /// <summary>
    /// The additional luck is taken off before the conversion, so it is meant in battle values, not
    /// in points.
    /// </summary>
    public int CalcReverseLuck(int additionalLuck) => helper.ReverseLuck(unit.luck - additionalLuck);

    public int CalcCleanLuck() => actualValues.Luck;

    public int CalcReverceDexterity() => helper.ReverseDexterity(unit.dexterity);

    public int CalcCleanReverceDexterity() => helper.ReverseDexterity(actualValues.Dexterity);

    public int CalcArmor() => unit.inputDamageBonus;

    public int CalcKindredChance() => unit.kindredBaseModifier;

    /// <summary>
    /// Sets the health with which the unit enters the battle. A hero brings its stored health and whatever the battle adds to its maximum,
    /// never more than the new maximum. One without stored health is well, and one with fixed hit points has exactly those.
    /// </summary>
    private void EnterBattle(int health)
    {
        int configured = unit.hero.configHitpoints;
        // Only what the mods and the battle add to maximum health counts; a loss gives 0 and acts
        // through the cap below.
        int gained = Math.Max(health - helper.Vitality(initial.vitality), 0);
        // If the unmodified vitality gives 100 and health is 120, a stored 50 becomes 70, and a
        // stored 110 becomes 120 instead of 130.
        int entering = actual.hitpoints >= 1 ? Math.Min(actual.hitpoints + gained, health) : health;
        unit.stat[Stat.Move].directValue = unit.hero.movepoints != 0 ? unit.hero.movepoints : actual.speed;
        // The extra health is added to both the maximum and the entering health after the cap, so
        // it is never cut off. Fixed hit points replace both sums entirely.
        unit.stat[Stat.MaxHp].directValue = configured < 1 ? health + actual.additionalHp : configured;
        unit.stat[Stat.Hp].directValue = configured < 1 ? entering + actual.additionalHp : configured;
        unit.paramsInitialized = true;
    }

    /// <summary>
    /// Returns a reference into the caller's struct, so that ApplyMods changes actual itself; with
    /// a plain value the bonus would be lost.
    /// </summary>
    private static ref int FieldOf(ref UnitRpgParam param, UnitRpgParamMod.Name name)
    {
        switch (name)
        {
            case UnitRpgParamMod.Name.MaxHp:
                return ref param.additionalHp;
            case UnitRpgParamMod.Name.Vitality:
                return ref param.vitality;
            case UnitRpgParamMod.Name.Might:
                return ref param.might;
            case UnitRpgParamMod.Name.Luck:
                return ref param.luck;
            case UnitRpgParamMod.Name.Regeneration:
                return ref param.regeneration;
            case UnitRpgParamMod.Name.Intelligence:
                return ref param.intelligence;
            case UnitRpgParamMod.Name.Dexterity:
                return ref param.dexterity;
            case UnitRpgParamMod.Name.KindredChance:
                return ref param.kindredChance;
            case UnitRpgParamMod.Name.inputDamageBonus:
                return ref param.inputDamageBonus;
            case UnitRpgParamMod.Name.closeAttackDamageBonus:
                return ref param.closeAttackDamageBonus;
            case UnitRpgParamMod.Name.distantAttackDamageBonus:
                return ref param.distantAttackDamageBonus;
            case UnitRpgParamMod.Name.healingSpellPowerBonus:
                return ref param.healingSpellPowerBonus;
            case UnitRpgParamMod.Name.inputHealingBonusFixed:
                return ref param.inputHealingBonusFixed;
            case UnitRpgParamMod.Name.inputHealingBonusPercent:
                return ref param.inputHealingBonusPercent;
            default:
                throw new ArgumentOutOfRangeException(nameof(name), name, null);
        }
    }
}
