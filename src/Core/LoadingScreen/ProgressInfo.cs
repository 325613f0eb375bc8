/*
 * Holds one loading-screen entry, a picture path with its text keys, for ProgressModel to show.
 */
namespace Viruzurive.Core.LoadingScreen;

public interface IProgressInfo
{
    /// <summary>
    /// Needs a "/", since ProgressModel cuts the path at its last one to get the folder it
    /// prepares.
    /// </summary>
    string spritePath { get; }
    string headerId { get; }
    string[] descriptionIds { get; }
}

public sealed record ProgressInfo(string spritePath, string headerId, string[] descriptionIds) : IProgressInfo;
