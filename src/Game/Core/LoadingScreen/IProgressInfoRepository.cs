/*
 * Gives access to progress infos by index, with their count.
 */
namespace Viruzurive.Game.Core.LoadingScreen;

public interface IProgressInfoRepository
{
    int totalElements { get; }
    IProgressInfo GetByIndex(int index);
}
