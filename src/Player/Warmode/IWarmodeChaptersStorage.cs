namespace Viruzurive.Player.Warmode;

public interface IWarmodeChaptersStorage
{
    event Action OnCurrentChapterChanged;

    /// <summary>Most of what war mode stores belongs to a chapter: writing this switches to another set of it.</summary>
    int currentChapter { get; set; }
    bool warmodeWorldWatched { get; set; }
}
