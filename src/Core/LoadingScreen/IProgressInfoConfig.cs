/*
 * Gives the entries of the loading screen field by field, for indexes from 0 to totalElements - 1.
 */
namespace Viruzurive.Core.LoadingScreen;

public interface IProgressInfoConfig : IConfig
{
    int totalElements { get; }
    string GetSpritePathForIndex(int index);
    string GetHeaderIdForIndex(int index);
    string[] GetDescriptionIdsForIndex(int index);
}
