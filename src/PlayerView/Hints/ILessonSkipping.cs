namespace Viruzurive.PlayerView.Hints;

/// <summary>Knows what comes after the lessons, for a player who wants none.</summary>
public interface ILessonSkipping
{
    /// <summary>Skips them after a yes.</summary>
    void AskToSkip();
}
