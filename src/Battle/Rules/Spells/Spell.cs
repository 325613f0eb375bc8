using System.Text;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Inputs;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Operations.Algorithms;
using Viruzurive.Battle.Rules.Targets;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Json;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Numbers;

namespace Viruzurive.Battle.Rules.Spells;

/// <summary>
/// An ability that units and spell books pay for with elements: a rule for what may be chosen, and operations on the units that it reaches.
/// </summary>
public sealed class Spell : ObjectUnderProfiler
{
    private static readonly string[] upgradedByCost =
    [
        "move",
        "swap_any",
        "swap",
        "teleport_ally",
        "teleport_enemy",
        "teleport",
        "refresh",
    ];

    public Spell(SpellSrc src, InputRuleFactory inputRuleFactory, TargetRuleFactory targetRuleFactory, AlgorithmFactory algorithmFactory)
    {
        if (src.operations.Count == 0)
            throw new ContentException($"Spell {src.id} has no operation");
        id = src.id;
        locId = src.loc_id;
        locDescId = src.loc_desc_id;
        icon = src.icon;
        criticalStrike = src.critical_strike;
        fireStat = src.fire;
        airStat = src.air;
        earthStat = src.earth;
        waterStat = src.water;
        inputRule = inputRuleFactory.Find(src.input);
        operations = new Operation[src.operations.Count];
        for (int i = 0; i < operations.Length; i++)
        {
            operations[i] = Operation.Find(src.operations[i], algorithmFactory, targetRuleFactory);
            operations[i].index = i;
        }
        operationsInOrder = InOrder(operations);
        shape = main.shape;
        spell_type = src.spell_type;
        animation_type = src.animation_type;
    }

    private Spell(Spell src)
    {
        id = src.id;
        locId = src.locId;
        locDescId = src.locDescId;
        icon = src.icon;
        criticalStrike = src.criticalStrike;
        (fireStat, airStat, earthStat, waterStat) = (src.fireStat, src.airStat, src.earthStat, src.waterStat);
        (animation_type, spell_type, inputRule, shape) = (src.animation_type, src.spell_type, src.inputRule, src.shape);
        operations = Array.ConvertAll(src.operations, operation => operation.Clone());
        operationsInOrder = InOrder(operations);
    }

    public string id { get; }
    public string locId { get; }
    public string locDescId { get; }
    public string icon { get; }

    /// <summary>The clip that is played for a critical strike; empty when the spell has none.</summary>
    public string criticalStrike { get; }
    public int fireStat { get; private set; }
    public int airStat { get; private set; }
    public int earthStat { get; private set; }
    public int waterStat { get; private set; }
    public string animation_type { get; }
    public SpellSrc.SpellType spell_type { get; }
    public InputRule inputRule { get; }
    public Shape shape { get; }
    public Operation[] operations { get; }

    /// <summary>The operations, ordered by their steps from 1 on. Operations after a missing step never run.</summary>
    public IReadOnlyList<Operation> operationsInOrder { get; }

    public Operation main => operations[0];
    public bool isUserControlled => spell_type == SpellSrc.SpellType.NORMAL;
    public bool isSpellBookSpell => spell_type is >= SpellSrc.SpellType.BOOK_AIR and <= SpellSrc.SpellType.BOOK_DEATH;
    public bool targetCanBeTitan => !Has<Swap>();
    public bool casterCanBeTitan => !Has<Teleport>() && !Has<Swap>();

    /// <summary>Whether a target's luck may save it. Only who has been chosen or drawn can evade.</summary>
    public bool canBeEvaded => inputRule.needTargetSelection && Array.Exists(operations, operation => operation.targetLuck);
    public bool hasHealEffect => Array.Exists(operations, operation => operation.stat == Stat.Hp && operation.value > 0);

#pragma warning disable IDE1006 // The costs are called what the elements are called everywhere.
    public int fire(Unit u) => CostFor(u, fireStat);

    public int air(Unit u) => CostFor(u, airStat);

    public int earth(Unit u) => CostFor(u, earthStat);

    public int water(Unit u) => CostFor(u, waterStat);
#pragma warning restore IDE1006

    public bool Has<TOperation>()
        where TOperation : Operation
    {
        foreach (Operation operation in operations)
            if (operation is TOperation)
                return true;
        return false;
    }

    /// <summary>The cells that the spell can be aimed at.</summary>
    public IReadOnlyList<GroundCell> GetTargets(Unit caster) =>
        inputRule.needTargetSelection ? inputRule.Get(caster, this) : main.targetRule.Get(caster, caster.cell, main, this);

    /// <summary>Whether the spell can be aimed at this cell. For a spell with random targets the answer may differ every time.</summary>
    public bool CanTarget(Unit caster, GroundCell cell) =>
        inputRule.needTargetSelection ? inputRule.Offers(caster, this, cell) : GetTargets(caster).Contains(cell);

    /// <summary>Whether the spell can be aimed at anything. Uses no random numbers, so it may be asked in every frame.</summary>
    public bool HasTargets(Unit caster) =>
        inputRule.needTargetSelection
            ? inputRule.HasCandidates(caster, this)
            : main.targetRule.HasCandidates(caster, caster.cell, main, this);

    /// <summary>
    /// The cells of all whom the spell could hit now: of those who may be chosen, who may be drawn, or who stand where a zone may lie. Uses
    /// no random numbers.
    /// </summary>
    public IReadOnlyList<GroundCell> GetReached(Unit caster) =>
        inputRule is Zone zone ? [.. zone.Get(caster, this).SelectMany(corner => zone.GetTargets(caster, this, corner)).Distinct()]
        : inputRule.needTargetSelection ? inputRule.GetCandidates(caster, this)
        : [.. operations.SelectMany(operation => operation.targetRule.GetCandidates(caster, caster.cell, operation, this)).Distinct()];

    /// <summary>Whether the spell would do nothing to the unit, since it only changes health and that of the unit is sealed.</summary>
    public bool IsInVain(Unit target) =>
        target.stat[Stat.Hp].freeze && Array.TrueForAll(operations, static operation => operation.stat == Stat.Hp);

    /// <summary>Whether the player has to choose among those whom the spell could hit. A single one is hit at once.</summary>
    public bool AsksWhom(IReadOnlyList<GroundCell> candidates) =>
        inputRule is { needTargetSelection: true, isRandomTarget: false } && (candidates.Count > 1 || !inputRule.canCastSpellAutomatically);

    /// <summary>The cells that the spell could touch.</summary>
    public IReadOnlyList<GroundCell> GetAffectableCells(Unit caster, Spell spell) =>
        inputRule.isNone && main.targetRule.id == "caster"
            ? main.targetRule.Get(caster, null, main, spell)
            : inputRule.GetAffectableCells(caster, spell);

    public void SetUpgradeValue(int value)
    {
        if (IsValueUpgradeSpell())
            ApplyValueUpgrade(value);
        else
            ApplyCostUpgrade(value);
    }

    public bool IsValueUpgradeSpell() => Array.TrueForAll(operations, operation => IsValueUpgradeOperation(operation.operation));

    /// <summary>
    /// Whether upgrades raise the operation's value. Spells that move units or refresh other spells have no such value, and get cheaper
    /// instead.
    /// </summary>
    public static bool IsValueUpgradeOperation(string operation) => !upgradedByCost.Contains(operation);

    public void ApplyValueUpgrade(int value)
    {
        foreach (Operation operation in operations)
            if (IsValueUpgradeOperation(operation.operation))
                operation.ApplyValueUpgrade(value);
    }

    public void ApplyCostUpgrade(int value)
    {
        fireStat = Math.Max(0, fireStat - value);
        airStat = Math.Max(0, airStat - value);
        earthStat = Math.Max(0, earthStat - value);
        waterStat = Math.Max(0, waterStat - value);
    }

    public Spell Clone() => new(this);

    public string ToString(Unit owner)
    {
        StringBuilder line = new(id + " ");
        if (airStat > 0)
            line.Append($"{owner.air}/{air(owner)} ");
        if (waterStat > 0)
            line.Append($"{owner.water}/{water(owner)} ");
        if (fireStat > 0)
            line.Append($"{owner.fire}/{fire(owner)} ");
        if (earthStat > 0)
            line.Append($"{owner.earth}/{earth(owner)} ");
        return line.ToString();
    }

    private static List<Operation> InOrder(Operation[] operations)
    {
        List<Operation> inOrder = [];
        for (int order = 1, found = -1; found != inOrder.Count; order++)
        {
            found = inOrder.Count;
            inOrder.AddRange(operations.Where(operation => operation.order == order));
        }
        return inOrder;
    }

    private static int CostFor(Unit u, int cost) => (cost * u.hero.spellCostModifier / 100f + cost).ToFixed();
}
