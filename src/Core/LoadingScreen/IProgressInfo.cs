/*
 * One entry of the loading screen: a picture's path and the keys of its texts.
 */
namespace Viruzurive.Core.LoadingScreen;

public interface IProgressInfo
{
    string spritePath { get; }
    string headerId { get; }
    string[] descriptionIds { get; }
}
