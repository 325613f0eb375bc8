using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Numbers;

namespace Viruzurive.Battle.Rules.Operations;

/// <summary>What equipment, the ground and armour make of a change of health, and how a change reaches the target.</summary>
public abstract partial class Operation
{
    /// <summary>The range of the spell's value for this caster, leaving out target, luck and distance.</summary>
    public void CalculateValue(Unit caster, Spell spell, out int min, out int max)
    {
        SpellContext context = new(caster, null, null, spell);
        min = Calculate(value);
        max = Calculate(valueMax);

        int Calculate(int raw)
        {
            int scaled = CalculateLogicChange(raw, context).ToFixed();
            return ApplyCasterTacticalCells(ApplyInventoryParams(scaled, caster, null, spell), caster, spell);
        }
    }

    /// <summary>
    /// Applies the equipment of caster and target, which raises damage and healing. What a target's equipment does for its own healing
    /// comes last.
    /// </summary>
    public int ApplyInventoryParams(int src, Unit caster, Unit? target, Spell spell)
    {
        if (stat != Stat.Hp || src == 0)
            return src;
        if (src < 0)
            return ApplyPercentValue(src, spell.shape.IsAdjacent() ? caster.closeAttackDamageBonus : caster.distantAttackDamageBonus);
        src = ApplyPercentValue(src, caster.healingSpellPowerBonus);
        if (target is null || src <= 0)
            return src;
        src = Math.Max(0, src + target.inputHealingBonusFixed);
        return src == 0 ? 0 : Math.Max(0, ApplyPercentValue(src, target.inputHealingBonusPercent));
    }

    public int ApplyInventoryParamsArmor(int src, Unit? target) => stat == Stat.Hp ? ApplyInventoryParamsArmorEffect(src, target) : src;

    /// <summary>Lets armour take its part of the damage. Armour never heals.</summary>
    public static int ApplyInventoryParamsArmorEffect(int src, Unit? target) =>
        src < 0 && target is not null ? Math.Min(src + target.inputDamageBonus, 0) : src;

    /// <summary>Applies the caster's cell: some cells make those who attack or heal from them stronger or weaker.</summary>
    public int ApplyCasterTacticalCells(int src, Unit caster, Spell spell)
    {
        if (stat != Stat.Hp || FindTacticalCell(caster) is not { } cell)
            return src;
        bool counts = cell.effect switch
        {
            TacticalCellEffect.healSpells => src > 0,
            TacticalCellEffect.adjacentAttacks => src < 0 && spell.shape.IsAdjacent(),
            TacticalCellEffect.nonAdjacentAttacks => src < 0 && !spell.shape.IsAdjacent(),
            _ => false,
        };
        return counts ? ApplyTacticalCellPower(src, cell) : src;
    }

    public int ApplyTargetTacticalCells(int src, Unit caster, Unit? target) =>
        stat == Stat.Hp ? ApplyTargetTacticalCellEffect(src, caster, target) : src;

    /// <summary>
    /// Applies the target's cell, which can change damage and healing of the unit on it. The unit's healing of itself stays as it is.
    /// </summary>
    public static int ApplyTargetTacticalCellEffect(int src, Unit caster, Unit? target) =>
        target is not null && (src < 0 || caster != target) && FindTacticalCell(target) is { effect: TacticalCellEffect.hitpoints } cell
            ? ApplyTacticalCellPower(src, cell)
            : src;

    public static int ApplyTacticalCellPower(int value, LandscapeObject cell) =>
        ApplyPercentValue(value, cell.action == TacticalCellAction.increase ? cell.power : -cell.power);

    public static int ApplyPercentValue(int value, int power) => power == 0 ? value : (value * power / 100f + value).ToFixed();

    /// <summary>Changes a stat of the target, lets its base follow, and tells the battle's set-up of damage and healing.</summary>
    /// <returns>By how much the stat really changed.</returns>
    public static int RegisterStatChange(Unit target, int s, int change, SpellContext? context)
    {
        int delta = Change(target, s, change, context);
        if (s != Stat.Hp || delta == 0)
            return delta;
        IBattleInjection listener = CurrentBattle.ListenerOf(target.team.match);
        if (delta > 0)
            listener.AlliesXPRestored(delta);
        else
            listener.DamageCaused(-delta);
        return delta;
    }

    public static void RegisterStatChangeInstant(Unit target, int s, int change, SpellContext? context) =>
        Change(target, s, change, context);

    public static void DetermineEffectType(Unit target, int s, int change, ref FxEffectType effect)
    {
        if (target.stat[s].freeze)
            effect = FxEffectType.statFreeze;
        else if (s == Stat.Hp && change != 0)
            effect = change < 0 ? FxEffectType.damage : FxEffectType.heal;
    }

    private static int Change(Unit target, int s, int change, SpellContext? context)
    {
        Stat stat = target.stat[s];
        int old = stat.value;
        stat.value = old + change;
        int delta = stat.value - old;
        ChangeBase(target, s, change);
        if (delta != 0 && context?.target == target)
            context.MarkTargetStatsChanged();
        return delta;
    }

    /// <summary>
    /// Changes the base value of a stat. The next recalculation of bonuses starts from the base, so it takes the whole change, also while
    /// the stat is frozen.
    /// </summary>
    private static void ChangeBase(Unit target, int s, int change)
    {
        ref UnitRpgParam initial = ref target.upgrade.initial;
        switch (s)
        {
            case Stat.Luck:
                initial.luck = Math.Max(0, initial.luck + change);
                break;
            case Stat.Might:
                initial.might = Math.Max(1, initial.might + change);
                break;
            case Stat.Regeneration:
                initial.regeneration = Math.Max(0, initial.regeneration + change);
                break;
            case Stat.Intelligence:
                initial.intelligence = Math.Max(0, initial.intelligence + change);
                break;
            case Stat.Dexterity:
                initial.dexterity = Math.Max(0, initial.dexterity + change);
                break;
            case Stat.Speed:
                initial.speed = Math.Max(0, initial.speed + change);
                break;
        }
    }

    private static LandscapeObject? FindTacticalCell(Unit unit) => unit.cell is { isTacticalCell: true } cell ? cell.landscapeObject : null;
}
