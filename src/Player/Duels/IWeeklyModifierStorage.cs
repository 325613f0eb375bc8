namespace Viruzurive.Player.Duels;

public interface IWeeklyModifierStorage
{
    bool weeklyModifierChanged { get; set; }

    /// <summary>None before the first.</summary>
    string? lastWeeklyModifier { get; set; }
}
