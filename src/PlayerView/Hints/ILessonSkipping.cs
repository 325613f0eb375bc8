namespace Viruzurive.PlayerView.Hints;

/// <summary>Lets a player skip the lessons.</summary>
public interface ILessonSkipping
{
    /// <summary>Asks the player to confirm, and then skips the lessons.</summary>
    void AskToSkip();
}
