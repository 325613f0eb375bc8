/*
 * Ties an element to the one bonus info it shows: FillWith stores the info, subscribes Show to its
 * changes and draws at once, while derived classes supply the drawing. An element follows at most
 * one info, because Forget unsubscribes before a new one is taken and when the element is
 * destroyed.
 */
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Player.Duels.Bonuses;

namespace Viruzurive.Metagame.Duels.Bonuses;

/// <summary>Shows one bonus, and again whenever something about it changes.</summary>
public abstract class DefendersBonusElement : ElementWithTooltip
{
    protected IDefendersBonusInfo? current { get; private set; }

    public void FillWith(IDefendersBonusInfo? info)
    {
        // Must come before current is replaced, because it finds the old subscription through
        // current.
        Forget();
        current = info;
        if (current?.shortInfo is { } followed)
            followed.OnInfoChanged += Show;
        Show();
    }

    protected override void Created()
    {
        base.Created();
        disabledDoubleClick = true;
    }

    protected override void Destroyed()
    {
        Forget();
        base.Destroyed();
    }

    protected abstract void Show();

    private void Forget()
    {
        if (current?.shortInfo is { } followed)
            followed.OnInfoChanged -= Show;
    }
}
