namespace Viruzurive.Core.Windows;

/// <summary>In seconds: how long a second click may take, and after how long a press is a hold.</summary>
public interface ITouchThreholdsProvider
{
    float doubleClick { get; }
    float hold { get; }
}
