namespace Viruzurive.Engine.Clips;

/// <param name="From">None: from any state but the one it leads to.</param>
/// <param name="Value">None: when the clip has ended.</param>
/// <param name="IsSetTo">None: a trigger, used up by the passage.</param>
internal sealed record ClipPassage(string? From, string? Value, int? IsSetTo, string To);
