namespace Viruzurive.Core.Windows;

/// <summary>
/// The times that tell touches apart, in seconds: the longest gap within a double click, and the time after which a press is a hold.
/// </summary>
public interface ITouchThreholdsProvider
{
    float doubleClick { get; }
    float hold { get; }
}
