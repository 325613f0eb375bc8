namespace Viruzurive.Player.Duels;

public interface IWeeklyModifierStorage
{
    bool weeklyModifierChanged { get; set; }

    /// <summary>The weekly rule that was saved last; none before the first.</summary>
    string? lastWeeklyModifier { get; set; }
}
