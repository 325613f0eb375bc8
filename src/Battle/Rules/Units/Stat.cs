using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Common.Pools;

namespace Viruzurive.Battle.Rules.Units;

/// <summary>One value of a unit. It stays within its bounds, can be frozen, and tells of every change.</summary>
public sealed class Stat : PoolItem
{
    public const int None = 0;
    public const int Hp = 1;
    public const int MaxHp = 2;
    public const int Luck = 3;
    public const int Might = 4;
    public const int Regeneration = 5;
    public const int Intelligence = 6;
    public const int Dexterity = 7;
    public const int Fire = 8;
    public const int Air = 9;
    public const int Earth = 10;
    public const int Water = 11;
    public const int Move = 12;
    public const int Speed = 13;

    /// <summary>The number of different stats.</summary>
    public const int Max = 14;

    public Unit? unit;
    public string typeString = "none";
    public int type;
    public int max;
    public int min;
    public bool freeze;
#pragma warning disable IDE1006 // Called so by everybody who listens.
    /// <summary>Raised after a change, with the new value minus the old one.</summary>
    public event Action<int>? onValueChanged;
#pragma warning restore IDE1006

    private int current;

    public int value
    {
        get => current;
        set => Set(value, silent: false);
    }
    public int valueSilent
    {
        get => current;
        set => Set(value, silent: true);
    }

    /// <summary>
    /// The value. Setting it here also changes a frozen stat, ignores the maximum of health, and doesn't notify listeners.
    /// </summary>
    public int directValue
    {
        get => current;
        set => Store(Math.Clamp(value, min, max));
    }
    public bool boolValue => current != 0;
    public bool isBool => min == 0 && max == 1;

    public void Set(int newValue, bool silent)
    {
        if (freeze)
            return;
        int old = current;
        int wanted = Math.Clamp(newValue, min, max);
        // The value is capped before it is stored, so that the record holds what the unit really took.
        Store(type == Hp && unit is not null ? Math.Min(wanted, unit.maxhp) : wanted);
        if (type == MaxHp)
            unit?.CapHealth();
        if (current != old && !silent)
            onValueChanged?.Invoke(current - old);
    }

    public void SetIgnoreFreeze(int newValue, bool silent)
    {
        bool frozen = freeze;
        freeze = false;
        Set(newValue, silent);
        freeze = frozen;
    }

    /// <summary>Copies a stat for another unit, without its listeners.</summary>
    public Stat CloneFrom(Stat from, Unit owner)
    {
        unit = owner;
        onValueChanged = null;
        current = from.current;
        min = from.min;
        max = from.max;
        type = from.type;
        typeString = from.typeString;
        freeze = from.freeze;
        return this;
    }

    public override void Release()
    {
        unit = null;
        onValueChanged = null;
        base.Release();
    }

    public StatSave IngameSave() =>
        new()
        {
            value = current,
            freeze = freeze,
            typeString = typeString,
            type = type,
            max = max,
            min = min,
        };

    public void IngameLoad(StatSave save) =>
        (current, freeze, typeString, max, min) = (save.value, save.freeze, save.typeString, save.max, save.min);

    public override string ToString() => typeString;

    /// <summary>Lowers health that is above its maximum to the maximum, without an event of its own.</summary>
    internal void CapAt(int maximum)
    {
        if (current > maximum)
            Store(maximum);
    }

    private void Store(int newValue)
    {
        if (newValue == current)
            return;
        int old = current;
        current = newValue;
        unit?.team.match.recorder?.StatChanged(unit, type, old, newValue);
    }
}
