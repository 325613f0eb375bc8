/*
 * Describes a story as its pages in order, and each page by its words, sound, picture, times and
 * animations. ComicsRepositoryCreator builds the stories, and SelectComicsController takes the
 * first page's picture for a card.
 */
namespace Viruzurive.PlayerView.Messages.Comics;

public interface IComicsStory
{
    string id { get; }
    string nameId { get; }
    bool isQuiet { get; }
    int totalPages { get; }
    /// <summary>
    /// Gives null for an index below 0 or past the last page, so callers can probe for the end.
    /// </summary>
    IComicsPage? GetPageWithIndex(int index);
}

public interface IComicsPage
{
    /// <summary>The key of the page's words; none for a page without words.</summary>
    string? textId { get; }
    string? sound { get; }
    float secondsToShow { get; }
    string spritePath { get; }
    IComicsAnimation appearingAnimation { get; }
    IComicsAnimation hidingAnimation { get; }
    IComicsPageTransformAnimation transformAnimation { get; }
    /// <summary>
    /// How long a page must have been shown before a click can hide it.
    /// </summary>
    float secondsToSkip { get; }
}

public sealed class ComicsStory(string id, string nameId, bool isQuiet, IReadOnlyList<IComicsPage> pages) : IComicsStory
{
    public string id { get; } = id;
    public string nameId { get; } = nameId;
    public bool isQuiet { get; } = isQuiet;
    public int totalPages => pages.Count;

    public IComicsPage? GetPageWithIndex(int index) => pages.ElementAtOrDefault(index);
}

public sealed record ComicsPage(
    string? textId,
    string? sound,
    float secondsToShow,
    string spritePath,
    IComicsAnimation appearingAnimation,
    IComicsAnimation hidingAnimation,
    IComicsPageTransformAnimation transformAnimation,
    float secondsToSkip
) : IComicsPage;
