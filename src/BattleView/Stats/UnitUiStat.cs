namespace Viruzurive.BattleView.Stats;

/// <summary>One number of a unit as the player sees it.</summary>
public sealed class UnitUiStat : ObjectUnderProfiler
{
    private int shown;
    private bool frozen;

#pragma warning disable IDE1006 // Called so by everybody who listens.
    /// <summary>Raised with the new value minus the old one, when the change is worth an animation.</summary>
    public event Action<int>? onValueChanged;

    /// <summary>Raised at every change of the number, whether it is worth an animation or not.</summary>
    public event Action<int>? onValueSilentChanged;
#pragma warning restore IDE1006

    public int value
    {
        get => shown;
        set => Change(value, isWorthAnimation: true);
    }
    public int valueSilent
    {
        get => shown;
        set => Change(value, isWorthAnimation: false);
    }

    public bool freeze
    {
        get => frozen;
        set
        {
            if (frozen == value)
                return;
            frozen = value;
            onValueSilentChanged?.Invoke(0);
        }
    }

    public void InitValue(int v) => shown = v;

    /// <summary>Raises the silent event again with the same value, for a change that the number itself doesn't show.</summary>
    internal void TellAgain() => onValueSilentChanged?.Invoke(shown);

    private void Change(int value, bool isWorthAnimation)
    {
        if (shown == value)
            return;
        int difference = value - shown;
        shown = value;
        if (isWorthAnimation)
            onValueChanged?.Invoke(difference);
        onValueSilentChanged?.Invoke(difference);
    }
}
