namespace Viruzurive.Player.Warmode;

public interface IWarmodeChaptersStorage
{
    event Action OnCurrentChapterChanged;

    /// <summary>
    /// The chapter that is being played. Most data of the campaign are stored for each chapter, so setting it switches to those of another
    /// one.
    /// </summary>
    int currentChapter { get; set; }
    bool warmodeWorldWatched { get; set; }
}
