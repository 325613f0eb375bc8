using System.Globalization;
using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Operations.Algorithms;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Targets;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Rules.Operations;

/// <summary>
/// One effect of a spell. It belongs to the spell and keeps nothing of a cast, so any number of battles can use it at once.
/// </summary>
public abstract partial class Operation : ObjectUnderProfiler
{
    protected Operation(SpellOperationSrc src, AlgorithmFactory algorithmFactory, TargetRuleFactory targetRuleFactory)
    {
        operation = src.operation;
        index = src.index;
        order = src.order;
        targetRule = targetRuleFactory.Find(src.target);
        shape = new(src.shape, src.range, src.rane_max);
        algorithm = algorithmFactory.Find(src.algorithm);
        stat = StatFactory.ToStat(src.operation);
        value = Parse(src.value == "" ? src.value_max : src.value);
        valueMax = Parse(src.value_max == "" ? src.value : src.value_max);
        freeze = src.freeze;
        casterLuck = src.caster_luck;
        targetLuck = src.target_luck;
        deferred = src.deferred;
        // A deferred operation acts once, when the next turn of its target begins.
        durationTurn = deferred ? 0 : Math.Max(0, Parse(src.duration_turn));
        durationRound = deferred ? 1 : Math.Max(0, Parse(src.duration_round));
        mod = GameService.SpellModsConfigManager.GetById(src.mod);
        spell_audio_type = src.spell_audio_type;
        hit_audio_type = src.hit_audio_type == "" ? src.spell_audio_type : src.hit_audio_type;
    }

    /// <summary>The kind of operation, as the data names it.</summary>
    public string operation { get; }

    /// <summary>The operation's place among those of the spell, by which buffs refer to it.</summary>
    public int index { get; internal set; }

    /// <summary>The step of the spell in which the operation runs.</summary>
    public int order { get; }
    public TargetRule targetRule { get; }
    public Shape shape { get; }
    public Algorithm algorithm { get; }
    public int stat { get; protected init; }

    /// <summary>The operation's strength: below 0 it hurts or takes, above it heals or gives.</summary>
    public int value { get; private set; }
    public int valueMax { get; private set; }
    public bool freeze { get; }

    /// <summary>How many turn changes of the battle the operation lasts.</summary>
    public int durationTurn { get; }

    /// <summary>How many turns of its target the operation lasts.</summary>
    public int durationRound { get; }
    public bool casterLuck { get; }
    public bool targetLuck { get; }

    /// <summary>Whether the operation does nothing at once and acts through its buff.</summary>
    public bool deferred { get; }
    public float mod { get; }
    public string spell_audio_type { get; }
    public string hit_audio_type { get; }

    public bool isBuff => durationTurn != 0 || durationRound != 0;

    public static Operation Find(SpellOperationSrc src, AlgorithmFactory algorithmFactory, TargetRuleFactory targetRuleFactory) =>
        src.operation switch
        {
            "random" => new Random(src, algorithmFactory, targetRuleFactory),
            "swap_any" => new SwapAny(src, algorithmFactory, targetRuleFactory),
            "swap" => new Swap(src, algorithmFactory, targetRuleFactory),
            "pull" => new Pull(src, algorithmFactory, targetRuleFactory),
            "push" => new Push(src, algorithmFactory, targetRuleFactory),
            "teleport_ally" => new TeleportAlly(src, algorithmFactory, targetRuleFactory),
            "teleport_enemy" => new TeleportEnemy(src, algorithmFactory, targetRuleFactory),
            "teleport" => new Teleport(src, algorithmFactory, targetRuleFactory),
            "hp.stat" => new HpStat(src, algorithmFactory, targetRuleFactory),
            "refresh" => new Refresh(src, algorithmFactory, targetRuleFactory),
            "armor" => new Armor(src, algorithmFactory, targetRuleFactory),
            _ when src.freeze => new StatFreeze(src, algorithmFactory, targetRuleFactory),
            _ => new ChangeStat(src, algorithmFactory, targetRuleFactory),
        };

    /// <summary>Draws the values, applies them, and tells what happened.</summary>
    public abstract SpellOperationAction ExecuteMath(SpellContext context);

    /// <summary>Applies the highest value without a record, for looking ahead on a copy.</summary>
    public abstract void ExecuteInstant(SpellContext context);

    /// <summary>One tick of the operation's lasting effect.</summary>
    public virtual void Buff(Buff buff) { }

    /// <summary>Ends the operation's lasting effect.</summary>
    public virtual void Debuff(Buff buff) { }

    public float CalculateLogicChange(float change, SpellContext context) => algorithm.CalculateLogicChange(change, this, context);

    public int CalculateFinalChange(float change, SpellContext context) => algorithm.CalculateFinalChange(change, this, context);

    /// <summary>Raises the value for a higher level of the spell: it hurts more or heals more.</summary>
    public void ApplyValueUpgrade(int change)
    {
        if (value < 0 || valueMax < 0)
            SetValue(Math.Min(0, value - change), Math.Min(0, valueMax - change));
        else
            SetValue(Math.Max(0, value + change), Math.Max(0, valueMax + change));
    }

    public void SetValue(int vmin, int vmax) => (value, valueMax) = (vmin, vmax);

    public Operation Clone() => (Operation)MemberwiseClone();

    protected int DrawChange(SpellContext context) => CalculateFinalChange(context.randomGenerator.Get((float)value, valueMax), context);

    protected void CreateBuff(SpellContext context, int value, bool isInstant)
    {
        if (!isBuff || context.target is not { } target)
            return;
        target.RegisterBuff(
            new()
            {
                caster = context.caster,
                target = target,
                spell = context.spell,
                operationIndex = index,
                value = value,
                targetTurn = durationTurn,
                targetRound = durationRound,
                isInstant = isInstant,
            }
        );
    }

    private static int Parse(string text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
