namespace Viruzurive.Engine.Clips;

/// <param name="From">The state that is left; none for any state but the one it leads to.</param>
/// <param name="Value">The value that starts the passage; none when it starts with the clip's end.</param>
/// <param name="IsSetTo">The number that the value must have; null for a trigger, which the passage resets.</param>
internal sealed record ClipPassage(string? From, string? Value, int? IsSetTo, string To);
