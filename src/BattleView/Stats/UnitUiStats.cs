/*
 * Keeps one observable counter for each shown stat of a unit, apart from the unit's own values.
 * Synch copies the unit's values and raises the animated event for what has changed, except for
 * movement; SynchSilent copies them without animation. Between such calls, Add, Set and
 * SpendSpellCost move the counters on their own, and the next synchronisation overwrites the
 * result. Death and awaited spells aren't numbers, so they are announced through the health
 * counter's silent event.
 */
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.BattleView.Stats;

/// <summary>A unit's numbers as the player sees them. They lag behind the rules, and move when the screen gets there.</summary>
public sealed class UnitUiStats : ObjectUnderProfiler
{
    /// <summary>
    /// Synch and the properties index the dictionary directly, so dropping an id from this list
    /// makes them throw.
    /// </summary>
    private static readonly int[] shown = [Stat.Hp, Stat.MaxHp, Stat.Move, Stat.Air, Stat.Fire, Stat.Earth, Stat.Water];

    public readonly Dictionary<int, UnitUiStat> stat = [];

    /// <summary>
    /// The counters must exist before Synch fills them. Nobody can be listening yet, so the first
    /// values animate nothing.
    /// </summary>
    public UnitUiStats(Unit unit)
    {
        foreach (int id in shown)
            stat.Add(id, new());
        Synch(unit);
    }

    public int hp
    {
        get => stat[Stat.Hp].value;
        set => Set(Stat.Hp, value);
    }
    public int maxhp
    {
        get => stat[Stat.MaxHp].value;
        set => Set(Stat.MaxHp, value);
    }
    public int move
    {
        get => stat[Stat.Move].value;
        set => Set(Stat.Move, value);
    }
    public int fire
    {
        get => stat[Stat.Fire].value;
        set => Set(Stat.Fire, value);
    }
    public int air
    {
        get => stat[Stat.Air].value;
        set => Set(Stat.Air, value);
    }
    public int earth
    {
        get => stat[Stat.Earth].value;
        set => Set(Stat.Earth, value);
    }
    public int water
    {
        get => stat[Stat.Water].value;
        set => Set(Stat.Water, value);
    }
    /// <summary>
    /// hp itself isn't clamped: at -3 this gives 0.
    /// </summary>
    public int hpAbs => Math.Max(0, hp);
    public bool dead { get; set; }

    /// <summary>Whether a spell that was cast at the unit is still to take effect.</summary>
    public bool awaitsSpell { get; private set; }

    /// <summary>Updates the shown numbers to those of the rules.</summary>
    public void Synch(Unit unit)
    {
        stat[Stat.Hp].value = unit.hp;
        stat[Stat.Hp].freeze = unit.stat[Stat.Hp].freeze;
        stat[Stat.MaxHp].value = unit.maxhp;
        // Silent, so a changed movement value reaches listeners without an animation.
        stat[Stat.Move].valueSilent = unit.move;
        stat[Stat.Air].value = unit.air;
        stat[Stat.Fire].value = unit.fire;
        stat[Stat.Earth].value = unit.earth;
        stat[Stat.Water].value = unit.water;
        SynchAwaited(unit);
    }

    /// <summary>Updates <see cref="awaitsSpell"/> after a spell was laid on the unit or has ended.</summary>
    public void SynchAwaited(Unit unit)
    {
        bool awaits = unit.buffs.Exists(static buff => buff.operation.deferred);
        if (awaits == awaitsSpell)
            return;
        // Stored before the event, so that a listener reading it sees the new state.
        awaitsSpell = awaits;
        // Health hasn't changed here, so its setter would stay quiet. The event carries the
        // current value, not a difference.
        stat[Stat.Hp].TellAgain();
    }

    /// <summary>
    /// Leaves awaitsSpell as it was, unlike Synch.
    /// </summary>
    public void SynchSilent(Unit unit)
    {
        foreach (int id in shown)
            stat[id].valueSilent = unit.stat[id].value;
        stat[Stat.Hp].freeze = unit.stat[Stat.Hp].freeze;
    }

    /// <summary>
    /// Null for a stat that isn't shown; Add, Set and SetFreeze then do nothing.
    /// </summary>
    public UnitUiStat? Get(int stat) => this.stat.GetValueOrDefault(stat);

    public void Add(int stat, int value)
    {
        if (Get(stat) is { } found)
            found.value += value;
    }

    public void Set(int stat, int value)
    {
        if (Get(stat) is { } found)
            found.value = value;
    }

    public void SetFreeze(int stat, bool value)
    {
        if (Get(stat) is { } found)
            found.freeze = value;
    }

    public void MarkUnitAsDead()
    {
        dead = true;
        stat[Stat.Hp].TellAgain();
    }

    /// <summary>
    /// Raises no event, unlike MarkUnitAsDead.
    /// </summary>
    public void MarkUnitAsAlive() => dead = false;

    /// <summary>
    /// Lowers only the shown numbers: with 5 air and a cost of 2, listeners get -2 and the counter
    /// holds 3.
    /// </summary>
    public void SpendSpellCost(Unit unit, Spell spell)
    {
        if (spell.air(unit) > 0)
            air -= spell.air(unit);
        if (spell.fireStat > 0)
            fire -= spell.fire(unit);
        if (spell.earthStat > 0)
            earth -= spell.earth(unit);
        if (spell.waterStat > 0)
            water -= spell.water(unit);
    }
}
