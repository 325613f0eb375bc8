namespace Viruzurive.Engine.Controls;

/// <summary>Toggles of which at most one is on: tabs, or a choice of a few.</summary>
public sealed class ToggleGroup
{
    public Toggle? chosen { get; private set; }

    /// <summary>Whether the player may switch off the toggle that is on, so that none is left.</summary>
    public bool allowsNone { get; init; }

    internal void Choose(Toggle toggle)
    {
        if (chosen == toggle)
            return;
        Toggle? before = chosen;
        chosen = toggle;
        if (before is not null)
            before.isOn = false;
    }

    internal void Leave(Toggle toggle)
    {
        if (chosen == toggle)
            chosen = null;
    }
}
